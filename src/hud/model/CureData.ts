import type { CureContract } from '#core/contracts/CureContract';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';

/** When the healer heals again. */
export class CureData extends DataBase implements CureContract {
    /** The cool-down as the server last gave it, in seconds. */
    cureCd = 0;
    /** Its end in ms of the server's time. */
    cureCd2 = 0;
    curebol = true;
    curetimes = 0;

    updateCd(seconds: number): void {
        if (seconds !== 0 && this.curebol) {
            gd.arpgInst.hpRemindBol = true;
            this.curebol = false;
        }
        this.cureCd = seconds;
        this.cureCd2 = DateUtil.serverNow() + 1000 * seconds;
        this.sendNotif(Notif.healCooldownChanged);
    }
}
