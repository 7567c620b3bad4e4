import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { leaveActivities } from '../../framework/leaveActivities';
import { followLink } from '../../goals/followLink';

/** Leads to the hall of fame. */
export class ActivityMingRenTangLink extends skinned(ActivityPage, 'ActivityMingRenTangLinkSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.showTimeLeft(this.txt_time);
    }

    private go(): void {
        leaveActivities();
        followLink(this.actMsg.link);
    }
}
