import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { Html } from '#core/Html';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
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
        uim.hide(UIType.ActivityPop);
        followLink(this.actMsg.link);
    }
}
