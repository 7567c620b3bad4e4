import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ActivityRecycleRender } from './ActivityRecycleRender';
import { HandInPage } from './HandInPage';

const NEWS: readonly number[] = [Notif.firstGetChanged, Notif.singleLimitChanged, Notif.redDotsChanged];

/** Rewards for the first to find a piece. */
export class ActivityRecycle extends HandInPage {
    protected override readonly cell = ActivityRecycleRender;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.angler); // tells when all of them came anew
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showRows);
    }

    protected override showRows(): void {
        this.list(gd.activity.singleLimitArr);
    }
}
