import { CommonUtils } from '#core/CommonUtils';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { type Amount, readCost } from '#core/text/lists';
import { grid } from '#kit/lists/layouts';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { Long } from '#net/messages/Long';
import { PopUpBase } from '#ui/PopUpBase';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { ItemUseType } from '../model/kinds';
import { GiftBagItemRender, type GiftBagReward } from './GiftBagItemRender';

/** More rewards than the first number: the frame is as wide as the second. */
const WIDTHS = [
    [10, 742],
    [8, 628],
    [6, 525],
    [4, 406],
    [0, 308],
] as const;
/** The widest that the rewards get; more are scrolled. */
const ROOM = 658;
const [CELL, GAP] = [102, 9];
const SEEN = 5;

/** Lets the player choose what a gift bag holds; it is opened with the bag's row. Many bags are opened at once, each for its own reward. */
export class GiftBagPop extends skinned(PopUpBase, 'GiftBagPopSkin') {
    /** Several bags are opened together. */
    private isPiLiang = false;

    private get row(): Row<'item'> {
        return this.opd.data as Row<'item'>;
    }

    /** What opening costs. */
    private get price(): Amount | undefined {
        const { row } = this;
        return row[ITEM.useType] === ItemUseType.paidGiftBag ? readCost(row[ITEM.openingCost])[0] : undefined;
    }

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.list_items.itemRenderer = GiftBagItemRender;
        this.addAutoEventListener(this.confirm, this.btn_get);
        tipOn(this.img_cost, ({ x, y }) => {
            if (this.price) showItemTip(GridFactory.createItemGridVo(this.price.id, null, 0), x, y, SEEN);
        });
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.giftBagPlanChanged) this.redraw(this.showCount);
    }

    override closed(): void {
        super.closed();
        this.emptyPlan();
    }

    updateInfo(): void {
        const { row, price } = this;
        const itemId = row[ITEM.id];
        this.isPiLiang = gd.bag.getCount(itemId) > 1 && row[ITEM.stack] > 1 && !price;
        this.emptyPlan();
        const text = row[ITEM.useParameter];
        const rewards = typeof text === 'string' ? readCost(text.replaceAll(';', '&')) : [];
        if (this.isPiLiang) {
            gd.bag.giftBagOpenMaxNum = Math.min(gd.bag.getCount(itemId, true), row[ITEM.stack]);
            gd.bag.giftBagOpenInfo = rewards.map(({ id }) => ({ itemId: id, count: 0 }));
        }
        const cells = rewards.map(({ id, count }): GiftBagReward => {
            return { itemId: id, count, isPiLiang: this.isPiLiang };
        });
        const columns = Math.ceil(cells.length / 2);
        this.list_items.layout = grid({ columns, gapX: GAP, gapY: 10 });
        this.list_items.items = cells;
        this.list_items.selectedIndex = -1;
        const [, width = 0] = WIDTHS.find(([more]) => cells.length > more) ?? [];
        this.grp_di.width = width;
        this.sc.width = Math.min(columns * (CELL + GAP) - GAP, ROOM);
        this.txt_title.text = row[ITEM.name];
        this.txt_openNum.visible = this.isPiLiang;
        this.showCount();
        this.showPrice();
        this.validate();
    }

    private showCount(): void {
        const { giftBagOpenNum, giftBagOpenMaxNum } = gd.bag;
        this.txt_openNum.text = Lang.get('当前已开启 {0}/{1}个', giftBagOpenNum, giftBagOpenMaxNum);
    }

    private showPrice(): void {
        const { price } = this;
        this.grp_useConsumption.visible = price !== undefined;
        if (!price) return;
        const held = gd.bag.getCount(price.id, true);
        const colour = Logic.getCol(held >= price.count ? TextStyle.good : TextStyle.bad);
        this.img_cost.source = CommonUtils.getMoneyIcon(price.id);
        this.txt_cost.runs = Html.toEle(`${Html.str(held, colour)}/${price.count}`);
    }

    private confirm(): void {
        const { selectedItem } = this.list_items;
        const single = selectedItem ? [{ itemId: (selectedItem as GiftBagReward).itemId, count: 1 }] : [];
        const plan = this.isPiLiang ? gd.bag.giftBagOpenInfo.filter(({ count }) => count > 0) : single;
        if (!plan.length) return ncm.err(Lang.get('请选择想要的奖励'));
        for (const { itemId, count } of plan) BagModel.ins().send4(count, this.row[ITEM.id], Long.Zero, itemId);
        this.closeUI();
    }

    private emptyPlan(): void {
        Object.assign(gd.bag, { giftBagOpenInfo: [], giftBagOpenNum: 0, giftBagOpenMaxNum: 0 });
    }
}
