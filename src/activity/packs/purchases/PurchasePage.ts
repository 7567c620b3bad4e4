import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Label } from '#kit/Label';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { packsOf } from './purchases';

interface Parts {
    txt_time: Label;
    list_item: List;
}

/** An activity that sells packs for money. */
export abstract class PurchasePage extends needs<Parts>()(ActivityPage) {
    protected abstract readonly cell: RendererClass;
    /** Stands before the time that is left. */
    protected readonly timeText: string = '活动倒计时：';

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = this.cell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.updateInfo();
        this.showTimeLeft(this.txt_time, { prefix: this.timeText });
    }

    override update(id: number): void {
        if (id === Notif.purchasesChanged) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_item.items = packsOf(this.actMsg.id);
    }
}
