import type { CrossunionoccupyContract } from '#core/contracts/CrossunionoccupyContract';
import type { In, Long } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';

/** Places that guilds of several servers hold. */
export class CrossunionoccupyData extends DataBase implements CrossunionoccupyContract {
    crossunionoccupyInfo: In<218002> | null = null;
    allNpcInfo: string[] = [];
    /** Who has changed the owners last. */
    rid: Long | null = null;
    /** In whose area the player stands. */
    curNpcId = 0;

    updateCrossUnionOccupyInfo(record: In<218002>): void {
        this.crossunionoccupyInfo = record;
        this.sendNotif(Notif.occupationStateChanged);
    }

    updateAllNpcInfo({ rid, npcunionName }: In<218004>): void {
        this.rid = rid;
        this.allNpcInfo = npcunionName;
        this.sendNotif(Notif.occupationOwnersChanged);
        gd.union.updateDuoQiName();
    }
}
