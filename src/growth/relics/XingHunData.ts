/*
 * Asks for the star souls at login, stores the record as it comes and tells the listeners.
 */
import type { In } from '#core/contracts/messages';
import type { XingHunContract } from '#core/contracts/XingHunContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import { XinghunModel } from '#net/messages/groups/XinghunModel';

/** Star souls. */
export class XingHunData extends DataBase implements XingHunContract {
    cfgData: In<283001> = [];

    override sendLoginReq(): void {
        XinghunModel.ins().send3();
    }

    updateInfo(record: In<283001>): void {
        // Stored before the notice goes out, so that listeners read the new record.
        this.cfgData = record;
        this.sendNotif(Notif.starSoulChanged);
    }
}
