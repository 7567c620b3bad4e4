import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { limitOf, priceText } from '#ui/purchases/offers';
import { askHowMany, showWare } from '../window/ware';

/** A row of a store, and the button that buys it. */
export class storeBuyTipItem extends skinned(ItemRendererBase<Row<'store'>>, 'StoreBuyTipItemSkin') {
    /** The most that may be bought at once; 0: any number. */
    buyMaxCount = 0;

    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.onBuy());
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data || !showWare(this, data)) return;
        this.txt_price.text = priceText(data.moneyType, gd.store.getNextPrice(data));
        const own = gd.store.getLimitCount(data);
        this.buyMaxCount = Math.max(0, own);
        this.txt_limit.text = own < 0 ? '' : limitOf(data).text;
        this.txt_limit.visible = own >= 0;
    }

    private onBuy(): void {
        const { data } = this;
        if (data?.sellId === StoreConst.Store_Mystery) gd.store.commonBuy(data, 1);
        else if (data) askHowMany(data, this.buyMaxCount);
    }
}
