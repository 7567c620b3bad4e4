import { ResKind, ResUrl } from '#core/ResUrl';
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
        this.showPictures(String(this.actMsg.picture || ''));
    }

    updateArrow(): void {
        const { scrollX, endX } = this.scr;
        this.arrow_left.visible = scrollX > 0;
        this.arrow_right.visible = scrollX < endX;
    }

    /** "title_…&bg_…": pictures in place of those of the skin. */
    protected showPictures(names: string): void {
        for (const name of names.split('&')) {
            const place = /^(title|banner)_/.test(name) ? this.img_title : name.startsWith('bg_') ? this.img_bg : null;
            if (place) place.source = ResUrl.url(name, ResKind.activity);
        }
    }
}
