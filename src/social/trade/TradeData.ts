import type { In, Long } from '#core/contracts/messages';
import type { TradeContract } from '#core/contracts/TradeContract';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';

/** Most things that a side puts into a trade. */
export const TradeMaxCount = 10;

/** A trade between two players, from the invitation to its end. */
export class TradeData extends DataBase implements TradeContract {
    invitator: In<104002> | null = null;
    tradeTargetUid: Long | null = null;
    tradeTargetName = '';
    /** Role -> how far it is. */
    tradeState: Dict<number> = {};
    /** Only while the window closes because the trade is over. */
    tradeClose = false;

    invitUpdate(record: In<104002>): void {
        if (!record) return;
        this.invitator = record;
        const left = Math.max(0, Math.ceil(record.endTime - DateUtil.serverNow() / 1000));
        this.sendNotif(Notif.tradeInvitation, left);
    }

    stateUpdate(record: In<104007>): void {
        if (!record) return;
        this.tradeState[record.uid.toString()] = record.state;
        this.sendNotif(Notif.tradeStateChanged);
    }
}
