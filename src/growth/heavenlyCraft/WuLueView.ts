/*
 * Shows the weapons of one kind as cells on a ring, with details, cost and a button for the chosen
 * one. A change of tab or a notification leads to relist, which reads the rows, places the cells
 * and ends in showChosen. The button sends a request only, and the view changes when a
 * notification comes back. `index` points into `rows`, so relist has to renew both before anything
 * is drawn from them.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ShenbingremouldModel } from '#net/messages/groups/ShenbingremouldModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { UIBase } from '#ui/UIBase';
import { canRemould, remouldCost } from '../remould/ShenBinGaiZaoData';
import { attributesIn, NEXT } from '../shared/attributes';
import { CraftTab } from './CraftTab';
import { rowsOfKind, suitTexts, totalOf } from './resonance';
import { WulueCell } from './WulueCell';

const KINDS = ['神枪阵', '蛮武魂', '军智心', '异兵录'];
const NO_ATTRIBUTES = 4428;
const CHANGES: readonly number[] = [Notif.equipChanged, Notif.remouldFinished, Notif.bagChanged];
/** Of the ring on which the cells lie, in units of its group. */
const RADIUS = 178;

/**
 * Shared by the red dots on the tabs and on the button, so that both follow the same rule.
 */
const isReady = (row: Row<'shenbinggaizao'>): boolean =>
    gd.player.getEquipByPos(row.pos) !== undefined && canRemould(row);

/** Lets the divine weapons resound, one kind after the other. */
export class WuLueView extends skinned(UIBase, 'WuLueSkin') {
    private index = 0;
    private rows: Row<'shenbinggaizao'>[] = [];
    /**
     * Grows to the largest number of rows seen so far; cells are reused for the other kinds.
     */
    private readonly cells: WulueCell[] = [];

    /** As tables count it, from 1. */
    private get kind(): number {
        // With nothing selected the index is -1, which counts as the first kind.
        return Math.max(0, this.list_kind.selectedIndex) + 1;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_kind.itemRenderer = CraftTab;
        this.list_kind.items = KINDS.map((name, at) => ({
            name: Lang.get(name),
            // Asked anew at each showHint, so the dot follows the current levels and bag.
            hint: () => rowsOfKind(at + 1).some(isReady),
        }));
        // Chosen before the handler is attached; the first relist comes from refr.
        this.list_kind.selectedIndex = 0;
        this.hold(
            this.list_kind.onSelect(() => {
                // Place and suit text belong to the kind that is left, so both are reset before
                // the new rows are read.
                this.index = 0;
                this.showSuit(false);
                this.relist();
            }),
        );
        this.addAutoEventListener(this.resonate, this.btn_up);
        this.addAutoEventListener(() => this.showSuit(!this.grp_suit.visible), this.img_suit);
        this.addAutoEventListener(() => this.showSuit(false), this.grp_suit, this.rect_back);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.shenbinggaizao, gd.player, gd.bag);
        this.showSuit(false);
        this.relist();
        // Sent last: the view is already drawn from what gd holds, and later changes come in
        // through update.
        ShenbingremouldModel.ins().send2();
    }

    override update(id: number): void {
        // Other notifications of the three bound subjects are ignored.
        if (CHANGES.includes(id)) this.redraw(this.relist);
    }

    private relist(): void {
        this.rows = rowsOfKind(this.kind);
        // Keeps the choice within the rows: with three of them it is 2 at most. Without rows it is
        // 0, and showChosen then finds no row and hides the details.
        this.index = Math.min(this.index, Math.max(0, this.rows.length - 1));
        for (const [at, row] of this.rows.entries()) {
            const cell = this.cellAt(at);
            // The first cell lies at the top and the rest follow clockwise. With four rows, cell 1
            // has a quarter turn: sine 1 puts it 178 to the right of the middle, cosine 0 leaves
            // it at middle height. The cosine is subtracted because y grows downwards.
            const turn = (2 * Math.PI * at) / this.rows.length;
            cell.x = Math.round((this.grp_ring.width - cell.width) / 2 + RADIUS * Math.sin(turn));
            cell.y = Math.round((this.grp_ring.height - cell.height) / 2 - RADIUS * Math.cos(turn));
            cell.data = row;
        }
        // Cells left over from a kind with more rows are hidden, not removed.
        for (const [at, cell] of this.cells.entries()) cell.visible = at < this.rows.length;
        // All tabs are asked, since one change in the bag can matter to several kinds.
        for (const tab of this.list_kind.cells) if (tab instanceof CraftTab) tab.showHint();
        this.img_name.source = `wl_s_${this.kind - 1}`;
        this.img_suit.source = `res_icon_${this.kind - 1}`;
        this.showChosen();
    }

    private cellAt(at: number): WulueCell {
        let cell = this.cells[at];
        if (!cell) {
            cell = this.grp_ring.addChild(new WulueCell());
            this.cells[at] = cell;
            // The handler keeps the place and not the row, so it stays right when the cell gets
            // another row.
            cell.onTap(() => {
                this.index = at;
                this.showSuit(false);
                this.showChosen();
            });
        }
        return cell;
    }

    private showChosen(): void {
        for (const [at, cell] of this.cells.entries()) cell.selected = at === this.index;
        const row = this.rows[this.index];
        this.grp_info.visible = row !== undefined;
        if (!row) return;
        const isWorn = gd.player.getEquipByPos(row.pos) !== undefined;
        this.txt_name.text = row.name;
        // A row without attributes shows a hint in words instead of an empty text.
        this.cur_attr.runs = Html.toEle(
            row.attribute
                ? attributesIn(row.attribute, NEXT)
                : Html.str(Lang.get('当前等级无属性'), getCol(NO_ATTRIBUTES)),
        );
        this.txt_no.visible = !isWorn;
        this.grp_cost.visible = isWorn && row.needItem !== '';
        const [cost, inRow] = [remouldCost(row), false]; // side by side large counts find no room
        this.addUseConsumption1(cost ? new UseConsumptionOb(cost, ' ', null, true, true, inRow) : null, this.gp_cost);
        // With nextId 0 the button reads 已满级 and is disabled; otherwise it reads 共鸣 and is enabled
        // only for a worn weapon.
        this.btn_up.enabled = isWorn && row.nextId > 0;
        this.btn_up.label = Lang.get(row.nextId ? '共鸣' : '已满级');
        this.updateHint(this.btn_up, isReady(row));
    }

    /** What all weapons of the kind bring together. */
    showSuit(isShown: boolean): void {
        // Without data the suit stays hidden, even when it is asked for.
        this.grp_suit.visible = this.rect_back.visible = isShown && gd.shenbinggaizao.data !== null;
        if (!this.grp_suit.visible) return;
        this.txt_suit.runs = Html.toEle(suitTexts(this.kind, Lang.get(KINDS[this.kind - 1] ?? '')));
        const total = totalOf(this.kind);
        // An empty total also leaves the layout, so it takes up no room.
        this.grp_total.visible = this.grp_total.includeInLayout = total !== '';
        this.txt_total.runs = Html.toEle(attributesIn(total, NEXT));
    }

    private resonate(): void {
        const row = this.rows[this.index];
        // A row without needItem sends nothing. Whether the weapon is worn is not asked here;
        // showChosen disables the button for that case.
        if (row?.needItem && Logic.checkCostItems(remouldCost(row), true, true, true))
            ShenbingremouldModel.ins().send3(row.pos);
    }
}
