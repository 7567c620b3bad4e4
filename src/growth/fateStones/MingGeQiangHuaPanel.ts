/*
 * Shows the eight slots of the chart and, for the chosen one, what its stone gives now, what the
 * next level gives and what that costs. A tap goes through choose, which stores the slot and has
 * showChart draw the slots and then the details from gd.mingge. Notices lead to showChart as well,
 * so the chosen slot survives them. The panel works both as a page in a tab and as a window of its
 * own.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { hasWindow } from '#ui/hasWindow';
import { PopUpBase } from '#ui/PopUpBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { isCostHeld } from '../shared/heldCost';

const SLOTS = [1, 2, 3, 4, 5, 6, 7, 8];
const WORN = 2;
const RULES = 2844;
const CHANGES: readonly number[] = [
    Notif.bagChanged,
    Notif.wornFateStonesChanged,
    Notif.fateStoneStrengthened,
    Notif.heavenRoadChanged,
    Notif.levelChanged,
];

/** Strengthens the fate stones in the slots of the chart. */
export class MingGeQiangHuaPanel extends skinned(PopUpBase, 'MingGeQiangHuaPanelSkin') {
    private selectIndex = 1;

    override myCreated(): void {
        super.myCreated();
        for (const slot of SLOTS) this.addAutoEventListener(() => this.choose(slot), this.part(Group, `g${slot}`));
        // The slot is read when the button is tapped, not when the listener is made, so it is the
        // one chosen last.
        this.addAutoEventListener(() => gd.mingge.strengthen(this.selectIndex), this.btn_up);
        this.addAutoEventListener(this.closeUI, this.btn_beibao);
        this.addAutoEventListener(() => uim.show(UIType.TongTianLuPop, new UIData()), this.btn_open);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.mingge, gd.tongtianroad, gd.player);
        // Frame and bag button belong to the panel as a window of its own; as a page it has the
        // surrounding window's frame.
        this.grp_frame.visible = this.btn_beibao.visible = this.uiType > 0;
        this.btn_open.visible = hasWindow(UIType.TongTianLuPop);
        // Opening starts at slot 1 again, and this call also does the first drawing.
        this.choose(1);
    }

    override update(id: number): void {
        if (CHANGES.includes(id)) this.redraw(this.showChart);
    }

    private choose(slot: number): void {
        // Both copies of the choice change together: the panel draws by selectIndex, while other
        // code can read or change curPos on the model.
        this.selectIndex = gd.mingge.curPos = slot;
        this.showChart();
    }

    private showChart(): void {
        for (const slot of SLOTS) this.showSlot(slot);
        this.updateHint(this.btn_beibao, gd.mingge.minggeDress);
        const stone = gd.mingge.getEquip(this.selectIndex);
        // An empty slot passes undefined on, which makes showRow clear the texts and show the note
        // for no stone.
        this.showRow(stone && gd.mingge.rowOf(stone));
    }

    private showSlot(slot: number): void {
        const stone = gd.mingge.getEquip(slot);
        const condition = cm.liemingcankong[slot]?.condition;
        // A slot without a row or without a condition counts as open.
        const isLocked = Boolean(condition) && !Logic.checkCondition(condition);
        this.part(Image, `selecte_${slot}`).visible = slot === this.selectIndex;
        // The mark is written into the very object that getEquip returns; no copy is made here.
        this.part(BagEquipRender, `e_${slot}`).data = stone ? Object.assign(stone, { from: WORN }) : null;
        this.part(Label, `text_level${slot}`).text = stone ? `Lv${stone.birthChartLevel}` : '';
        this.part(Image, `red${slot}`).visible = stone !== undefined && isCostHeld(gd.mingge.rowOf(stone)?.needItem);
        this.part(Image, `lock_${slot}`).visible = isLocked;
        this.part(Label, `text_codition${slot}`).text = isLocked
            ? (Logic.getConditionRow(condition ?? '')?.name ?? '')
            : '';
    }

    /** What the stone gives now and with the next level, and what that one costs. */
    private showRow(row: Row<'liemingshengji'> | undefined): void {
        const next = cm.liemingshengji[row?.nextId ?? 0];
        this.txt_none.visible = !row;
        this.upname.text = row?.name ?? '';
        // At the highest level there is no next row, so the current name stands on both sides. A
        // stone 1613 at level 4 shows 4级 on the left and 5级 on the right.
        this.downname.text = next?.name ?? row?.name ?? '';
        this.cur_attr.runs = Html.toEle(effectOf(row, NOW));
        this.next_attr.runs = Html.toEle(effectOf(next, NEXT));
        this.isup.visible = row !== undefined && !row.showAttr;
        this.isdown.visible = row !== undefined && !next;
        const cost = row?.needItem;
        // The last level has no cost: the stone at level 10 in the gallery hides this group and
        // shows isdown instead.
        this.upGroup.visible = Boolean(cost);
        this.addCost(this.gp_cost, cost);
        this.updateHint(this.btn_up, isCostHeld(cost));
    }
}

/** Some stones say what they do in their own words. */
const effectOf = (row: Row<'liemingshengji'> | undefined, style: number): string =>
    row?.showAttr ? row.showbuff || attributesIn(row.showAttr, style) : '';
