/*
 * Shows the pavilion's two halls with their rewards, and starts or sweeps them through one shared
 * request. The hall ids depend on the land the player is in, and sweeping depends on a purchase.
 * showAll works out both and keeps them in fields, which the buttons read later on a click. News
 * about the pavilion or about purchases runs it again.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { DailyduplicateModel } from '#net/messages/groups/DailyduplicateModel';
import { UIBase } from '#ui/UIBase';

/** The side hall, and the main hall. */
export const CangJinGeView = { pd: 0, zd: 1 } as const;
/** The product that activates sweeping. */
const ACTIVATION = 151;
const RULES = 2726;
/** The setting "land#side hall#main hall&…" */
const HALLS = 43003;
/**
 * The first text serves both as a label and as the error in enter, so the two agree.
 */
const [USED_UP, ONE_LEFT] = ['今日副本次数已上限', '剩余次数：1'];

/** The gold pavilion's two halls: what they hold, and the ways in. */
export class CangJinGePanel extends skinned(UIBase, 'CangjingeSkin') {
    /**
     * Whether sweeping is activated. Refreshed by showAll and read by enter, so a click goes by
     * the last drawing.
     */
    jihuoState = false;
    /**
     * The ids of the main and the side hall; 0 until a land with halls has been found.
     */
    zdID = 0;
    pdID = 0;

    override myCreated(): void {
        super.myCreated();
        const { zd, pd } = CangJinGeView;
        this.addAutoEventListener(() => this.enter(zd, false), this.btn_enter);
        this.addAutoEventListener(() => this.enter(pd, false), this.btn_enterp);
        this.addAutoEventListener(() => this.enter(zd, true), this.btn_shaodang);
        this.addAutoEventListener(() => this.enter(pd, true), this.btn_shaodangp);
        this.addAutoEventListener(() => Logic.toPay(ACTIVATION), this.btn_recharge);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.player);
        this.showAll();
    }

    override update(id: number): void {
        // The panel listens to two subjects that also tell of other things; only these two ids
        // change what it shows.
        if (id === Notif.goldPavilionChanged || id === Notif.productCountsChanged) this.redraw(this.showAll);
    }

    private get product(): string {
        return cm.recharge[ACTIVATION]?.desc ?? '';
    }

    private showAll(): void {
        this.txt_info.runs = Html.toEle(Lang.getId(RULES));
        // Has to be set before showHalls, which picks its texts and colours by it.
        this.jihuoState = (gd.player.rechargeInfo[ACTIVATION] ?? 0) > 0;
        this.showHalls();
        this.txt_jihuo.visible = this.jihuoState;
        this.grp_jihuo.visible = !this.jihuoState;
        this.txt_tip1.text = this.txt_tip3.text = this.jihuoState ? '' : Lang.get('激活{0}后可扫荡', this.product);
        this.btn_recharge.label = Lang.get('{0}元激活', cm.recharge[ACTIVATION]?.rmb ?? '');
    }

    private showHalls(): void {
        const land = gd.map.config?.landid ?? 0;
        // With "1#76#77" and land 1, the entry reads [1, 76, 77]: the side hall becomes 76 and the
        // main hall 77.
        const halls = globalText(HALLS)
            .split('&')
            .map(readNumbers)
            .find(([of]) => of === land);
        // The first place is skipped because it holds the land. A land without an entry leaves
        // both ids as they were.
        if (halls) [, this.pdID = 0, this.zdID = 0] = halls;
        const [isMainUsed, isSideUsed] = [gd.activity.isZhuDian(), gd.activity.isPianDian()];
        const left = this.jihuoState ? ONE_LEFT : Lang.get('激活{0}', this.product);
        // The main hall's line also advertises the activation, so it is green only when sweeping
        // is active and the hall unused. The side hall's line looks at its use alone.
        tell(this.txt_tip0, isMainUsed ? USED_UP : left, this.jihuoState && !isMainUsed);
        tell(this.txt_tipp, isSideUsed ? USED_UP : ONE_LEFT, !isSideUsed);
        this.list_item.items = rewardsOf(this.zdID);
        this.list_itemp.items = rewardsOf(this.pdID);
    }

    /**
     * The checks go in order: a sweep without activation is refused first, even if the hall is
     * used up, then a used hall, and only then is the request sent. Entering on foot needs no
     * activation.
     */
    private enter(hall: number, isSweep: boolean): void {
        const isMain = hall === CangJinGeView.zd;
        if (isSweep && !this.jihuoState) ncm.err(Lang.get('激活{0}', this.product));
        else if (isMain ? gd.activity.isZhuDian() : gd.activity.isPianDian()) ncm.err(Lang.get(USED_UP));
        else DailyduplicateModel.ins().send11(isMain ? this.zdID : this.pdID, isSweep);
    }
}

/**
 * An id without a row asks for box 0, and a missing box list becomes an empty one, so the list can
 * be filled in either case.
 */
const rewardsOf = (hall: number) => BoxUtil.getBoxList(Number(cm.duplicate[hall]?.showRewards ?? 0)) ?? [];

function tell(label: Label, text: string, isGood: boolean): void {
    label.text = Lang.get(text);
    label.color = getCol(isGood ? TextStyle.good : TextStyle.bad);
}
