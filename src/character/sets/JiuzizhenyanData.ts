/*
 * Keeps the latest record of the three truths, asked for at login and replaced whole by each
 * update.
 */
import type { JiuzizhenyanContract } from '#core/contracts/JiuzizhenyanContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { JiuzizhenyanequipModel } from '#net/messages/groups/JiuzizhenyanequipModel';

/** The three truths of the nine-word mantra. */
export class JiuzizhenyanData extends DataBase implements JiuzizhenyanContract {
    jiuzizhenyanInfo: In<277002> | null = null;

    override sendLoginReq(): void {
        JiuzizhenyanequipModel.ins().send1();
    }

    updateJiuzizhenyanInfo(record: In<277002>): void {
        // Stored before anyone is notified, because `RoleJiuzizhenyanPop` reads the field again
        // when it hears of the change.
        this.jiuzizhenyanInfo = record;
        this.sendNotif(Notif.mantraChanged);
        gd.angler.sendNotif(Notif.redDotsChanged);
    }
}
