/*
 * Keeps one record and one hint per activity, so updates for one can leave the others in place.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.longHunZhanLing`. */
export interface LongHunZhanLingContract extends DataBase {
    longHunZhanLingInfo: Dict<In<249001>>;
    longHunZhangLingHint: Dict<boolean>;

    getRedHint(activityId: number): boolean;
    updateLongHunZhanLing(record: In<249001>): void;
    checkRedHint(activityId: number): boolean;
    /**
     * Promises a record even for an activity with no entry, so an implementation needs a fallback.
     */
    getData(activityId: number): In<249001>;
    getUnlockState(activityId: number): number;
}
