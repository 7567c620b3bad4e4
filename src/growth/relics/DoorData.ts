/*
 * Keeps the last door record from the server and works out from it, the level table and the bag
 * whether there is something to open. `isOpen` is reckoned when a record arrives, so it reflects
 * the bag of that moment.
 */
import { cm } from '#core/cm';
import type { DoorContract } from '#core/contracts/DoorContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { DoorModel } from '#net/messages/groups/DoorModel';

/** The mystic gate. */
export class DoorData extends DataBase implements DoorContract {
    doorInfo: In<272002> | null = null;
    /** Whether something in the bag could open it further. */
    isOpen = false;

    override sendLoginReq(): void {
        DoorModel.ins().send1();
    }

    updateDoorInfo(record: In<272002>): void {
        this.doorInfo = record;
        // Needs both a following level and at least one material with a count above zero.
        this.isOpen =
            Boolean(cm.xuanjiezhimenLevel[record.configId]?.nextid) &&
            Object.values(cm.xuanjiezhimenCailiao).some(({ itemId }) => gd.bag.getCount(itemId) > 0);
        if (this.isOpen) gd.angler.sendNotif(Notif.redDotsChanged);
        this.sendNotif(Notif.mysticDoorChanged);
    }
}
