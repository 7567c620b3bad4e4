/*
 * Shows the worn piece of one casting slot beside the piece its next step yields, with the price,
 * and sends the casting request. `relist` fills the slots, a `castingSlotChosen` notification
 * moves the index, and both end in `updateInfo`, which passes the worn step on to
 * `updateCostInfo`. The step kept there is the one `cast` sends, so the button acts on what was
 * last drawn. Bag and equipment changes go through `relist` and keep the chosen slot.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UIBase } from '#ui/UIBase';
import { type Step, stepTexts, wornStep } from '../chains/steps';
import { NOW } from '../shared/attributes';

const RULES = 2756;
const ATTENTION = TextStyle.bad;
const VEIL = 406;
/** Position -> the picture of its name. */
const TITLES: Readonly<Record<number, number>> = { 319: 3, 320: 5, 321: 4, 322: 2, 323: 1 };

/** Divine casting of headgear, shields and veils. */
export class ShenZhuPanel extends skinned(UIBase, 'ShenZhuSkin') {
    private index = 0;
    /**
     * The step on offer; null when nothing is worn in the slot or its chain has ended, and `cast`
     * then does nothing.
     */
    private step: Step | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.cast(), this.btn_up1);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.angler, gd.player, gd.shenzhudata);
        this.index = 0;
        this.relist();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.equipChanged || id === Notif.bagChanged) this.redraw(this.relist);
        if (id !== Notif.castingSlotChosen) return;
        const [, index] = data as [type: number, index: number];
        // The slot already shown is skipped, so choosing slot 0 right after `refr` draws nothing
        // again.
        if (index === this.index) return;
        this.index = index;
        this.list_Equip.selectedIndex = index;
        this.updateInfo();
    }

    private relist(): void {
        this.list_Equip.items = [...gd.shenzhudata.typeArr];
        this.list_Equip.selectedIndex = this.index;
        this.updateInfo();
    }

    /** Shows the chosen slot; a piece that is no step of its chain changes nothing. */
    updateInfo(): void {
        // There are three outcomes: `undefined` leaves everything as it was, `step` included; null
        // empties both icons and drops the price; a worn step fills the panel.
        const worn = wornStep(cm.equipDuanzao[gd.shenzhudata.typeArr[this.index] ?? 0] ?? []);
        if (worn === undefined) return;
        this.gp_title.visible = worn !== null;
        if (!worn) {
            this.item.data = this.newItem.data = null;
            this.txt_cur_attr.runs = Html.getHTML('\n\n\n无', getCol(NOW));
            this.txt_next_attr.runs = Html.getHTML('\n\n\n没有可升级的装备', getCol(NOW));
            return this.updateCostInfo(null);
        }
        const { piece, step } = worn;
        const [now, next] = stepTexts(worn);
        const title = TITLES[step.subType];
        this.img_name.source = title ? `sg_sz_word_title_${title}` : '';
        this.img_lv.source = '';
        this.item.data = GridFactory.createItemGridVo(piece.itemId, null, 1);
        // `nextLv` is the item id of the next piece. When it is 0 the preview stays empty and no
        // step is passed on for a price, which also hides the button.
        this.newItem.data = step.nextLv ? GridFactory.createItemGridVo(step.nextLv, null, 1) : null;
        this.txt_cur_attr.runs = Html.toEle(now);
        this.txt_next_attr.runs = next ? Html.toEle(next) : Html.getHTML('\n\n\n已满级', getCol(ATTENTION));
        this.updateCostInfo(step.nextLv ? step : null);
    }

    private updateCostInfo(step: Step | null): void {
        this.step = step;
        const cost = step?.selectableCost2;
        this.btn_up1.visible = this.gp_cost.visible = Boolean(cost);
        this.addUseConsumption1(cost ? new UseConsumptionOb(cost, ' ', null, false, true) : null, this.gp_cost);
        this.updateHint(this.btn_up1, Boolean(cost) && Logic.checkCostItems(cost));
    }

    private cast(): void {
        const { step } = this;
        if (!step) return;
        // `selectableCost` holds alternatives parted by `|`, and the first one is taken.
        // `selectableCost2` steps in when that first entry is empty.
        const cost = step.selectableCost.split('|')[0] || step.selectableCost2;
        if (Logic.checkCostItems(cost)) CompoundModel.ins().send19(step.id, 1);
        else if (step.subType === VEIL) Logic.checkCostItems(cost, true, false, true);
        else ncm.err('道具不足');
    }
}
