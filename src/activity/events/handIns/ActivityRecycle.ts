import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ActivityRecycleRender } from './ActivityRecycleRender';
import { HandInPage } from './HandInPage';

/** Rewards for the first to find a piece. */
export class ActivityRecycle extends HandInPage {
    protected override readonly cell = ActivityRecycleRender;

    override update(id: number): void {
        if (id === Notif.firstGetChanged || id === Notif.singleLimitChanged) this.redraw(this.showRows);
    }

    protected override showRows(): void {
        this.list(gd.activity.singleLimitArr);
    }
}
