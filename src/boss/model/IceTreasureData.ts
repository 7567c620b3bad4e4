/*
 * Keeps the last two records of the treasure hunt, its state and its stock, which arrive and are
 * announced independently. Each is replaced whole before its notification goes out, and is null
 * until then, so readers must allow for either one missing.
 */
import type { IceTreasureContract } from '#core/contracts/IceTreasureContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The treasure hunt of the secret realm: its flights, and what has been found. */
export class IceTreasureData extends DataBase implements IceTreasureContract {
    changanmijingInfo: In<220004> | null = null;
    changanmijingItemInfo: In<220005> | null = null;

    updateChangAnMiJingInfo(record: In<220004>): void {
        this.changanmijingInfo = record;
        this.sendNotif(Notif.iceTreasureStateChanged);
    }

    updateChangAnMiJingItemInfo(record: In<220005>): void {
        this.changanmijingItemInfo = record;
        this.sendNotif(Notif.iceTreasureStockChanged);
    }
}
