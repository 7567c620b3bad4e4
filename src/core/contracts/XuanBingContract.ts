import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.xuanbing`. */
export interface XuanBingContract extends DataBase {
    cfgData: number;
    readonly lv: number;
    readonly jjlv: number;
    readonly redHint: boolean;
    readonly title: string | undefined;
    readonly h5updateHin: boolean;

    updateInfo(value: number): void;
}
