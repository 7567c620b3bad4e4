import type { Button } from '#kit/Button';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { StorePackPage } from './StorePackPage';

interface Parts {
    scr: Scroller;
    btn_l: Button;
    btn_r: Button;
}

/** From one card to the next, and how long that takes. */
const [CARD, MOVES] = [179, 300];

/** Such packs side by side; arrows move them by one. */
export abstract class GiftPackPage extends needs<Parts>()(StorePackPage) {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.setScrollH(-CARD), this.btn_l);
        this.addAutoEventListener(() => this.setScrollH(CARD), this.btn_r);
        this.hold(this.scr.onScroll(() => this.updateArrow()));
        this.hold(this.scr.onLayout(() => this.updateArrow()));
    }

    updateArrow(): void {
        const { scrollX, endX } = this.scr;
        this.btn_l.visible = scrollX > 0;
        this.btn_r.visible = scrollX < endX;
    }

    private setScrollH(by: number): void {
        const { scrollX, endX } = this.scr;
        this.scr.scrollTo({ x: Math.max(0, Math.min(scrollX + by, endX)) }, MOVES);
    }
}
