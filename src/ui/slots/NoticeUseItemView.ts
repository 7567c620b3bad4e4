import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif, type NotifArgs } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ItemPrompt } from './ItemPrompt';

/** Offers to use something that was just gained. */
export class NoticeUseItemView extends skinned(ItemPrompt, 'NoticeUseItemViewSkin') {
    /** How many it offers to use. */
    curCount = 0;

    static showNotice(entry: BagItem, count: number): NoticeUseItemView {
        const view = Object.assign(new NoticeUseItemView(), { entry, curCount: count || 0 });
        view.showSelf();
        return view;
    }

    override refr(): void {
        super.refr();
        this.showItem();
    }

    override update(...[id, data]: NotifArgs): void {
        const itemId = this.entry?.itemId ?? 0;
        if (id === Notif.quickUseCountAdded && data.id === itemId) this.curCount += data.addc;
        else if (id === Notif.bagChanged)
            this.curCount = Math.min(this.curCount, gd.bag.getCount(itemId)); // some were used
        else return;
        this.redraw(this.showItem);
    }

    /** Left of the prompt that offers to wear something. */
    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        this.x -= this.width + 8;
    }

    override preDis(): void {
        const { bag } = gd;
        delete bag.ViewShowId[this.entry?.itemId ?? 0];
        bag.useItemTipsViews = bag.useItemTipsViews.filter(view => view !== this);
        super.preDis();
    }

    protected override act(): void {
        if (this.entry) gd.bag.useOffered(this.curCount, this.entry.itemId);
    }

    private showItem(): void {
        const row = cm.item[this.entry?.itemId ?? 0];
        if (!this.entry || !row) return;
        this.item.data = Object.assign(gd.forge.cloneEquip(this.entry), { from: 0, count: this.curCount });
        this.showName(row, true);
    }
}
