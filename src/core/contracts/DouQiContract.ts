import type { DataBase } from '#core/DataBase';

/** What other code asks of `gd.douqi`. */
export interface DouQiContract extends DataBase {
    cfgId: number;

    checkHint(): boolean;
    checkUpgrade(): boolean;
}
