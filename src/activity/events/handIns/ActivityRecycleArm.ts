import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { ActivityRecycleArmRender } from './ActivityRecycleArmRender';
import { HandInPage } from './HandInPage';

/** Pieces and sets that are taken for a reward. */
export class ActivityRecycleArm extends HandInPage {
    protected override readonly cell = ActivityRecycleArmRender;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.angler); // tells when hand-ins were counted
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.redDotsChanged) this.redraw(this.showRows);
    }

    protected override showRows(): void {
        this.list(gd.activity.RecycleArr);
    }
}
