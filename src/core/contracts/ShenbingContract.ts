import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.shenbing`. */
export interface ShenbingContract extends DataBase {
    tequanInfo: number;

    SetXinTequan(value: number): void;
}
