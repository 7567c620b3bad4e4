/*
 * Draws one place in the list of the player's sales, either a product with its price and remaining
 * time or a note that the place is free. The product getter tells the two apart for drawing and
 * for the clock, which ticks every second. A tap opens the dialog for taking the product down,
 * unless somebody has bid.
 */
import { CommonUtils } from '#core/CommonUtils';
import type { myPutonProduct } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { cellOf, pricesOf } from './prices';

/** Somebody has bid: it can't be taken down any more. */
const HAS_BIDS = 1;

/** A place for something that the player sells; 1: it is free. */
export class PaimaiMyPutOnRender extends skinned(ItemRendererBase<myPutonProduct | 1>, 'PaimaiMyPutOnRenderSkin') {
    protected override toInitUIInfo(): void {
        this.img_bg.onTap(() => this.takeDown());
        this.every(1000, () => this.showTime());
    }

    protected override toInitDataBase(): void {
        const { product } = this;
        this.grp_info.visible = product !== null;
        this.txt_free.visible = product === null;
        this.item.data = product && cellOf(product);
        if (!product) return;
        const row = this.item.data?.config;
        this.txt_name.text = row?.[ITEM.name] ?? '';
        this.txt_name.label.color = Logic.getCol(row?.[ITEM.nameStyle] ?? 0);
        const { currency, now } = pricesOf(product);
        this.img_cost.source = CommonUtils.getMoneyIcon(currency);
        this.txt_price.text = now;
        this.showTime();
    }

    private get product() {
        // null also counts as an object for typeof, hence the optional access. The 1 of a free
        // place ends up as null too.
        return typeof this.data === 'object' ? (this.data?.info ?? null) : null;
    }

    private showTime(): void {
        if (!this.product || typeof this.data !== 'object') return;
        // endTime is in seconds and the server's clock in milliseconds. Part of a second rounds
        // up, so 12.3 left shows as 13, and an ended auction stays at 0.
        const left = Math.max(0, Math.ceil(this.product.endTime - DateUtil.serverNow() / 1000));
        this.txt_time.text =
            this.data?.type === HAS_BIDS ? `竞拍 ${DateUtil.getTimeStrHMS(left)}` : DateUtil.getTimeStrHMS(left);
    }

    private takeDown(): void {
        if (typeof this.data === 'object' && this.data?.info && this.data.type !== HAS_BIDS)
            uim.show(UIType.PaimaiXiajiaAlert, new UIData(this.data));
    }
}
