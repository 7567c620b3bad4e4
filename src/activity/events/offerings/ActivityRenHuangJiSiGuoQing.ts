import { ActivityRenHuangJiSi } from './ActivityRenHuangJiSi';
import { ActivityRenHuangJiSiGuoQingRender } from './ActivityRenHuangJiSiRender';

const A_MINUTE = 60_000;

/** The sacrifice on holidays. */
export class ActivityRenHuangJiSiGuoQing extends ActivityRenHuangJiSi {
    protected override readonly cell = ActivityRenHuangJiSiGuoQingRender;

    override refr(): void {
        super.refr();
        this.every(A_MINUTE, () => this.redraw(this.updateInfo)); // the hand-ins may end while the page is open
    }
}
