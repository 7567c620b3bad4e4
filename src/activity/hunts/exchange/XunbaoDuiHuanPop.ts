/*
 * Lists the exchange offers of one activity type in a pop-up and shows grp_none when there are
 * none. refr binds the bag and fills the list; a bag change hands the same step to redraw, because
 * the rows colour their prices by what the bag holds.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { XunBaoExchangeRender } from './XunBaoExchangeRender';

/** Exchanges what hunts bring; it is opened with the type of the activity. */
export class XunbaoDuiHuanPop extends skinned(PopUpBase, 'XunbaoDuiHuanPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_duihuan.itemRenderer = XunBaoExchangeRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showOffers();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged) this.redraw(this.showOffers);
    }

    private showOffers(): void {
        const offers = Object.values(cm.treasuryBonus[Number(this.opd.data)] ?? {});
        this.list_duihuan.items = offers;
        this.grp_none.visible = offers.length === 0;
    }
}
