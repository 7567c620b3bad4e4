import type { In } from '#core/contracts/messages';
import type { ShiMuShaoZhuContract } from '#core/contracts/ShiMuShaoZhuContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** The defence with guards: its score, its wave, and whom the player has summoned. */
export class ShiMuShaoZhuData extends DataBase implements ShiMuShaoZhuContract {
    currentIntegral = 0;
    /** The wave; 0: before the first one. */
    count = 0;
    lowerGuard = 0;
    seniorGuard = 0;
    monsterDieCount = 0;

    updateData(record: In<278002>): void {
        Object.assign(this, record);
        this.sendNotif(Notif.guardDefenceChanged);
    }
}
