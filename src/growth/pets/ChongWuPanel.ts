/*
 * Lets the player look through the looks of the companion, and shows its attributes, its equipment
 * and what the next level asks for. refr() builds the list of looks first, because showPet()
 * searches it for the companion's group and then draws through browse(0). Browsing moves `shown`
 * alone; the row stays that of the player's companion, read anew from gd.chongWu on each use.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ChongwuModel } from '#net/messages/groups/ChongwuModel';
import { hasWindow } from '#ui/hasWindow';
import { NpcFigure } from '#ui/npc/NpcFigure';
import { UIBase } from '#ui/UIBase';
import { PET_POSITIONS } from '../petGear/ChongWuEquipData';
import { ChongWuEquipRender, petCell } from '../petGear/ChongWuEquipRender';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { showStars, starsOf } from '../shared/stars';

const STARS = 10;
const UNLIT = 'tool_icon_stars_0';
const SCALE = 3;
/** The condition that shows what the pet wears. */
const EQUIPMENT = 43449;

/** The looks that a companion has had and will have, and the way to its next level. */
export class ChongWuPanel extends skinned(UIBase, 'ChongWuSkin') {
    private readonly figure = new NpcFigure();
    /** The first row of each look. */
    private looks: Row<'chongWu'>[] = [];
    /**
     * Index into looks, not a group number.
     */
    private shown = 0;

    private get row(): Row<'chongWu'> | undefined {
        return cm.chongWu[gd.chongWu.cfgId];
    }

    private get next(): Row<'chongWu'> | undefined {
        return cm.chongWu[this.row?.nextId ?? 0];
    }

    override myCreated(): void {
        super.myCreated();
        this.list_equip.itemRenderer = ChongWuEquipRender;
        this.addAutoEventListener(this.rise, this.btn_up);
        this.addAutoEventListener(() => this.browse(-1), this.btn_left);
        this.addAutoEventListener(() => this.browse(1), this.btn_right);
        this.addAutoEventListener(() => uim.show(UIType.ChongWuSuitPop), this.btn_suit);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.chongWuEquip, gd.chongWu, gd.player);
        const looks = new Map<number, Row<'chongWu'>>();
        // Object.values() yields whole-number keys in ascending order, so the row kept for a group
        // is the one with the lowest key.
        for (const row of Object.values(cm.chongWu)) if (!looks.has(row.group)) looks.set(row.group, row);
        this.looks = [...looks.values()].sort((a, b) => a.group - b.group);
        this.btn_suit.visible = hasWindow(UIType.ChongWuSuitPop) && gd.chongWu.checkSuitShow();
        this.showEquipment();
        this.showPet();
    }

    override update(id: number): void {
        if (id === Notif.petChanged || id === Notif.levelChanged) this.redraw(this.showPet);
        else if (id === Notif.petEquipChanged || id === Notif.bagChanged) this.redraw(this.showEquipment);
        // Not part of the chain above: a change in the bag redraws both equipment and cost.
        if (id === Notif.bagChanged) this.redraw(this.updateCost);
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private showEquipment(): void {
        const condition = globalText(EQUIPMENT);
        // An empty text hides the list without asking checkCondition(), and an answer other than
        // true hides it as well.
        this.list_equip.visible = condition !== '' && Logic.checkCondition(condition) === true;
        this.list_equip.items = PET_POSITIONS.map(position => petCell(position));
    }

    private showPet(): void {
        const { row, next } = this;
        if (!row) return;
        // A change of pet or level brings the view back to the companion's own look; the -1 of a
        // failed search becomes 0.
        this.shown = Math.max(
            0,
            this.looks.findIndex(({ group }) => group === row.group),
        );
        this.txt_attr.runs = Html.toEle(attributesIn(row.attr || next?.attr, row.attr ? NEXT : NOW));
        this.txt_no.visible = !row.attr;
        this.txt_next.runs = Html.toEle(attributesIn(next?.attr, NEXT));
        const isOpen = next !== undefined && Logic.checkCondition(next.conditions) === true;
        this.btn_up.visible = isOpen;
        const missing = next ? Logic.getConditionListShow(next.conditions) : Lang.get('已满级');
        this.txt_condition.runs = Html.toEle(isOpen ? '' : missing);
        this.updateCost();
        // A step of 0 moves nowhere and just draws the look chosen above.
        this.browse(0);
    }

    private updateCost(): void {
        const cost = this.row?.costitem;
        this.addCost(this.gp_cost, cost, '');
        this.updateHint(this.btn_up, gd.chongWu.getLevelUpHint());
    }

    /** Looks may be seen up to the one that comes next. */
    private browse(step: number): void {
        const { row, looks } = this;
        // Keeps the index inside the list; with no looks at all it becomes -1, and the missing
        // look ends the method below.
        this.shown = Math.min(Math.max(this.shown + step, 0), looks.length - 1);
        const look = looks[this.shown];
        if (!row || !look) return;
        this.img_name.source = look.imgstr;
        // The level is the companion's own, whichever look is on view.
        this.txt_level.text = `${row.level}${Lang.get('级')}`;
        this.figure.init(this.grp_model, look.model, SCALE);
        this.btn_left.visible = this.shown > 0;
        // Compares an index with a group number, which fits as long as groups count up from 0
        // without gaps. With group 2 and six looks the limit is min(3, 5) = 3, so the arrow shows
        // at 0 to 2 and goes at 3.
        this.btn_right.visible = this.shown < Math.min(row.group + 1, looks.length - 1);
        // For a companion in group 2 with tarrating 4, a look of group 1 has all 10 stars lit,
        // that of group 2 has 4 and that of group 3 none.
        const lit = look.group === row.group ? row.tarrating : look.group < row.group ? STARS : 0;
        this.grp_stars.visible = look.group > 0;
        showStars(starsOf(this, 'img_star'), lit, tier => (tier ? look.imgstr2 : UNLIT));
    }

    private rise(): void {
        const { row } = this;
        if (row && Logic.checkCostItems(row.costitem, true, false, true) && Logic.checkCondition(row.conditions, true))
            ChongwuModel.ins().send2();
    }
}
