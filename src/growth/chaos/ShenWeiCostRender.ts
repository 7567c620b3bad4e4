/*
 * Draws one entry of a cost list as a money icon and a count, coloured by whether the bag holds
 * enough. The entry's text is parsed anew at each look, so no parsed price can lag behind the data
 * of a cell.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { moneyTipOn } from '#ui/tips/itemTips';

/** A part of what chaos costs: "item#count". */
export class ShenWeiCostRender extends skinned(ItemRendererBase<string>, 'ShenWeiCostRenderSkin') {
    protected override toInitUIInfo(): void {
        // Passed as a function, so the id can come from the entry the cell holds at that moment; 0
        // stands for no price.
        moneyTipOn(this.img_icon, () => this.price?.id ?? 0);
    }

    protected override toInitDataBase(): void {
        const { price } = this;
        if (!price) return;
        this.img_icon.source = CommonUtils.getMoneyIcon(price.id);
        this.txt_count.text = String(price.count);
        this.txt_count.color = gd.bag.getCount(price.id, true) >= price.count ? Html.New101 : Html.New106;
    }

    private get price() {
        return readCost(this.data ?? '')[0];
    }
}
