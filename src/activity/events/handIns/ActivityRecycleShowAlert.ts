/*
 * Lists the pieces that an activity's hand-ins take, in a pop-up opened from ActivityRecycleArm.
 * refr takes the activity from `opd.data`, and showRows passes its id and RecycleArr to handInsOf,
 * again whenever the bag or the red dots change.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { ActivityRecycleShowItem } from './ActivityRecycleShowItem';
import { handInsOf } from './handInsOf';

/** Everything that a hand-in takes, piece by piece. `opd.data`: its activity. */
export class ActivityRecycleShowAlert extends skinned(PopUpBase, 'ActivityRecycleShowSkin') {
    private activity = row('activitys');

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityRecycleShowItem;
    }

    override refr(): void {
        super.refr();
        // Set before showRows, which reads its id; when no activity is passed, a default row keeps
        // that read valid.
        this.activity = (this.opd.data as typeof this.activity | undefined) ?? row('activitys');
        this.bindSubject(gd.bag, gd.angler);
        this.showRows();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.redDotsChanged) this.redraw(this.showRows);
    }

    private showRows(): void {
        this.list_item.items = handInsOf(this.activity.id, gd.activity.RecycleArr);
    }
}
