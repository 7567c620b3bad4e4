/*
 * Keeps the latest record of each pass by activity id, and works out whether a reward waits in it.
 * An update must store the record first, because the hint is computed from the store; the news
 * goes out last, so listeners find both in place. getRedHint reads the saved hint, which changes
 * only with a new record.
 */
import { cm } from '#core/cm';
import type { LongHunZhanLingContract } from '#core/contracts/LongHunZhanLingContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';

/** Passes whose rewards stand in three rows; recharges open the second and the third. */
export class LongHunZhanLingData extends DataBase implements LongHunZhanLingContract {
    longHunZhanLingInfo: Dict<In<249001>> = {};
    longHunZhangLingHint: Dict<boolean> = {};

    updateLongHunZhanLing(record: In<249001>): void {
        const { activityId } = record;
        this.longHunZhanLingInfo[activityId] = record;
        this.longHunZhangLingHint[activityId] = this.checkRedHint(activityId);
        this.sendNotif(Notif.dragonPassChanged);
    }

    getData(activityId: number): In<249001> {
        const nothing = { activityId, zlCount: 0, recharge: 0, reward1: [], reward2: [], reward3: [] };
        return this.longHunZhanLingInfo[activityId] ?? nothing;
    }

    /** The last row that is open, counted from 0. */
    getUnlockState(activityId: number): number {
        const row = cm.activitys[activityId];
        if (!row) return 0;
        const { recharge } = this.getData(activityId);
        const steps = readNumbers(String(row.param));
        // With param 6#30 a recharge of 5 gives 0, 6 gives 1 and 30 gives 2. With fewer than two
        // steps the recharge value is itself the row.
        return steps.length < 2 ? recharge : steps.filter(least => recharge >= least).length;
    }

    checkRedHint(activityId: number): boolean {
        const { zlCount, reward1, reward2, reward3 } = this.getData(activityId);
        // The first row needs no recharge, hence the + 1: state 1 leaves reward1 and reward2 to
        // look at. These lists hold the ids already taken, so a reached id missing from one of
        // them raises the hint.
        const open = [reward1, reward2, reward3].slice(0, this.getUnlockState(activityId) + 1);
        return (cm.milin[activityId] ?? []).some(
            ({ id, count }) => count <= zlCount && open.some(taken => !taken.includes(id)),
        );
    }

    getRedHint(activityId: number): boolean {
        return this.longHunZhangLingHint[activityId] ?? false;
    }
}
