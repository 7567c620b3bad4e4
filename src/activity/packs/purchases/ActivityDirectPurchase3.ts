import type { ItemGridData } from '#core/grids/ItemGridData';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { PurchaseCell, showCorner } from './PurchaseCell';
import { PurchaseStripPage } from './PurchaseStripPage';

/** A thing of a pack, on a plate of its own. */
class ActivityDirectPurchase3Item extends BagEquipRender {
    protected override readonly shape = { frame: 'dbcz_bg_props_1', frameSize: [99, 87] } as const;
}

class ActivityDirectPurchase3Render extends skinned(PurchaseCell, 'ActivityDirectPurchase3RenderSkin') {
    protected override readonly limitText = '每日限购:';
    protected override readonly priceText = '￥{0}';

    protected override toInitUIInfo(): void {
        super.toInitUIInfo();
        this.list_item.itemRenderer = ActivityDirectPurchase3Item;
    }

    protected override showPack(pack: Row<'purchase'>, items: readonly ItemGridData[]): void {
        this.list_item.items = [...items];
        showCorner(this.img_tips, pack);
    }
}

/** Packs for money that can be bought anew each day. */
export class ActivityDirectPurchase3 extends skinned(PurchaseStripPage, 'ActivityDirectPurchase3Skin') {
    protected override readonly cell = ActivityDirectPurchase3Render;

    protected override dress(): void {}
}
