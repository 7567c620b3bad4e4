/*
 * Keeps the latest mount record and swaps it whole on an update, before the notification goes out;
 * the mount's id is read from the record's titleId, not from its cfgId.
 */
import type { In } from '#core/contracts/messages';
import type { ZuoQiContract } from '#core/contracts/ZuoQiContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The mount that the player has chosen. */
export class ZuoQiData extends DataBase implements ZuoQiContract {
    zuoqiInfo: In<224002> = { cfgId: 0, titleId: 0, exp: 0, suitLevel: 0 };

    /** 0: none is chosen. */
    get zuoqiId(): number {
        return this.zuoqiInfo.titleId;
    }

    updateZuoQiInfo(record: In<224002>): void {
        this.zuoqiInfo = record;
        this.sendNotif(Notif.mountChanged);
    }
}
