/*
 * Draws the footprints' current level beside the next one and sends the request to raise them. A
 * refr binds the data and draws both halves, the equipment and the footprints; after that, update
 * redraws just the half that a notification concerns. Levels, progress and table rows are read
 * afresh on each draw, so the panel keeps no copy of them. What it does keep is the running effect
 * with its model number, and the taps on worn pieces. A tap on the upgrade button changes nothing
 * here by itself: the display follows when the data notifies.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { MagiccircleModel } from '#net/messages/groups/MagiccircleModel';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
import { wornCell } from '#ui/slots/wornCells';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { autoUpgrade } from '../shared/autoUpgrade';
import { ZhenFaTaoZhuangTip } from './ZhenFaTaoZhuangTip';

/** The line that it raises. */
const FOOTPRINTS = 3;
const GAINS = 50;
const POSITIONS = [196, 197, 198, 199, 200, 201];
/** Conditions that show the equipment, and the button for suits. */
const SHOWS = { equipment: 43225, suits: 43041 };
/**
 * Colour of a price that the bag cannot cover, as opposed to TextStyle.good.
 */
const SHORT = 49;
/**
 * Places in the cost list, which are also the endings of the part names: place 0 belongs to
 * grp_cost0, img_cost0 and txt_cost0.
 */
const COSTS = [0, 1];

/** Raises the footprints, which fill a bar for each level. */
export class ZuJiPanel extends skinned(UIBase, 'ZuJiPanelSkin') {
    private readonly steps = new UISceneEffectAnimation();
    /**
     * Model of the effect that is playing; 0 means none.
     */
    private shownSteps = 0;
    private readonly taps = new WornTaps(this);

    /**
     * Looked up on each read, so it follows the level at once. It is undefined where the table has
     * no row for the level, and callers must allow for that.
     */
    private get row(): Row<'zhenfa'> | undefined {
        return cm.zhenfa[FOOTPRINTS]?.[gd.zhenfa.getZuJiLevel()];
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(
            (this.list_equip as List<GridData>).onItemTap((piece, { event }) =>
                this.taps.tap(piece, event.x, event.y, () => pickUpWorn(this, piece)),
            ),
        );
        this.addAutoEventListener(upgrade, this.btn_up);
        autoUpgrade(this, this.btn_auto, () => gd.zhenfa.getZuJiLevelUpHint(), upgrade);
        this.addAutoEventListener(() => ZhenFaTaoZhuangTip.openOn(this), this.btn_suit);
        // The id is passed as a function, so that it comes from the row of the moment and not from
        // the level at creation; a missing cost gives 0.
        for (const at of COSTS)
            moneyTipOn(this.part(Image, `img_cost${at}`), () => readCost(this.row?.costitem ?? '')[at]?.id ?? 0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhenfa, gd.player);
        this.showEquipment();
        this.showFootprints();
    }

    override update(id: number): void {
        if (id === Notif.formationChanged || id === Notif.levelChanged) this.redraw(this.showFootprints);
        else if (id === Notif.equipChanged) this.redraw(this.showEquipment);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    override dispose(): void {
        this.steps.dispose();
        super.dispose();
    }

    private showEquipment(): void {
        const condition = globalText(SHOWS.equipment);
        // An empty condition text hides the list instead of counting as met, and so it is with the
        // suit button below. A row's own condition works the other way: none means open.
        this.list_equip.visible = condition !== '' && Logic.checkCondition(condition) === true;
        this.list_equip.items = POSITIONS.map(wornCell);
    }

    private showFootprints(): void {
        const { row } = this;
        const { level, progress } = gd.zhenfa.getZuJiData();
        const next = cm.zhenfa[FOOTPRINTS]?.[level + 1];
        // Level 0 borrows the picture of level 1, word_zj_01, and the grey filter below tells the
        // two apart. Level 7 gives word_zj_07.
        this.img_name.source = `word_zj_${String(level || 1).padStart(2, '0')}`;
        this.txt_level.text = level;
        this.txt_none.visible = !level;
        for (const part of [this.img_name, this.txt_level, this.img_stage])
            part.filters = level ? null : [FilterUtil.FILTER_GRAY];
        // A level without a following row is the last: the bar and the upgrade group go, and
        // txt_max appears.
        this.grp_bar.visible = next !== undefined;
        if (row) {
            // The maximum stands first because Object.assign sets properties in order, so the
            // value arrives when the new range is in place.
            Object.assign(this.bar, { maximum: row.instruction, value: progress });
            this.txt_bar.text = `${progress}/${row.instruction}`;
        }
        this.cur_attr.runs = Html.toEle(attributesIn(row?.attribute, GAINS));
        this.next_attr.runs = Html.toEle(attributesIn(next?.attribute, GAINS));
        this.txt_skill.runs = Html.toEle(row?.desc);
        this.txt_skill1.runs = Html.toEle(next?.desc);
        // While the condition is unmet, its text takes the place of the upgrade group.
        const isOpen = !row?.condition || Logic.checkCondition(row.condition) === true;
        this.grp_up.visible = next !== undefined && isOpen;
        this.txt_condition.text = isOpen ? '' : (Logic.getConditionRow(row?.condition ?? '')?.txt ?? '');
        this.txt_max.visible = !next;
        const suits = globalText(SHOWS.suits);
        this.btn_suit.visible = suits !== '' && Logic.checkCondition(suits) === true;
        this.btn_suit.setAni(gd.zhenfa.suitLevel > 0);
        this.showCosts();
        // A missing title row and a model that is not a number both end as 0, which showSteps
        // takes as no effect.
        this.showSteps(Number(cm.title[row?.texiao ?? 0]?.model) || 0);
    }

    /** It knows two things at the most; their colours wait for the server's next answer. */
    private showCosts(): void {
        const cost = readCost(this.row?.costitem ?? '');
        for (const at of COSTS) {
            const price = cost[at];
            const group = this.part(Group, `grp_cost${at}`);
            // Leaving the layout as well keeps a hidden cost from holding a gap open. With a
            // single cost, place 1 is undefined and its group goes.
            group.visible = group.includeInLayout = price !== undefined;
            if (!price) continue;
            this.part(Image, `img_cost${at}`).source = CommonUtils.getMoneyIcon(price.id);
            const label = this.part(Label, `txt_cost${at}`);
            label.text = String(price.count);
            // Having exactly the price is enough: 6 held for 6 is good, 5 for 6 is short.
            label.color = getCol(gd.bag.getCount(price.id, true) >= price.count ? TextStyle.good : SHORT);
        }
        this.updateHint(this.btn_up, gd.zhenfa.getZuJiLevelUpHint());
    }

    private showSteps(model: number): void {
        // Redraws come far more often than new models; without this return each of them would
        // restart the animation.
        if (model === this.shownSteps) return;
        this.shownSteps = model;
        // The old effect goes first, also when the new model is 0 and nothing follows it.
        this.steps.dispose();
        if (model) this.steps.init1(this.grp_effect, model, undefined, undefined, 260);
    }
}

/** Whether it can be paid is for the server to say. */
const upgrade = (): void => MagiccircleModel.ins().send2(FOOTPRINTS);
