/*
 * Lists the worn weapons, shows the chosen one's attributes beside those of its next item, forges
 * it for the shown price and opens the popup of an infusion stage. `showAll` fills the list
 * through `updateListInfo`, which ends in `updateInfo` and so sets `chosen`; the stage buttons are
 * drawn from `chosen` afterwards. A tap on the list repeats those last two steps. Bag, equipment
 * and infusion notifications repeat the whole pass and keep the row index.
 */
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { itemAttributes, NEXT, NOW } from '../shared/attributes';
import { infusionText, type Step, stageOf, type WeaponEntry, wornWeapons } from './weapons';

const RULES = 2717;
const ATTENTION = TextStyle.bad;
const FROM_PAGE = 3;
const [MARGIN, WIDE_MARGIN] = [26, 30];
const NEWS: readonly number[] = [Notif.bagChanged, Notif.equipChanged, Notif.weaponInfusionChanged];

/** Forges the famous weapons that the player wears, and leads to the stages of their infusion. */
export class ShenbingDuanzaoPanel extends skinned(UIBase, 'ShenbingDuanzaoPanelSkin') {
    private chosen: WeaponEntry | null = null;
    private index = 0;

    private get stages(): Button[] {
        return [this.btn_sb_1, this.btn_sb_2, this.btn_sb_3, this.btn_sb_4];
    }

    private get step(): Step | undefined {
        // `chosen.index` is the place in the position's chain, not the row in the list, which is
        // `this.index`. The lookup runs at each read, so `forge` gets the step of the current
        // choice.
        return this.chosen ? cm.equipDuanzao[this.chosen.subType]?.[this.chosen.index] : undefined;
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(
            this.list_render.onItemTap((_entry, { index }) => {
                this.index = index;
                // This must come before `updateBtnState`, which reads the `chosen` that is set
                // here.
                this.updateInfo();
                this.updateBtnState();
            }),
        );
        this.stages.forEach((button, at) => {
            this.addAutoEventListener(() => this.openStage(at + 1), button);
        });
        this.addAutoEventListener(() => this.forge(), this.btn_up);
        this.addAutoEventListener(
            ({ x, y }) => TipsManager.Instance.showTips(TipKind.text, infusionText(), FROM_PAGE, x, y, 1, 200),
            this.btn_suit,
        );
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.player, gd.sbzhuhunData);
        this.showAll();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showAll);
    }

    private showAll(): void {
        this.updateListInfo();
        this.updateBtnState();
    }

    updateListInfo(): void {
        const entries = wornWeapons();
        this.list_render.items = entries;
        // Taking off a weapon can leave the index past the end: with row 3 of four chosen and one
        // removed, `entries[3]` is gone and the first row is chosen. An empty list selects -1.
        if (!entries[this.index]) this.index = 0;
        this.list_render.selectedIndex = entries.length ? this.index : -1;
        this.updateInfo();
    }

    /** Shows the chosen weapon and what becomes of it. */
    updateInfo(): void {
        // The list has to be filled by now. With no weapon `chosen` is null, and the texts, price
        // and buttons below fall back to their empty forms.
        this.chosen = (this.list_render.items.getItemAt(this.index) as WeaponEntry | undefined) ?? null;
        const { chosen, step } = this;
        this.txt_tips.visible = !chosen;
        const [now, next] = [cm.item[chosen?.itemId ?? 0], cm.item[chosen?.nextLv ?? 0]];
        const none = Html.str('暂无属性', getCol(NOW));
        this.txt_cur_attr.runs = Html.toEle(now ? itemAttributes(now, NOW) : none);
        // No next item means the top of the chain if a weapon is chosen, and simply no attributes
        // if none is.
        const top = chosen ? Html.str('已满级', getCol(ATTENTION)) : none;
        this.txt_next_attr.runs = Html.toEle(next ? itemAttributes(next, NEXT) : top);
        this.showStep(step);
    }

    /** The four stages of infusion of the chosen weapon. */
    updateBtnState(): void {
        const isOpen = gd.sbzhuhunData.canShowZhuHun();
        const { chosen } = this;
        // 0 stands below every stage, so without a weapon all four buttons are grey.
        const level = chosen ? gd.sbzhuhunData.getPosLv(chosen.subType) : 0;
        this.btn_suit.visible = isOpen;
        this.stages.forEach((button, at) => {
            const stage = at + 1;
            button.visible = isOpen;
            // Passing `true` asks for the row of this stage instead of the weapon's own level. The
            // numbered label serves when there is no such row or it has no second name.
            button.label = stageOf(gd.sbzhuhunData.getPosLvCfg(chosen?.subType ?? 0, true, stage)[0]) || `${stage}阶`;
            // Colour marks a finished stage: at level 3, buttons 1 and 2 are lit while 3 and 4 are
            // grey. Stage 3 can still be opened, as `openStage` accepts the current level.
            button.filters = level > stage ? null : [FilterUtil.FILTER_GRAY];
            // The check compares the weapon's level with `stage`, so at most one of the four marks
            // shows.
            this.part(Image, `hintImg_${stage}`).visible =
                isOpen && chosen !== null && gd.sbzhuhunData.checkRedByPosOrBtn(chosen.subType, stage);
        });
    }

    private showStep(step: Step | undefined): void {
        this.grp_name.visible = step !== undefined;
        this.img_name.source = step?.imgstr ?? '';
        this.txt_level.text = step ? `${step.level}阶` : '';
        // A one-digit level gets the wider margin: 9 gives 30, 10 gives 26.
        this.txt_level.right = (step?.level ?? 0) < 10 ? WIDE_MARGIN : MARGIN;
        const cost = step?.selectableCost2;
        this.btn_up.visible = Boolean(cost);
        this.addUseConsumption1(cost ? new UseConsumptionOb(cost, '', null, false, true) : null, this.gp_cost);
        this.updateHint(this.btn_up, Boolean(cost) && Logic.checkCostItems(cost));
    }

    private forge(): void {
        const { step } = this;
        if (!step) return;
        if (Logic.checkCostItems(step.selectableCost2)) CompoundModel.ins().send19(step.id, 1);
        else ncm.err('道具不足');
    }

    private openStage(stage: number): void {
        const { chosen } = this;
        if (!chosen) return ncm.err('尚未穿戴可锻造的神兵');
        const { subType } = chosen;
        // At level 3, stages 1 to 3 open the popup. Stage 4 brings a message with its name, or
        // nothing if the table has no row for it.
        if (stage <= gd.sbzhuhunData.getPosLv(subType)) {
            uim.show(UIType.SbZhuHunPop, new UIData([stage, subType]));
            return;
        }
        const [row] = gd.sbzhuhunData.getPosLvCfg(subType, true, stage);
        if (row) ncm.err(`请先激活${stageOf(row)}`);
    }
}
