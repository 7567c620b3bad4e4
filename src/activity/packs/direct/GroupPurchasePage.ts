import { Notif } from '#core/Notif';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { PurchasePage } from '../purchases/PurchasePage';
import { listedPacks } from '../purchases/purchases';

const NEWS: readonly number[] = [Notif.activityStatesChanged, Notif.goalChanged];

/** Packs for money that keep their places; the page asks how its group stands. */
export abstract class GroupPurchasePage extends PurchasePage {
    override refr(): void {
        super.refr();
        ActivityModel.ins().send3(this.actMsg.group);
    }

    override update(id: number): void {
        super.update(id);
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    override updateInfo(): void {
        this.list_item.items = listedPacks(this.actMsg.id);
    }
}
