/*
 * Lets the player hand out free points among the elixirs of one group, then send or drop them.
 * Pending points live in gd.cuitiData, not in the window: the cells change them there, and its
 * notifications lead back to showPoints. Confirming sends them together with the group of the open
 * tab; changing the tab, cancelling or closing forgets them. Two small menus, for the step and for
 * the tier text, are open one at a time at most.
 */
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { CuitiModel } from '#net/messages/groups/CuitiModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { PopCommon } from '#ui/PopCommon';
import { GROUP } from './CuiTiData';
import { CuitMedicCell } from './CuitMedicCell';
import { tierText } from './tierText';

const WAYS = 896;
const RESET_PRICE = 42955;
const LINK = TextStyle.good;

/** Spreads the points that elixirs have brought. */
export class CuitiDanYaoPop extends skinned(PopCommon, 'cuitidanyaoSkin') {
    protected override readonly tabs = [
        { title: '天赋', hint: () => gd.cuitiData.checkDanyaoRed() },
        { title: '精通' },
    ];
    private group: number = GROUP.talent;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = CuitMedicCell;
        this.txt_get.runs = Html.getHTML(Lang.get('前往获取'), getCol(LINK), true);
        this.addAutoEventListener(
            () => uim.show(UIType.ZWayGetDialog3, new UIData(undefined, WAYS, UIType.CuitiDanYaoPop)),
            this.txt_get,
        );
        this.addAutoEventListener(this.confirm, this.btn_confirm);
        this.addAutoEventListener(() => CuitiModel.ins().send3(this.group), this.btn_reset);
        this.addAutoEventListener(() => this.forget(), this.btn_cancel);
        this.addAutoEventListener(() => uim.show(UIType.GuanZhiPop), this.btn_close);
        this.addAutoEventListener(() => this.open(this.gp_steps), this.btn_step);
        // Without a pointer that hovers, the tier text opens on a tap; elsewhere it follows the
        // pointer in and out.
        if (Capability.mobileUI) this.addAutoEventListener(() => this.open(this.gp_tier), this.btn_tier);
        else {
            this.hold(this.btn_tier.on('rollOver', () => this.open(this.gp_tier)));
            this.hold(this.btn_tier.on('rollOut', () => this.open(null)));
        }
        this.addAutoEventListener(() => this.open(null), this.gp_tier);
        for (const [points, button] of [
            [1, this.btn_1],
            [5, this.btn_5],
            [10, this.btn_10],
        ] as const)
            this.addAutoEventListener(() => this.chooseStep(points), button);
        CuitiModel.ins().send4();
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.cuitiData, gd.bag);
        // Puts the step chosen earlier back on the button, since it outlasts the window, and
        // closes both menus.
        this.chooseStep(gd.cuitiData.choseChangePoint);
        const cost = globalText(RESET_PRICE);
        this.addUseConsumption1(cost ? new UseConsumptionOb(cost, ' ', null, false, true) : null, this.gp_cost);
    }

    override update(id: number): void {
        // A new record from the server has already dropped the pending points by the time
        // elixirsArrived is sent, so both notifications need the same redraw.
        if (id === Notif.elixirsArrived || id === Notif.elixirPointsPending) this.redraw(this.showPoints);
        else super.update(id);
    }

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        // Tab 0 is group 1 and tab 1 is group 2, so the tabs must stay in the order of GROUP.
        this.group = tab + GROUP.talent;
        this.open(null);
        // Must follow the change of group, because it redraws the list for it. Pending points
        // can't be kept across tabs: danyaoUp sends them all under a single group.
        this.forget();
    }

    override closed(): void {
        super.closed();
        // Otherwise the points would still be pending when the window is opened again.
        gd.cuitiData.resetDanyao();
    }

    private showPoints(): void {
        const { danyaoData, MAX_USE_COUNT, tmpUseDanyaoDic } = gd.cuitiData;
        this.btn_cancel.enabled = Object.keys(tmpUseDanyaoDic).length > 0;
        this.list_item.items = Object.values(cm.cuitiPoint).filter(({ type2 }) => type2 === this.group);
        this.txt_tier.runs = Html.toEle(tierText(this.group));
        // Before the first record arrives the elixirs and the tier can be shown, but there are no
        // counts to show yet.
        if (!danyaoData) return;
        this.txt_used.text = `${danyaoData.usageCount}/${MAX_USE_COUNT}`;
        this.txt_left.text = String(gd.cuitiData.getTmpOnlyCount());
    }

    private confirm(): void {
        // danyaoUp empties the pending points as soon as it has sent them, so a second tap ends in
        // the message instead of a second request.
        if (Object.keys(gd.cuitiData.tmpUseDanyaoDic).length) gd.cuitiData.danyaoUp(this.group);
        else ncm.err(Lang.get('请先分配点数'));
    }

    private forget(): void {
        // resetDanyao sends no notification, so the window has to redraw itself.
        gd.cuitiData.resetDanyao();
        this.showPoints();
    }

    /** Opens one of the little menus, or closes both. */
    private open(menu: { visible: boolean } | null): void {
        // Asking for the menu that is already open closes it, and opening one closes the other.
        // With null neither matches, so both close.
        for (const one of [this.gp_steps, this.gp_tier]) one.visible = one === menu && !one.visible;
    }

    private chooseStep(points: number): void {
        gd.cuitiData.choseChangePoint = points;
        this.btn_step.label = Lang.get('{0}点', points);
        this.open(null);
    }
}
