/*
 * Requests the tomb raider record at login, stores the answer and announces it. The hint is worked
 * out from that record and the level table on each call, so it follows the current level without
 * being stored.
 */
import { cm } from '#core/cm';
import type { MojinContract } from '#core/contracts/MojinContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { MojinModel } from '#net/messages/groups/MojinModel';

/** The rank of tomb raiders, which rises through four factions. */
export class MojinData extends DataBase implements MojinContract {
    mojinInfo: In<291004> | null = null;

    override sendLoginReq(): void {
        MojinModel.ins().send1();
    }

    updateMojinInfo(record: In<291004>): void {
        this.mojinInfo = record;
        this.sendNotif(Notif.tombRaiderChanged);
    }

    /** Whether the next level can be paid. */
    checkMojinHint(): boolean {
        // Without a record the level counts as -1, which finds no row and gives false. A row
        // without a next level gives false too, before condition or cost is checked.
        const row = cm.mojin[this.mojinInfo?.level ?? -1];
        return Boolean(row?.nextlevel && Logic.checkCondition(row.condition) && Logic.checkCostItems(row.cost));
    }
}
