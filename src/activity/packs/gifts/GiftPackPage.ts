import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ActivityPage } from '../../ActivityPage';
import { giftPacksOf } from './giftPacks';

interface Parts {
    txt_time: Label;
    scr: Scroller;
    list_item: List;
    btn_l: Button;
    btn_r: Button;
}

/** From one card to the next, and how long that takes. */
const [CARD, MOVES] = [179, 300];
const NEWS: readonly number[] = [Notif.bagChanged, Notif.storeListArrived, Notif.storePurchased];

/** Packs for money of the game, side by side; arrows move them by one. */
export abstract class GiftPackPage extends needs<Parts>()(ActivityPage) {
    protected abstract readonly cell: RendererClass;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = this.cell;
        this.addAutoEventListener(() => this.setScrollH(-CARD), this.btn_l);
        this.addAutoEventListener(() => this.setScrollH(CARD), this.btn_r);
        this.hold(this.scr.onScroll(() => this.updateArrow()));
        this.hold(this.scr.onLayout(() => this.updateArrow()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        this.markSeen();
        const [first = 0] = readNumbers(String(this.actMsg.param));
        StoreModel.ins().send2(cm.store[first]?.sellId ?? 0); // answered by `storeListArrived`
        this.showTimeLeft(this.txt_time, { prefix: '' });
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_item.items = giftPacksOf(this.actMsg);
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
