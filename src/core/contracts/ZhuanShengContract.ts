import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.zhuansheng`. */
export interface ZhuanShengContract extends DataBase {
    cfgId: number;
    lv: number;

    updateInfo(value: number): void;
}
