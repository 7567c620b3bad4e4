import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.cure`. */
export interface CureContract extends DataBase {
    cureCd: number;
    cureCd2: number;
    curetimes: number;
    curebol: boolean;

    updateCd(value: number): void;
}
