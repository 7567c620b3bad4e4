import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.funcopen`. */
export interface FunctionOpenContract extends DataBase {
    getOpenListInfo(list: number[]): void;
    updateCompleteInfo(value: number): void;
    updateRewardsInfo(record: In<17004>): void;
}
