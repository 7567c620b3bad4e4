import { skinned } from '#kit/skins/skinned';
import { PurchaseCard } from './PurchaseCell';
import { PurchaseStripPage } from './PurchaseStripPage';

class ActivityDirectPurchaseRender extends skinned(PurchaseCard, 'ActivityDirectPurchaseRenderSkin') {}

/** Packs for money. */
export class ActivityDirectPurchase extends skinned(PurchaseStripPage, 'ActivityDirectPurchaseSkin') {
    protected override readonly cell = ActivityDirectPurchaseRender;
}
