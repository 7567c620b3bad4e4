/*
 * Keeps the id of the current rebirth row and looks up its level; updateInfo stores a new id and
 * then announces it.
 */
import { cm } from '#core/cm';
import type { ZhuanShengContract } from '#core/contracts/ZhuanShengContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** How often the player was reborn. */
export class ZhuanShengData extends DataBase implements ZhuanShengContract {
    cfgId = 0;

    get lv(): number {
        // Without a matching row the level is 0.
        return cm.zhuansheng[this.cfgId]?.level ?? 0;
    }

    updateInfo(value: number): void {
        this.cfgId = value;
        this.sendNotif(Notif.rebirthChanged);
    }
}
