/*
 * Shows the soul ring with its progress, gains and cost, next to the player's figure and worn
 * pieces, and sends the request to raise it. The level in gd.zhenfa picks the table row, and
 * nearly everything on the page is drawn from that row. A tap only sends a message; the page
 * changes when the new record arrives and update redraws the parts concerned. The figure and the
 * ring effect are made by the panel and disposed of with it.
 */
import { cm } from '#core/cm';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { MagiccircleModel } from '#net/messages/groups/MagiccircleModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { pickUpWorn, WornTaps } from '#ui/slots/WornTaps';
import { wornCell } from '#ui/slots/wornCells';
import { UIBase } from '#ui/UIBase';
import { attributesIn } from '../shared/attributes';
import { autoUpgrade } from '../shared/autoUpgrade';
import { ZhenFaTaoZhuangTip } from './ZhenFaTaoZhuangTip';

/** The line that it raises. */
const RING = 1;
const RULES = 2880;
const GAINS = 50;
const SCALE = 1.44;
/**
 * Equipment positions whose pieces are listed here, in this order, one cell for each.
 */
const POSITIONS = [601, 602, 603, 604, 605, 606];
/** Conditions that show the equipment, and the button for suits. */
const SHOWS = { equipment: 43022, suits: 43041 };

/** Raises the soul ring, which fills a bar for each level. */
export class ZhenFaPanel extends skinned(UIBase, 'ZhenFaPanelSkin') {
    private figure: UIPlayerAnimation | null = null;
    private readonly ring = new UISceneEffectAnimation();
    /**
     * Model of the effect now playing, 0 before the first; showEffect compares against it.
     */
    private shownRing = 0;
    private readonly taps = new WornTaps(this);

    /**
     * Read anew on each use, so it follows the level in the latest record. It is undefined when
     * the table has no row for that level.
     */
    private get row(): Row<'zhenfa'> | undefined {
        return cm.zhenfa[RING]?.[gd.zhenfa.getZHenFaLevel()];
    }

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.roleGro);
        this.hold(
            (this.list_equip as List<GridData>).onItemTap((piece, { event }) =>
                this.taps.tap(piece, event.x, event.y, () => pickUpWorn(this, piece)),
            ),
        );
        this.addAutoEventListener(this.upgrade, this.btn_up);
        // The hint is true only while there is a next level, the cost is held and the condition is
        // met, which is stricter than the check in upgrade.
        autoUpgrade(
            this,
            this.btn_auto,
            () => gd.zhenfa.getZhenFaLevelUpHint(),
            () => this.upgrade(),
        );
        this.addAutoEventListener(() => ZhenFaTaoZhuangTip.openOn(this), this.btn_suit);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhenfa, gd.player, gd.bag);
        this.figure?.init(gd.player, SCALE);
        this.showEquipment();
        this.showRing();
    }

    override update(id: number): void {
        // showRing ends with showCost, so these two notices refresh the cost as well. A change of
        // level matters because showRing tests the row's condition again.
        if (id === Notif.formationChanged || id === Notif.levelChanged) this.redraw(this.showRing);
        else if (id === Notif.equipChanged) this.redraw(this.showEquipment);
        else if (id === Notif.bagChanged) this.redraw(this.showCost);
    }

    override closed(): void {
        super.closed();
        this.taps.clear();
    }

    override dispose(): void {
        // The figure is made in myCreated and is still null if that has not run.
        this.figure?.dispose();
        this.ring.dispose();
        super.dispose();
    }

    private showEquipment(): void {
        this.list_equip.visible = Logic.checkCondition(globalText(SHOWS.equipment));
        this.list_equip.items = POSITIONS.map(wornCell);
    }

    private showRing(): void {
        const { row } = this;
        const { zhenFaData } = gd.zhenfa;
        // Until the first record arrives the page stays as it is; formationChanged brings another
        // call.
        if (!zhenFaData || !row) return;
        // The ring is at place 0 of the server's list, although its key in cm.zhenfa is 1.
        const { level, progress } = zhenFaData.magicCircleBeanList[0] ?? { level: 0, progress: 0 };
        const next = cm.zhenfa[RING]?.[level + 1];
        // There is no name picture for level 0, so it borrows that of level 1, which the filter
        // below turns grey.
        this.img_name.source = `word_hunhaun_${level || 1}`;
        this.txt_level.text = level;
        this.txt_none.visible = !level;
        for (const part of [this.img_name, this.txt_level, this.img_stage])
            part.filters = level ? null : [FilterUtil.FILTER_GRAY];
        this.cur_attr.runs = Html.toEle(attributesIn(row.attribute, GAINS));
        // At the last level next is undefined, and attributesIn is called without an attribute.
        this.next_attr.runs = Html.toEle(attributesIn(next?.attribute, GAINS));
        Object.assign(this.bar, { maximum: row.instruction, value: progress });
        this.txt_bar.text = `${progress}/${row.instruction}`;
        this.grp_bar.visible = next !== undefined;
        this.txt_max.visible = !next;
        const isOpen = Logic.checkCondition(row.condition);
        // The raising controls need both a next level and a met condition. When only the condition
        // fails, its text is shown instead.
        this.grp_up.visible = next !== undefined && isOpen;
        this.txt_condition.text = isOpen ? '' : (Logic.getConditionRow(row.condition)?.txt ?? '');
        const suits = globalText(SHOWS.suits);
        // An empty text means that no condition is set, and the button then stays hidden instead
        // of counting as open.
        this.btn_suit.visible = suits !== '' && Logic.checkCondition(suits);
        this.btn_suit.setAni(gd.zhenfa.suitLevel > 0);
        // A row without a title or model gives NaN, which showEffect treats like 0.
        this.showEffect(Number(cm.title[row.texiao]?.model));
        this.showCost();
    }

    private showEffect(model: number): void {
        // showRing runs on every new record, and most only change the progress, so the same model
        // is left playing instead of being started again. Without a model the earlier effect
        // stays.
        if (!model || model === this.shownRing) return;
        this.shownRing = model;
        this.ring.init1(this.grp_effect, model);
    }

    private showCost(): void {
        const cost = this.row?.costitem;
        this.addCost(this.gp_cost, cost);
        // Without a cost the button gets no hint, whatever checkCostItems would say.
        this.updateHint(this.btn_up, Boolean(cost) && Logic.checkCostItems(cost));
    }

    private upgrade(): void {
        const cost = this.row?.costitem;
        // The cost is checked again at the tap, with other flags than for the hint, and nothing is
        // sent if it fails. The message names the ring by its table key, 1.
        if (cost && Logic.checkCostItems(cost, true, false, true)) MagiccircleModel.ins().send2(RING);
    }
}
