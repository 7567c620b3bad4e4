/*
 * Draws one row of an activity shop and opens the dialog that buys it. Setting the data picks the
 * item to show, then fills in the name, price and limit. The price takes its colour from what the
 * player holds. `limitText` is exported so that the same wording of limits can be used outside
 * these cells.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import type { ShopWare } from './ActivityShop';

interface Parts {
    grp_bg: Group;
    item: BagEquipRender;
    txt_name: Label;
    icon_money: Image;
    txt_cost: Label;
    txt_limit: Label;
}

const [ENOUGH, SHORT] = [50, 49];
/**
 * The first number of `singleLimit` when the limit counts by day.
 */
const DAILY = 1;
/** The use of boxes. */
const OPENS = 2;

/** How often a row may still be bought: by the player, else by all of them; empty without a limit. */
export function limitText(row: Row<'store'>, colon: string): string {
    // While the row's buying condition is not met, no limit is shown at all.
    if (!Logic.checkCondition(row.buyCondition)) return '';
    const [own, all] = [gd.store.getLimitCount(row), gd.store.getAllLimitCount(row)];
    const [kind, most = 0] = readNumbers(row.singleLimit);
    // A negative count means that this kind of limit does not apply. With 1 and 5 in `singleLimit`
    // and a count of 3 the text is 每日限购：3/5; any other first number says 活动 instead of 每日.
    if (own >= 0) return `${Lang.get(kind === DAILY ? '每日' : '活动')}${Lang.get('限购')}${colon}${own}/${most}`;
    // Reached only without a limit for the player: a count of 120 and a second number of 200 in
    // `allLimit` give 全服限购：120/200.
    return all >= 0 ? `${Lang.get('全服限购')}${colon}${all}/${readNumbers(row.allLimit)[1] ?? 0}` : '';
}

/** A row of such a shop. A tap asks how many to buy. */
export abstract class ShopCell extends needs<Parts>()(ItemRendererBase<ShopWare>) {
    protected readonly colon: string = '：';
    /** A box that may show what it holds stands for its first thing. */
    protected readonly looksIntoBoxes: boolean = false;

    protected override toInitUIInfo(): void {
        this.item.keepTaps();
        this.grp_bg.onTap(() => this.onBuy());
    }

    protected override toInitDataBase(): void {
        const { cfg } = this.data ?? {};
        const item = cfg && this.itemOf(cfg);
        // An empty cell or an unknown item stops here and leaves the earlier contents in place.
        if (!cfg || !item?.config) return;
        this.item.data = item;
        this.txt_name.text = cfg.showText;
        this.icon_money.source = CommonUtils.getMoneyIcon(cfg.moneyType);
        const price = gd.store.getNextPrice(cfg);
        // Holding exactly the price is enough: 100 against a price of 100 gets the colour for
        // `ENOUGH`.
        const isEnough = gd.bag.getCount(cfg.moneyType, true) >= price;
        this.txt_cost.text = Html.numToWan5(price);
        this.txt_cost.color = Logic.getCol(isEnough ? ENOUGH : SHORT);
        this.txt_limit.text = limitText(cfg, this.colon);
    }

    private itemOf({ itemId }: Row<'store'>): ItemGridData | undefined {
        const [id = 0, count = 1] = readNumbers(itemId);
        const isShown = this.looksIntoBoxes && cm.item[id]?.[ITEM.useType] === OPENS && cm.box[id]?.isShow;
        const [first] = isShown ? BoxUtil.getAllBox(id) : [];
        // A box whose contents come out empty falls through and is shown as the box itself.
        if (first) return first;
        return GridFactory.createItemGridVo(id, null, count);
    }

    private onBuy(): void {
        const { cfg } = this.data ?? {};
        if (!cfg) return;
        const isLimited = Boolean(cfg.singleLimit) && Logic.checkCondition(cfg.buyCondition);
        // The row's whole limit, not what is left of it: 1 and 5 in `singleLimit` give 5. It is 0
        // when there is no limit or its condition is not met.
        const limitNum = isLimited ? (readNumbers(cfg.singleLimit)[1] ?? 0) : 0;
        const info = { storeId: cfg.id, initNum: cfg.count || 1, limitNum, isActivity: true };
        uim.show(UIType.StoreBuyItemAlert, new UIData(info));
    }
}
