/*
 * Shows the list of the player's bids and marks the refund button while there is money to collect.
 * Loading, scrolling and asking again come from PaimaiList; this class fills the list and opens
 * the refund window.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { PaimaiList } from './PaimaiList';

/** What the player has bid on, and the way to the money of bids that others have passed. */
export class PaimaiMyDoingPop extends skinned(PaimaiList, 'PaimaiMyDoingPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.listIn(this.list_product, this.scr_product);
        this.addAutoEventListener(() => uim.show(UIType.PaimaiBackPop), this.btn_refunds);
    }

    override refr(): void {
        super.refr();
        this.showRefunds();
    }

    override update(id: number): void {
        // The base must see each notification too: it redraws the products, and on
        // auctionRefundChanged it may ask for the list anew, while this class updates the hint.
        super.update(id);
        if (id === Notif.auctionRefundChanged) this.redraw(this.showRefunds);
    }

    protected override showProducts(): void {
        this.list_product.items = gd.paimai.products;
        this.grp_none.visible = !gd.paimai.products.length;
    }

    private showRefunds(): void {
        this.updateHint(this.btn_refunds, gd.paimai.costBackData.length > 0);
    }
}
