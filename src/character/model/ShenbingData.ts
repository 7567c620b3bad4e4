import type { ShenbingContract } from '#core/contracts/ShenbingContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The player's privileges of divine power. */
export class ShenbingData extends DataBase implements ShenbingContract {
    /** Its level; the own figure shows an effect for each from 1 on. */
    tequanInfo = 0;

    SetXinTequan(value: number): void {
        this.tequanInfo = value;
        this.sendNotif(Notif.weaponPrivilegeChanged, value);
    }
}
