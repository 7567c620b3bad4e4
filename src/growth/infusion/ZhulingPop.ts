/*
 * Lists the positions where gear is worn and shows the details of the chosen one: attributes,
 * chance of success, lock, worn item and cost. A tap goes to `choose`, which moves `selectIdx`
 * only if the condition of that position holds; the drawing methods read the index through
 * `position`. The upgrade button only sends a request, so what it changes appears once a
 * notification from `NEWS` makes the window redraw. Opening resets the choice, draws the data at
 * hand and then sends a request of its own.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ZhulingModel } from '#net/messages/groups/ZhulingModel';
import { UIBase } from '#ui/UIBase';
import { centre } from '../shared/centre';
import { ZhuLingPosCell } from './ZhuLingPosCell';

const RULES = 42993;
/**
 * Chances and bonuses are stored in hundredths of a percent: 2500 is shown as 25%.
 */
const PERCENT = 100;
const NEWS: readonly number[] = [Notif.infusionChanged, Notif.bagChanged, Notif.levelChanged];

/** Pours spirit into the places where gear is worn. */
export class ZhulingPop extends skinned(UIBase, 'ZhuLingPopSkin') {
    /** The chosen place in the list of positions. */
    private selectIdx = 0;

    /**
     * An index outside the list gives position 0 instead of NaN.
     */
    private get position(): number {
        return Number(gd.zhulingdata.POS_LIST[this.selectIdx] ?? 0);
    }

    override myCreated(): void {
        super.myCreated();
        this.list_pos.itemRenderer = ZhuLingPosCell;
        this.hold(this.list_pos.onItemTap((_position, { index }) => this.choose(index)));
        this.addAutoEventListener(() => ZhulingModel.ins().send3(this.position), this.btn_up);
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    /**
     * The index is reset before drawing, because both the list and the details read it.
     */
    override refr(): void {
        super.refr();
        this.bindSubject(gd.zhulingdata, gd.bag, gd.player);
        this.selectIdx = 0;
        this.showPositions();
        this.showPosition();
        ZhulingModel.ins().send1();
    }

    /**
     * `selectIdx` stays as it is, so the player's choice survives a redraw.
     */
    override update(id: number): void {
        if (!NEWS.includes(id)) return;
        this.redraw(this.showPositions);
        this.redraw(this.showPosition);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        centre(this, width, height);
    }

    private showPositions(): void {
        this.list_pos.items = gd.zhulingdata.POS_LIST.map(Number);
        this.list_pos.selectedIndex = this.selectIdx;
    }

    /** Those that are locked can't be chosen. */
    private choose(index: number): void {
        const position = Number(gd.zhulingdata.POS_LIST[index] ?? 0);
        if (Logic.checkCondition(gd.zhulingdata.getcfgLvByPos(position)?.mapCondition)) this.selectIdx = index;
        // Runs after a refused tap too: `selectIdx` is then unchanged, and the list's mark goes
        // back to the former entry.
        this.list_pos.selectedIndex = this.selectIdx;
        this.redraw(this.showPosition);
    }

    private showPosition(): void {
        const { zhulingdata, player, goalVipData } = gd;
        const { position } = this;
        const row = zhulingdata.getUpCfg(position);
        const isMax = zhulingdata.isMax(position);
        const rules = globalText(RULES).replace('{}', zhulingdata.getPosName(position));
        this.txt_rules.runs = Html.toEle(rules);
        this.txt_rules.visible = !isMax;
        this.txt_max.visible = isMax;
        // A missing row and a chance of 0 both leave the line empty.
        this.txt_chance.text = row?.probability ? Lang.get('成功率+{0}%', row.probability / PERCENT) : '';
        const bonus = row && goalVipData.getLastId()?.zhuling;
        this.txt_bonus.text = bonus ? Lang.get('(法器加成{0}%)', bonus / PERCENT) : '';
        // Only a row with level 0 counts as locked; without a row the comparison is with undefined
        // and gives false.
        const isLocked = row?.level === 0;
        this.txt_lock.visible = isLocked;
        const columns = zhulingdata.getColAttrByPos(position);
        for (const [at, label] of [this.txt_attr0, this.txt_attr1].entries()) {
            label.visible = !isLocked;
            // The attribute text breaks its lines with \n, while the markup parser is given <br>
            // instead.
            label.runs = Html.toEle(columns[at]?.replaceAll('\n', '<br>'));
        }
        const worn = player.equipInfo[position]?.config;
        this.txt_item.text = worn ? String(worn[ITEM.name]) : '';
        this.showCost();
    }

    private showCost(): void {
        const cost = gd.zhulingdata.getUpCfg(this.position)?.itemsId;
        // Without a cost the whole upgrade group disappears.
        this.grp_up.visible = Boolean(cost);
        this.addCost(this.gp_cost, cost);
        this.updateHint(this.btn_up, gd.zhulingdata.canUPone(this.position));
    }
}
