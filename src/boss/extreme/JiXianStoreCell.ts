import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { ResUrl } from '#core/ResUrl';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { limitOf, priceText } from '#ui/purchases/offers';
import { moneyTipOn } from '#ui/tips/itemTips';

const BADGES = 68;

/** An offer of the challenge's store. */
export class JiXianStoreCell extends skinned(ItemRendererBase<Row<'store'>>, 'JiXianStoreCellSkin') {
    /** How many may still be bought; 0: any number. */
    private buyMaxCount = 0;

    protected override toInitUIInfo(): void {
        this.item.keepTaps();
        this.onTap(() => this.buy());
        this.img_mask.onTap(event => {
            event.stop();
            ncm.err(Lang.get('已售罄'));
        });
        moneyTipOn(this.img_money, () => this.data?.moneyType ?? 0);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const slot = BoxUtil.getOne(data?.itemId ?? '');
        if (!data || !slot?.config) return;
        this.item.data = slot;
        this.txt_name.runs = Html.toEle(slot.config[ITEM.name]);
        this.img_money.source = CommonUtils.getMoneyIcon(data.moneyType);
        const { left, text } = data.sellId === StoreConst.Store_Mystery ? { left: 0, text: '' } : limitOf(data);
        this.buyMaxCount = Math.max(0, left);
        this.txt_limit.text = text;
        this.img_mask.visible = text !== '' && left === 0;
        this.img_jb.source = data.jiaobiao ? ResUrl.url(data.jiaobiao, BADGES) : '';
        const price = gd.store.getNextPrice(data);
        this.txt_cost.text = priceText(data.moneyType, price);
        this.txt_cost.style = price > gd.bag.getCount(data.moneyType, true) ? TextStyle.bad : TextStyle.good;
    }

    private buy(): void {
        const { data, buyMaxCount } = this;
        if (!data) return;
        if (!Logic.checkCondition(data.buyCondition)) ncm.err(Logic.getConditionRow(data.buyCondition)?.txt ?? '');
        else if (data.sellId === StoreConst.Store_Mystery) gd.store.commonBuy(data, 1);
        else {
            const order = { storeId: data.id, initNum: data.count || 1, limitNum: buyMaxCount };
            uim.show(UIType.StoreBuyItemAlert, new UIData(order));
        }
    }
}
