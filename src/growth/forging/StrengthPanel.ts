/*
 * Raises the levels of the ten positions, either by an attempt that costs materials or by a stone
 * that stands for a certain level. State is the mode, the position and the chosen stone; choose
 * resets the stone and leads through showPosition to showLevel, which draws stars, bonuses, stones
 * and cost. Nothing is changed locally when the player confirms: a message goes out, and the
 * notices that come back through update cause the redraw.
 */
import { FilterUtil } from '#core/FilterUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { BagModel } from '#net/messages/groups/BagModel';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { showOutcome } from '../shared/outcome';
import { placeIn } from '../shared/pieces';
import { showStars, starsOf } from '../shared/stars';
import { canPay, canStrengthen, levelOf, lowestLevel, nameOf, nextPosition, POSITIONS, rowOf } from './strength';

/** What the button does: an attempt, or a stone. */
const Mode = { strengthen: 1, stone: 2 };
const STONE = 324;
const HELP = 2652;
/** Shows where materials come from. */
const MATERIAL_LINK = 43426;
/**
 * Also the colour of the words that replace the next bonus at the highest level.
 */
const TOP = TextStyle.heading;
/** From this level on there are no pictures of stars. */
const MOST = 100;
const PREVIEW = 1.44;
/** Where the frame of the chosen position stands: left and right, and from row to row. */
const FRAME = { x: [-5, 290 - 5], y: [9, 85, 161, 236, 312] } as const;
/** Where the words for success and failure play. */
const WORDS = [278, 120] as const;
/** Marks cells that open no tip by themselves when they are tapped. */
const SHOWN = 3;

/** Strengthens the ten positions for equipment. */
export class StrengthPanel extends skinned(UIBase, 'StrengthPanelSkin') {
    private mode = Mode.strengthen;
    private position = 1;
    /**
     * Always null or a separate grid made from the chosen stone, and shown in item at the same
     * time.
     */
    private stone: GridData | null = null;
    private model: UIPlayerAnimation | null = null;

