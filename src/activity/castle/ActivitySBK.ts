import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { CastlePage } from './CastlePage';

const RULES = 151;
const CASTLE = 1026;
/** So many sieges have a reward of their own. */
const FIRST_SIEGES = 41699;
const PREVIEWED = 2;
const LINK = 246;
const LOCAL = { spoils: 1, rewards: 0 };

/** The castle of the own server. `opd.data`: its activity. */
export class ActivitySBK extends CastlePage {
    private slot: BagEquipRender | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.toggle(UIType.SbkRewardShowPop, this.opd.data), this.txt_show);
        this.addAutoEventListener(() => this.toggle(UIType.ActivitySBKFPAlert, LOCAL.spoils), this.btn_fp);
        this.addAutoEventListener(() => this.toggle(UIType.ActivitySBKRewardShow, LOCAL.rewards), this.btn_jl);
        this.addAutoEventListener(this.go, this.btn_go);
        this.addHelp(this.btn_desc, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        this.showState();
        this.showCurReward();
        this.asks(this.ask);
    }

    override update(id: number): void {
        if (id === Notif.siegeStateArrived) this.redraw(this.showState);
        else if (id === Notif.siegeHistoryArrived) this.redraw(this.showCurReward);
    }

    private ask(): void {
        if (!this.opd.data) return;
        ShobakModel.ins().send3(); // answered by `siegeStateArrived`
        ShobakModel.ins().send15(); // and by `siegeHistoryArrived`
    }

    private showState(): void {
        const { sbkStartTime, sbkLastTime, sbkFPState, sbkFPTime, sbkLeaderBean, sbkSecondBean, sbkThirdBean } =
            gd.union;
        if (sbkStartTime) this.showStart(sbkStartTime * 1000, (sbkStartTime + sbkLastTime) * 1000, this.showState);
        this.showSpoils(sbkFPState === 1 && sbkFPTime > DateUtil.serverNow() ? sbkFPTime / 1000 : null);
        this.showHolders(sbkLeaderBean, sbkSecondBean, sbkThirdBean);
    }

    /** The first sieges bring more. */
    private showCurReward(): void {
        const isOver = !this.opd.data || gd.union.sbkHistory.length >= globalNumber(FIRST_SIEGES);
        this.txt_tips.visible = this.txt_show.visible = this.grp_show.visible = !isOver;
        if (isOver) return;
        this.txt_show.runs = Html.toEle(`<u>${Html.str(Lang.get('奖励预览'), getCol(LINK))}</u>`);
        this.slot ??= this.grp_show.addChild(new BagEquipRender());
        this.slot.data = GridFactory.createItemGridVo(PREVIEWED, null, 1);
    }

    private go(): void {
        if (gd.union.haveUnion) gd.inst.sendReqEnterArpgMapMessaged(CASTLE);
        else uim.show(UIType.UnionPop);
    }
}
