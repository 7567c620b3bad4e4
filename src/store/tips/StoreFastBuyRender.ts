import { GameEvent, GameEventCenter, type GameEventHandler } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { showWare } from '../window/ware';

/** Sells one of a store's row, which may be used at once. */
export class StoreFastBuyRender
    extends skinned(ItemRendererBase<Row<'store'>>, 'StoreFastBuySkin')
    implements GameEventHandler
{
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => this.onBuy());
        GameEventCenter.Instance.addListener(GameEvent.storeLimit, this);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data || !showWare(this, data)) return;
        this.btn_buy.label = Lang.get(data.autoUse === 1 ? '购买使用' : '购买');
        this.txt_desc.runs = Html.getHTML(data.showText, Html.New114);
        this.txt_desc.visible = data.showText !== '';
        this.showPrice();
        StoreModel.ins().send5(data.id); // answered by `storeLimit`
    }

    protected override destroy(): void {
        GameEventCenter.Instance.removeListener(GameEvent.storeLimit, this);
    }

    /** How many were bought today decides the price. */
    centerEventHandler(_id: number, { storeId }: { storeId: number }): void {
        if (storeId === this.data?.id) this.showPrice();
    }

    private showPrice(): void {
        if (this.data) this.txt_price.text = gd.store.getNextPrice(this.data);
    }

    private onBuy(): void {
        const { data, item } = this;
        if (!data) return;
        if (data.autoUse === 1) gd.bag.autouseId = item.data?.itemId ?? 0;
        gd.store.commonBuy(data, 1);
    }
}
