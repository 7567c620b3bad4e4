import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { needs } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { bonusRows } from './Bonus';
import { InviteRender } from './InviteRender';

/** Goals that count friends; opened with the kind of its gifts. */
export class InvitePage extends needs<{ list_item: List; scr: Scroller }>()(UIBase) {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = InviteRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.operData);
        this.fill();
    }

    override update(id: number): void {
        if (id === Notif.platformGiftChanged || id === Notif.shareRecordsChanged) this.redraw(this.fill);
    }

    private fill(): void {
        this.scr.stop();
        this.scr.scrollY = 0;
        this.list_item.items = [...bonusRows(Number(this.opd.data))];
    }
}
