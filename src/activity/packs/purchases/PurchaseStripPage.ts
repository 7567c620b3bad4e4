import type { Image } from '#kit/Image';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { PurchasePage } from './PurchasePage';

interface Parts {
    scr: Scroller;
    /** Say that there is more at a side. */
    arrow_left: Image;
    arrow_right: Image;
    img_title: Image;
    img_bg: Image;
}

/** Packs side by side. */
export abstract class PurchaseStripPage extends needs<Parts>()(PurchasePage) {
    override myCreated(): void {
        super.myCreated();
        this.hold(this.scr.onScroll(() => this.updateArrow()));
        this.hold(this.scr.onLayout(() => this.updateArrow()));
    }

    override refr(): void {
        super.refr();
        this.markSeen();
        this.dress();
    }

    updateArrow(): void {
        const { scrollX, endX } = this.scr;
        this.arrow_left.visible = scrollX > 0;
        this.arrow_right.visible = scrollX < endX;
    }

    /** Shows the activity's own pictures. */
    protected dress(): void {
        const { img_title: title, img_bg: bg } = this;
        this.showPictures({ title, banner: title, bg });
    }
}
