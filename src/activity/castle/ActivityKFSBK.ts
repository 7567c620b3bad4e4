import { cm } from '#core/cm';
import { UnionConst } from '#core/contracts/UnionContract';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { CrossShabakeModel } from '#net/messages/groups/CrossShabakeModel';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { travelFrom } from '#ui/travelFrom';
import { CastlePage, SHORT } from './CastlePage';

const RULES = 2698;
/** The war in the table of daily events, and the way there. */
const [WAR, WAY] = [9, 20036];
const [END_HOUR, END_MINUTE] = [20, 30];
const CROSS_SERVER = { spoils: 0, rewards: 1 };

/** The castle that several servers fight for. */
export class ActivityKFSBK extends CastlePage {
    override myCreated(): void {
        super.myCreated();
        this.txt_title.text = Lang.get('皇城争霸');
        this.addAutoEventListener(() => this.toggle(UIType.ActivitySBKFPAlert, CROSS_SERVER.spoils), this.btn_fp);
        this.addAutoEventListener(() => this.toggle(UIType.ActivitySBKRewardShow, CROSS_SERVER.rewards), this.btn_jl);
        this.addAutoEventListener(() => travelFrom(this, WAY), this.btn_go);
        this.addHelp(this.btn_desc, RULES);
        this.txt_tips.visible = this.txt_show.visible = false;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union, gd.kuafusbk, gd.serv);
        ShobakModel.ins().send19(); // answered by `siegeRewardsArrived`
        CrossShabakeModel.ins().send5(); // and by `crossSiegeStateArrived`
        this.showSchedule();
        this.showSpoils(null);
        this.showLeaders();
    }

    override update(id: number): void {
        if (id === Notif.crossSiegeStateArrived) this.redraw(this.showLeaders);
        else if (id === Notif.siegeRewardsArrived) this.redraw(this.showDeadline);
        else if (id === Notif.serverDayChanged) this.redraw(this.showSchedule);
    }

    private showSchedule(): void {
        const row = cm.dailyActivityTime[WAR];
        if (!row) return;
        const now = DateUtil.serverNow();
        const start = now + DateUtil.getActivityForeshow(row, 0) * 1000;
        const end = new Date(start).setHours(END_HOUR, END_MINUTE, 0, 0);
        this.showStart(start, end, this.showSchedule);
    }

    private showLeaders(): void {
        const { kfSbkLeaderBean, kfSbkSecondBean, kfSbkThirdBean } = gd.kuafusbk;
        this.showHolders(kfSbkLeaderBean, kfSbkSecondBean, kfSbkThirdBean);
    }

    /** Only the leader of the guild shares out its spoils. */
    private showDeadline(): void {
        const end = gd.union.sbkFPInfo?.deadTime.toNumber() ?? 0;
        const isOn = gd.union.getUnionPosition() === UnionConst.UNION_HZ && end > DateUtil.serverNow();
        this.showSpoils(isOn ? end / 1000 : null, SHORT);
    }
}
