import type { GuajiContract } from '#core/contracts/GuajiContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import { GuajisystemModel } from '#net/messages/groups/GuajisystemModel';

/** The tab of the social window. */
const HOSTING = 3;
/** The window opens by itself when something waits; the report was asked for once it could be had. */
export const [OPENS_ITSELF, HAS_ASKED] = [3022, 3023];

/** What the role has earned while its player was away. */
export class GuajiData extends DataBase implements GuajiContract {
    liXianGuaJiInfo: In<260002> | null = null;
    liXianGuaJiGetRewardInfo: In<260004> = [];

    override sendLoginReq(): void {
        if (this.isOpen) GuajisystemModel.ins().send1();
    }

    updateLiXianGuaJiInfo(report: In<260002>): void {
        this.liXianGuaJiInfo = report;
        const mayOpen = gd.player.getSetState(OPENS_ITSELF) === true && !uim.getUI(UIType.FriendPop);
        if (mayOpen && report.rewardList.length) uim.offer(UIType.FriendPop, new UIData(undefined, HOSTING));
        this.sendNotif(Notif.offlineReportArrived);
        gd.angler.checkGuajiHint();
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    updateLiXianGuaJiGetRewardInfo(rewards: In<260004>): void {
        this.liXianGuaJiGetRewardInfo = rewards;
        this.sendNotif(Notif.offlineReportClaimed);
    }

    /** Asks for the first report as soon as there can be one. */
    checkGuajiOpen(): void {
        if (gd.player.getSetState(HAS_ASKED) !== false || !this.isOpen) return;
        GuajisystemModel.ins().send1();
        writeSetting(HAS_ASKED, { state: true });
    }

    private get isOpen(): boolean {
        return Logic.checkOpenLevel(UIType.FriendPop, HOSTING);
    }
}
