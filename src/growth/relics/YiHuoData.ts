/*
 * Keeps the fires and the two counts from the server, and sums the fires' levels through the
 * `fire` table.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { YiHuoContract } from '#core/contracts/YiHuoContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import { StrangefireModel } from '#net/messages/groups/StrangefireModel';

/** Strange fires. */
export class YiHuoData extends DataBase implements YiHuoContract {
    cfgData: In<273004>['fireBeanList'] = [];
    count = 0;
    buyCount = 0;

    override sendLoginReq(): void {
        StrangefireModel.ins().send1();
    }

    updateInfo({ fireBeanList, count, buyCount }: In<273004>): void {
        // The list changes its name here: `fireBeanList` is kept as `cfgData`.
        Object.assign(this, { cfgData: fireBeanList, count, buyCount });
        this.sendNotif(Notif.strangeFireChanged);
    }

    getsumLv(): number {
        // A null fire, or one whose row is missing, adds nothing to the sum.
        return this.cfgData.reduce((sum, fire) => sum + (cm.fire[fire?.upCfgId ?? 0]?.lv ?? 0), 0);
    }
}