    override myCreated(): void {
        super.myCreated();
        // A tap on this cell opens the list of stones, so it must not open a tip as well.
        this.item.isShowTips = false;
        for (const position of POSITIONS)
            this.addAutoEventListener(() => this.choose(position), this.part(Image, `img_${position}`));
        this.hold(this.rg_mode.onChange(mode => this.changeMode(Number(mode))));
        const stones = this.list_item as List<GridData>;
        this.hold(stones.onItemTap(stone => this.chooseStone(stone)));
        // The outer call fixes whether the list is shown and returns the listener, so one function
        // serves for opening and closing.
        const showStones = (isShown: boolean) => (): void => {
            this.gp_bag.visible = isShown;
        };
        this.addAutoEventListener(showStones(true), this.btn_select, this.item);
        this.addAutoEventListener(showStones(false), this.btn_close);
        this.addAutoEventListener(this.confirmStone, this.btn_sure);
        this.addAutoEventListener(this.strengthen, this.btn_strength);
        this.addAutoEventListener(() => uim.show(UIType.BossTaskPop), this.txt_link);
        this.addAutoEventListener(() => uim.showOrHide(UIType.StrengthSuitAlert), this.img_suit);
        this.addHelp(this.btn_tips, HELP);
        this.addAutoEventListener(this.checkLock, this.txt_check2);
        this.hold(tipOn(this.txt_check2, event => this.showLock(event)));
        this.txt_link.runs = Html.getHTML(Lang.get('材料获取'), getCol(TextStyle.good), true);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag);
        // Each opening starts with attempts, and the radio buttons have to be set to match the
        // field.
        this.mode = Mode.strengthen;
        this.rg_mode.selectedValue = this.mode;
        this.gp_bag.visible = false;
        this.txt_link.visible = Logic.checkCondition(globalText(MATERIAL_LINK));
        this.showPage();
        // The figure is created once and only initialised again on later openings; dispose
        // releases it.
        this.model ??= new UIPlayerAnimation(this.modGro);
        this.model.init(gd.player, PREVIEW);
    }

    override update(id: number, data?: unknown): void {
        // A change in the bag keeps the position and the chosen stone. A result goes through
        // showPage instead, which moves on to the position that comes next.
        if (id === Notif.bagChanged) this.redraw(this.showPosition);
        else if (id === Notif.strengthenResult) {
            this.redraw(this.showPage);
            showOutcome(this, data ? 'succeed/shengji' : 'fail/shengji', ...WORDS, Boolean(data));
        }
    }

    override dispose(): void {
        this.model?.dispose();
        super.dispose();
    }

    /** Shows the position that comes next. */
    showPage(): void {
        this.choose(nextPosition());
    }

    private choose(position: number): void {
        this.position = position;
        // The stone is dropped before drawing, or showStones would find it again and show its
        // level for the new position.
        this.stone = this.item.data = null;
        this.showPosition();
    }

    private showPosition(): void {
        const { position } = this;
        for (const at of POSITIONS) {
            this.part(Label, `txt_level${at}`).text = `+${levelOf(at)}`;
            this.updateHint(this.part(Image, `img_${at}`), canStrengthen(at), 20, 0);
        }
        // Positions run in pairs from left to right. Position 4 gives row 1 and the right side, so
        // the frame goes to x 285 and y 85; position 1 gives row 0 and the left side, x -5 and y
        // 9.
        const [row, isRight] = [Math.floor((position - 1) / 2), position % 2 === 0];
        Object.assign(this.img_select, { x: FRAME.x[isRight ? 1 : 0], y: FRAME.y[row] });
        this.img_cur.source = this.part(Image, `img_${position}`).source;
        this.txt_name.text = `${nameOf(position)} +${levelOf(position)}`;
        this.txt_level.text = String(lowestLevel());
        this.showLevel();
    }

    private changeMode(mode: number): void {
        this.mode = mode;
        // A change of mode also picks the next position again and drops the chosen stone.
        this.showPage();
    }

    private showLevel(): void {
        const level = levelOf(this.position);
        const row = rowOf(this.position);
        // Without a row the details below stay as they were drawn last.
        if (!row) return;
        showStars(starsOf(this, 'img_qhStar'), level, tier =>
            level < MOST ? `icon_tipszy_${String(tier).padStart(2, '0')}` : '',
        );
        this.showBonus(this.att1, row, NOW);
        this.txt_nextAttTitle.text = Lang.get('下级属性');
        // A nextLevel of 0 means that the highest level is reached; the words for that then
        // replace the bonus.
        const next = row.nextLevel ? rowOf(this.position, row.nextLevel) : undefined;
        if (row.nextLevel) this.showBonus(this.att2, next, NEXT);
        else this.att2.runs = Html.getHTML(Lang.get('已满级'), getCol(TOP));
        const isStone = this.mode === Mode.stone;
        this.gp_pay.visible = !isStone;
        this.gp_xuantie.visible = isStone;
        // A stone may be used even at the highest level as far as this button goes; an attempt
        // needs a next level.
        const canPress = isStone || row.nextLevel > 0;
        this.btn_strength.enabled = canPress;
        this.btn_strength.filters = canPress ? null : [FilterUtil.FILTER_GRAY];
        this.updateHint(this.btn_strength, !isStone && canStrengthen(this.position));
        // Has to come after the next bonus is filled in, because a chosen stone overwrites that
        // title and those numbers with the ones for its own level.
        this.showStones();
        this.showCost(row, !isStone && row.nextLevel > 0);
    }

    private showBonus(label: Label, row: Row<'buweiQianghua'> | undefined, style: number): void {
        // An empty text of attributes falls through to the words for no attribute, in the colour
        // of the same style.
        label.runs = Html.toEle(attributesIn(row?.attribute, style) || Html.str(Lang.get('无属性'), getCol(style)));
    }

    private showCost(row: Row<'buweiQianghua'>, isPaid: boolean): void {
        this.gp_cost.visible = this.txt_rate.visible = isPaid;
        this.check1.visible = isPaid && row.conversion !== '';
        this.txt_man.visible = !isPaid;
        if (isPaid) {
            // The chance is kept in hundredths of a percent, so 8500 reads as 85%.
            this.addCost(this.gp_cost, row.consumeItem, '');
            this.txt_rate.text = `${Lang.get('成功率')}${row.successProbability / 100}%`;
        } else this.clearUseConsumption();
        // Only the first entry of the cost is used, as the item that makes success certain.
        const [lock] = readCost(row.lockItem);
        this.check2.visible = this.txt_check2.visible = lock !== undefined;
        if (!lock) {
            // strengthen reads this box even while it is hidden, so a tick left from another
            // position has to go.
            this.check2.selected = false;
            return;
        }
        const { id, count } = lock;
        const name = GridFactory.createItemGridVo(id, null, 0).config?.[ITEM.name] ?? '';
        const colour = getCol(gd.bag.getCount(id) >= count ? TextStyle.good : TextStyle.bad);
        this.txt_check2.runs = Html.toEle(
            Lang.get('使用') + Html.str(`${name}*${count}`, colour) + Lang.get('必定强化成功'),
        );
    }

    /** Lists the stones of the bag; the chosen one stays chosen as long as it is there. */
    private showStones(): void {
        // The list is built anew at each call, so the chosen stone must be looked up again below;
        // an object from the earlier list would match no cell.
        const stones = gd.bag.itemList
            .map(item => Object.assign(gd.forge.cloneEquip(item), { from: SHOWN }))
            .filter(({ config }) => config?.[ITEM.useType] === STONE);
        // In stone mode the buttons stay even when the last stone is gone, so that the player can
        // still switch back.
        this.btn_1.visible = this.btn_2.visible = stones.length > 0 || this.mode === Mode.stone;
        this.list_item.items = stones;
        const at = placeIn(stones, this.stone);
        this.list_item.selectedIndex = at;
        const stone = stones[at];
        // Choosing it again restores the highlight and the preview. If the stone is no longer in
        // the list, the choice is cleared.
        if (stone) this.chooseStone(stone);
        else this.stone = this.item.data = null;
    }

    private chooseStone(stone: GridData): void {
        for (const cell of this.list_item.cells)
            if (cell instanceof BagEquipRender && cell.data) {
                // Cells are compared by identity, so the argument has to be an object from the
                // current list.
                cell.data.selected = cell.data === stone;
                cell.select.visible = cell.data.selected;
            }
        // The cell shows a count of 1, as one use takes one stone and not the whole stack.
        this.stone = this.item.data = GridFactory.createItemGridVo(stone.itemId, stone.lid, 1);
        // The second number of the parameter is the level: with 1 and 12 the title names level 12
        // and the bonus is the one that this position has there. Without a second number it is
        // level 0.
        const [, level = 0] = readNumbers(String(stone.config?.[ITEM.useParameter] ?? ''));
        this.txt_nextAttTitle.text = level + Lang.get('级属性');
        this.showBonus(this.att2, rowOf(this.position, level), NEXT);
    }

    private confirmStone(): void {
        // Confirming only closes the list; the stone is used when the main button is pressed.
        if (this.stone) this.gp_bag.visible = false;
        else ncm.err(Lang.get('请选择一个玄铁'));
    }

    private strengthen(): void {
        const { position, stone } = this;
        if (this.mode === Mode.stone) {
            // The message names one particular stone by its unique id, so without a choice nothing
            // is sent.
            if (!stone?.lid) return ncm.err(Lang.get('请选择一个玄铁'));
            return BagModel.ins().send4(1, stone.itemId, stone.lid, position);
        }
        const row = rowOf(position);
        // At the highest level there is nothing to attempt, so no message and no error follow.
        if (!row?.nextLevel) return;
        const [takesOthers, isCertain] = [this.check1.selected, this.check2.selected];
        // The two ticks that decide whether the player can pay are the same ones that are sent, so
        // check and request agree.
        if (canPay(row, takesOthers, isCertain)) EquipModel.ins().send49(position, takesOthers, isCertain);
        else ncm.err(Lang.get('道具不足'));
    }

    private checkLock(): void {
        if (!Logic.checkCostItems(rowOf(this.position)?.lockItem, true)) ncm.err(Lang.get('道具不足'));
    }

    /** The item that makes an attempt certain. */
    private showLock({ x, y }: ControlEvent): void {
        // A position without such an item gives an empty list, and then no tip opens.
        const [lock] = readCost(rowOf(this.position)?.lockItem ?? '');
        if (lock) showItemTip(GridFactory.createItemGridVo(lock.id, null, 1), x, y, SHOWN);
    }
}
