/*
 * Shows the packs of an activity in one list and redraws it whenever purchases, goals, activity
 * states or timed packs change. Opening the page asks the server for the activity's group and
 * draws what is known meanwhile. Subclasses supply the cell, and may override `packs` to list
 * other packs or `updateInfo` to draw more.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Image } from '#kit/Image';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../../ActivityPage';
import { type TimedPack, timedPacksOf } from './timedPacks';

interface Parts {
    list_item: List;
    img_title: Image;
}

const NEWS: readonly number[] = [
    Notif.purchasesChanged,
    Notif.goalChanged,
    Notif.activityStatesChanged,
    Notif.timedPacksChanged,
];

/** Packs for money, and a free one that comes again and again. */
export abstract class TimedPackPage extends needs<Parts>()(ActivityPage) {
    protected abstract readonly cell: RendererClass;

    override myCreated(): void {
        super.myCreated();
        // Read here and not in the constructor, because a subclass's field initialisers run only
        // after that.
        this.list_item.itemRenderer = this.cell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.store, gd.bag, gd.recharge);
        const { group, picture } = this.actMsg;
        ActivityModel.ins().send3(group);
        // Without a picture of its own the activity leaves the title image untouched.
        if (picture) this.img_title.source = ResUrl.url(picture, ResKind.activity);
        this.updateInfo();
    }

    override update(id: number): void {
        // Other notices from the bound subjects, such as those of the bag, do not redraw the list.
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        this.list_item.items = this.packs();
    }

    protected packs(): TimedPack[] {
        return timedPacksOf(this.actMsg);
    }
}
