/*
 * Keeps the id of the current transformation row and derives the level from it; storing a new id
 * notifies the listeners.
 */
import { cm } from '#core/cm';
import type { HuaShengContract } from '#core/contracts/HuaShengContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** What follows the last rebirth. */
export class HuaShengData extends DataBase implements HuaShengContract {
    cfgId = 0;

    get lv(): number {
        // An id without a row counts as level 0.
        return cm.huasheng[this.cfgId]?.level ?? 0;
    }

    updateInfo(rowId: number): void {
        this.cfgId = rowId;
        this.sendNotif(Notif.transformationChanged);
    }
}
