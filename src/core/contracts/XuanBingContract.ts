import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.xuanbing`. */
export interface XuanBingContract extends DataBase {
    cfgData: number;
    lv: number;
    jjlv: number;
    title: string | undefined;
    h5updateHin: boolean;

    updateInfo(value: number): void;
}
