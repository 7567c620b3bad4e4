/*
 * Lists the refunds in gd.paimai.costBackData, each with a button to collect it. Tapping the
 * button sends the product's id; the row stays until auctionRefundChanged makes the window draw
 * the list again.
 */
import { CommonUtils } from '#core/CommonUtils';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

type Refund = NonNullable<In<103005>[number]>;

/** Money of a bid that somebody has passed. */
class RefundRow extends skinned(ItemRendererBase<Refund>, 'PaimaiBackRenderSkin') {
    protected override toInitUIInfo(): void {
        // The entry is read at the tap and not when the row is built, so the id belongs to what
        // the row shows at that moment.
        this.btn_get.onTap(() => this.data && BourseModel.ins().send18(this.data.productId));
    }

    protected override toInitDataBase(): void {
        this.img_cost.source = CommonUtils.getMoneyIcon(this.data?.itemId ?? 0);
        this.txt_count.text = this.data?.count ?? 0;
    }
}

/** What came back from auctions that the player has lost. */
export class PaimaiBackPop extends skinned(PopUpBase, 'PaimaiBackPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_back.itemRenderer = RefundRow;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.paimai);
        this.showRefunds();
    }

    override update(id: number): void {
        if (id === Notif.auctionRefundChanged) this.redraw(this.showRefunds);
    }

    private showRefunds(): void {
        // The data may hold null entries. They are dropped before the list is filled, and the note
        // about an empty list goes by what remains.
        const refunds = gd.paimai.costBackData.filter(refund => refund !== null);
        this.list_back.items = refunds;
        this.txt_none.visible = !refunds.length;
    }
}
