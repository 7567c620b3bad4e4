import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { readNumbers } from '#core/text/lists';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { ActivityPage } from '../../ActivityPage';
import { giftPacksOf } from './giftPacks';

interface Parts {
    txt_time: Label;
    list_item: List;
}

const NEWS: readonly number[] = [Notif.bagChanged, Notif.storeListArrived, Notif.storePurchased];

/** Packs for money of the game: rows of a store that the activity's `param` names. */
export abstract class StorePackPage extends needs<Parts>()(ActivityPage) {
    protected abstract readonly cell: RendererClass;
    /** Stands before the time that is left. */
    protected readonly timeText: string = '';

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = this.cell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag);
        this.markSeen();
        const [first = 0] = readNumbers(String(this.actMsg.param));
        StoreModel.ins().send2(cm.store[first]?.sellId ?? 0); // answered by `storeListArrived`
        this.showTimeLeft(this.txt_time, { prefix: this.timeText, ended: '活动已结束' });
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_item.items = giftPacksOf(this.actMsg);
    }
}
