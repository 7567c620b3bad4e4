import type { In } from '#core/contracts/messages';
import type { TongTianRoadContract } from '#core/contracts/TongTianRoadContract';
import { DataBase } from '#core/DataBase';
import { Notif } from '#core/Notif';
import { TongtianroadModel } from '#net/messages/groups/TongtianroadModel';

/** How far the player has come on the road to heaven. */
export class TongTianRoadData extends DataBase implements TongTianRoadContract {
    /** The floor now; 0: before the first one. */
    cfgId = 0;
    /** 0: the day's reward is still there. */
    receive = 0;
    /** The floor of the day before. */
    yestConfigId = 0;

    override sendLoginReq(): void {
        TongtianroadModel.ins().send1();
    }

    updateInfo({ configId, receive, yestConfigId }: In<235004>): void {
        Object.assign(this, { cfgId: configId, receive, yestConfigId });
        this.sendNotif(Notif.heavenRoadChanged);
    }

    checkDailyRewardsHint(): boolean {
        return this.yestConfigId > 0 && this.receive === 0;
    }
}
