/*
 * Ties the hidden store's page and cell to their skins and to the mystery store's number, and
 * draws a discount as a picture picked by its tenths.
 */
import { StoreConst } from '#core/contracts/StoreContract';
import type { Control } from '#kit/Control';
import type { Image } from '#kit/Image';
import { needs, skinned } from '#kit/skins/skinned';
import { HiddenStoreCell } from './HiddenStoreCell';
import { HiddenStorePage } from './HiddenStorePage';

/** Its discount is a picture. */
export abstract class DiscountedWare extends needs<{ img_di: Control; img_disc: Image }>()(HiddenStoreCell) {
    protected override showTenths(tenths: number): void {
        // 0 means that there is no usual price and 10 that nothing is taken off: 9 shows
        // `word_secret_discount_9`, while 10 hides `img_di` and clears the picture.
        const isCheaper = tenths > 0 && tenths < 10;
        this.img_di.visible = isCheaper;
        this.img_disc.source = isCheaper ? `word_secret_discount_${tenths}` : '';
    }
}

class ActivityShenMiStoreRender extends skinned(DiscountedWare, 'ActivityShenMiStoreRenderSkin') {}

/** The hidden store. */
export class ActivityShenMiStore extends skinned(HiddenStorePage, 'ActivityShenMiStoreSkin') {
    protected override readonly usualStore = StoreConst.Store_Mystery;
    protected override readonly cell = ActivityShenMiStoreRender;
}
