/*
 * Stores two server records with one update method each; both may be null, so check whichever one
 * is about to be read.
 */
import type { DataBase } from '#core/DataBase';
import type { In } from './messages';

/** What other code asks of `gd.iceTreasure`. */
export interface IceTreasureContract extends DataBase {
    changanmijingInfo: In<220004> | null;
    changanmijingItemInfo: In<220005> | null;

    updateChangAnMiJingInfo(record: In<220004>): void;
    updateChangAnMiJingItemInfo(record: In<220005>): void;
}
