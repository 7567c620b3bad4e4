/*
 * Pages through the list that is asked for as CQB and shows how many ingots the player holds.
 * Opening it or tapping an arrow sends a request through turn; the reply lands in gd.paimai, whose
 * auctionListsChanged brings showProducts back. The page number lives here, the products in the
 * shared gd.paimai.
 */
import { CommonUtils } from '#core/CommonUtils';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { PopUpBase } from '#ui/PopUpBase';
import { PaimaiRadio } from './PaimaiData';
import { PaimaiWorldRender } from './PaimaiWorldRender';

const PAGES = 30;
const INGOTS = 20;

/** Everything that is sold for ingots, page by page. */
export class BlackMarketPanel extends skinned(PopUpBase, 'BlackMarketPanelSkin') {
    private page = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_product.itemRenderer = PaimaiWorldRender;
        this.img_cost.source = CommonUtils.getMoneyIcon(INGOTS);
        this.addAutoEventListener(() => this.turn(-1), this.btn_last);
        this.addAutoEventListener(() => this.turn(1), this.btn_next);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.paimai, gd.bag);
        this.page = 0;
        this.turn(0);
        this.showMoney();
    }

    override update(id: number): void {
        if (id === Notif.auctionListsChanged) this.redraw(this.showProducts);
        if (id === Notif.currenciesChanged) this.redraw(this.showMoney);
    }

    private turn(by: number): void {
        // hasMore holds when the last reply brought exactly 20 products; a shorter page blocks the
        // way forward.
        if (by > 0 && !gd.paimai.hasMore) return ncm.err(Lang.get('已经是最后一页'));
        this.page = Math.max(0, Math.min(PAGES - 1, this.page + by));
        // takeProducts appends any page above 0 to what is there, so without this reset the second
        // page would show up behind the first.
        gd.paimai.products = [];
        BourseModel.ins().send1(PaimaiRadio.CQB, 0, 0, this.page);
        this.showProducts();
    }

    private showProducts(): void {
        this.txt_page.text = `${this.page + 1}/${PAGES}`;
        this.list_product.items = gd.paimai.products;
        this.txt_none.visible = !gd.paimai.products.length;
    }

    private showMoney(): void {
        this.txt_money.text = gd.bag.getCount(INGOTS);
    }
}
