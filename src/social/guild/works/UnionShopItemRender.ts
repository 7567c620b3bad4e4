import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import type { StoreContract } from '#core/contracts/StoreContract';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';

type Offer = Parameters<StoreContract['commonBuy']>[0];

/** Sold at once, without a word about limits. */
const SILENT = 4;
const RISING = 5;
const PERIODS: Readonly<Record<number, string>> = { 1: '今日', 4: '每周', 5: '今日', 6: '每月' };
/** Currencies whose prices are told in full. */
const PRECISE: readonly number[] = [2, 6];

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
        const [goods] = BoxUtil.getItemOrBox(data?.itemId ?? '');
        if (!data || !goods?.config) return;
        this.item.data = goods;
        this.txt_name.text = goods.config[ITEM.name] ?? '';
        this.img_money.source = CommonUtils.getMoneyIcon(data.moneyType);
        const percent = percentOf(data);
        const price = (gd.store.getStoreItemPrice(data) * (percent ?? 100)) / 100;
        const short = percent === undefined ? Html.numToWan3 : Html.numToWan5;
        this.txt_price.text = PRECISE.includes(data.moneyType) ? Math.round(100 * price) / 100 : short(price);
        this.txt_price.style = price > gd.bag.getCount(data.moneyType, true) ? TextStyle.bad : TextStyle.good;
        this.txt_limit.text = limitOf(data);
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

/** Some things change their price with each one bought on a day; `undefined`: this one does not. */
function percentOf({ id, sellId, singleLimit }: Offer): number | undefined {
    const [kind, , ...percents] = readNumbers(singleLimit);
    if (sellId === SILENT || kind !== RISING) return undefined;
    return percents[Math.min(gd.store.storeInfoDic[id]?.dayBuyNum ?? 0, percents.length - 1)];
}

function limitOf(row: Offer): string {
    if (row.sellId === SILENT) return '';
    const [kind = 0, most = 0] = readNumbers(row.singleLimit);
    const [own, all] = [gd.store.getLimitCount(row), gd.store.getAllLimitCount(row)];
    if (own !== -1) return Lang.get('{0}限购 : {1}/{2}', Lang.get(PERIODS[kind] ?? '永久'), own, most);
    return all !== -1 && row.allLimit ? Lang.get('限购 : {0}/{1}', all, readNumbers(row.allLimit)[1] ?? 0) : '';
}
