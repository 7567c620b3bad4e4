import type { ItemGridData } from '#core/grids/ItemGridData';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PurchaseCard, showCorner } from './PurchaseCell';
import { PurchaseStripPage } from './PurchaseStripPage';

/** An activity with pictures of its own, and one that keeps those of the skin. */
const [OWN, PLAIN] = [200133, 46001];

class ActivityDirectPurchase2Render extends skinned(PurchaseCard, 'ActivityDirectPurchase2RenderSkin') {
    protected override readonly limitText = '次数:';
    protected override readonly priceText = '￥{0}';

    protected override showPack(pack: Row<'purchase'>, items: readonly ItemGridData[]): void {
        super.showPack(pack, items);
        showCorner(this.img_tips, pack);
    }
}

/** Packs for money, with marks in their corners. */
export class ActivityDirectPurchase2 extends skinned(PurchaseStripPage, 'ActivityDirectPurchase2Skin') {
    protected override readonly cell = ActivityDirectPurchase2Render;

    protected override dress(): void {
        if (this.actMsg.id === OWN) {
            this.img_bg.source = 'resource/assets/jpg/totalbg/bg_so_1.jpg';
            this.img_title.source = 'title_zhigou_1';
            this.head_face.named = false;
        } else if (this.actMsg.id !== PLAIN) super.dress();
    }
}
