import { ActivityRenHuangJiSi } from './ActivityRenHuangJiSi';
import { ActivityRenHuangJiSiGuoQingRender } from './ActivityRenHuangJiSiRender';

/** The sacrifice on holidays. */
export class ActivityRenHuangJiSiGuoQing extends ActivityRenHuangJiSi {
    protected override readonly cell = ActivityRenHuangJiSiGuoQingRender;
}
