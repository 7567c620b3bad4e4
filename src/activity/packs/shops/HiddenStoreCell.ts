/*
 * Draws one row of a hidden store and sells it with a single tap. Each time the row's data is set,
 * the cell works out its item, whether it was bought, its price and its discount. How the discount
 * looks is left to the subclass, which gets it in tenths through `showTenths`.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import type { Label } from '#kit/Label';
import type { ScrollingLabel } from '#kit/ScrollingLabel';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { moneyTipOn } from '#ui/tips/itemTips';

interface Parts {
    item: BagEquipRender;
    txt_name: ScrollingLabel;
    costGro: Group;
    icon_price: Image;
    label_price: Label;
    btn_gm: Button;
    /** Says that it was bought. */
    img_ygm: Label;
}

const SHORT = '49';

/** A row that is sold once, until the store is filled anew. */
export abstract class HiddenStoreCell extends needs<Parts>()(ItemRendererBase<Row<'store'>>) {
    protected override toInitUIInfo(): void {
        // The handler is added once but reads `data` at the tap, so it buys the row that the cell
        // shows by then.
        this.btn_gm.onTap(() => this.data && gd.store.commonBuy(this.data, 1));
        moneyTipOn(this.icon_price, () => this.data?.moneyType ?? 0);
    }

    protected override toInitDataBase(): void {
        const { data: row } = this;
        const thing = BoxUtil.getOne(row?.itemId ?? '');
        // Without a row or a known item nothing below runs, and the cell keeps what it showed
        // before.
        if (!row || !thing?.config) return;
        this.txt_name.label.runs = Html.toEle(thing.config[ITEM.name]);
        this.item.data = thing;
        // A row that the store has no record of counts as not bought, so its price and button are
        // shown.
        const isBought = gd.store.storeInfoDic[row.id]?.buyState === 1;
        this.costGro.visible = this.btn_gm.visible = !isBought;
        this.img_ygm.visible = isBought;
        this.icon_price.source = CommonUtils.getMoneyIcon(row.moneyType);
        const price = gd.store.getNextPrice(row);
        this.label_price.text = price;
        this.label_price.style = price >= gd.bag.getCount(row.moneyType, true) ? SHORT : TextStyle.good;
        const [first = 0] = readNumbers(row.price);
        // Rounded up: a price of 45 against a usual 100 gives 4.5 and shows as 5, and 95 gives 10.
        // The first number of the row's price is used here, not the next price shown above.
        this.showTenths(row.originalPrice ? Math.ceil((10 * first) / row.originalPrice) : 0);
    }

    /** What is left of the usual price, in tenths; 0: it has no other. */
    protected abstract showTenths(tenths: number): void;
}
