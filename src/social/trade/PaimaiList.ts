import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { UIBase } from '#ui/UIBase';
import { leads, PaimaiWorldRender } from './PaimaiWorldRender';

/** How often it looks whether everything on the list has ended, in ms. */
const LOOKS = 3000;

/** Base of pages that list what is on auction, page after page as the player scrolls. */
export abstract class PaimaiList extends UIBase {
    protected category = 0;
    protected rank = 0;
    private pages = 0;

    private scroller: Scroller | null = null;

    /** Its parts: the list, and what it scrolls in. */
    protected listIn(list: List, scroller: Scroller): void {
        list.itemRenderer = PaimaiWorldRender;
        this.scroller = scroller;
        this.hold(
            scroller.onDragEnd(() => {
                if (scroller.scrollY >= scroller.endY && gd.paimai.hasMore) this.ask(this.pages + 1);
            }),
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.paimai);
        this.getPmList();
        this.every(LOOKS, () => this.replaceEnded());
    }

    override update(id: number): void {
        if (id === Notif.auctionListsChanged) this.redraw(this.showProducts);
        // somebody may have offered more
        else if (id === Notif.auctionRefundChanged && gd.paimai.products.some(leads)) this.getPmList();
    }

    /** Asks for the list anew, from its beginning. */
    getPmList(): void {
        this.toTop();
        this.ask(0);
    }

    protected toTop(): void {
        this.scroller?.scrollTo({ y: 0 });
    }

    protected abstract showProducts(): void;

    private replaceEnded(): void {
        const { products } = gd.paimai;
        const now = DateUtil.serverNow() / 1000;
        if (products.length && products.every(({ endTime }) => endTime <= now)) this.getPmList();
    }

    private ask(page: number): void {
        this.pages = page;
        BourseModel.ins().send1(gd.paimai.selectTab, this.category, this.rank, page);
    }
}
