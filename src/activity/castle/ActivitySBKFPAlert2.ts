import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { writeDeadline } from './ActivitySBKFPAlert';
import { ActivitySBKFPRender1 } from './ActivitySBKFPRender1';
import { crossServerSpoils } from './spoils';

const ABOUT = 2767;

/** What the winners of the castle between servers share out, and what of it was given away. */
export class ActivitySBKFPAlert2 extends skinned(PopUpBase, 'ActivitySBKFPAlertSkin2') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivitySBKFPRender1;
        this.txt_desc.runs = Html.toEle(cm.lang[ABOUT] ?? '');
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.union);
        this.showSpoils();
    }

    override update(id: number): void {
        if (id === Notif.siegeRewardsArrived) this.redraw(this.refr);
    }

    private showSpoils(): void {
        const info = gd.union.sbkFPInfo;
        this.txt_time.text = '';
        this.list_item.items = info ? crossServerSpoils() : [];
        this.grp_none.visible = !info;
        if (info) this.countDown(info.deadTime.toNumber() / 1000, left => writeDeadline(this.txt_time, left));
    }
}
