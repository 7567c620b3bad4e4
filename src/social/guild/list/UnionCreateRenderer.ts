/*
 * Draws one cost as an item with its amount, coloured by whether the bag covers it; the button
 * passes the item's id to gd.bag.showLack.
 */
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import type { Amount } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** One thing that founding a guild costs. */
export class UnionCreateRenderer extends skinned(ItemRendererBase<Amount>, 'UnionCreateRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_buy.onTap(() => {
            // Read at the time of the tap, so the handler follows whatever data the row holds
            // then.
            if (this.data) gd.bag.showLack(this.data.id);
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.item.data = GridFactory.createItemGridVo(data.id, null, data.count);
        this.txt_count.text = data.count;
        // Exactly enough will do: 10 of 10 gets New101, 9 of 10 gets New106.
        this.txt_count.color = gd.bag.getCount(data.id, true) >= data.count ? Html.New101 : Html.New106;
    }
}
