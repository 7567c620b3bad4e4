import type { FuliContract } from '#core/contracts/FuliContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';

/** Codes with which players invite others. */
export class FuliData extends DataBase implements FuliContract {
    showInviteCodeBtn = 0;
    needinviteCode = 0;
    /** The player's own. */
    inviteCode = '';

    changeInviteCode(value: string): void {
        this.inviteCode = value;
        this.sendNotif(Notif.inviteCodeArrived, value);
    }
}
