import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import type { StoreContract } from '#core/contracts/StoreContract';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { limitOf, priceText } from '#ui/purchases/offers';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';

type Offer = Parameters<StoreContract['commonBuy']>[0];

/** Sold at once, without a word about limits. */
const SILENT = 4;

/** Something that the guild's shop sells. */
export class UnionShopItemRender extends skinned(ItemRendererBase<Offer>, 'UnionShopRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.buy());
        tipOn(this.img_money, ({ x, y }) => {
            if (this.data) showItemTip(GridFactory.createItemGridVo(this.data.moneyType, null, 1), x, y);
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const goods = BoxUtil.getOne(data?.itemId ?? '');
        if (!data || !goods?.config) return;
        this.item.data = goods;
        this.txt_name.text = goods.config[ITEM.name] ?? '';
        this.img_money.source = CommonUtils.getMoneyIcon(data.moneyType);
        const price = gd.store.getNextPrice(data);
        this.txt_price.text = priceText(data.moneyType, price);
        this.txt_price.style = price > gd.bag.getCount(data.moneyType, true) ? TextStyle.bad : TextStyle.good;
        this.txt_limit.text = data.sellId === SILENT ? '' : limitOf(data).text;
        const mayBuy = Logic.checkCondition(data.buyCondition);
        this.btxt_lv.text = data.showText;
        this.btxt_lv.style = mayBuy ? TextStyle.good : TextStyle.bad;
        this.grp_condition.visible = !mayBuy;
        this.btn_buy.visible = mayBuy;
    }

    private buy(): void {
        const { data } = this;
        if (!data) return;
        if (Logic.checkCondition(data.buyCondition)) gd.store.commonBuy(data, 1);
        else ncm.err(Logic.getConditionRow(data.buyCondition)?.txt ?? '');
    }
}
