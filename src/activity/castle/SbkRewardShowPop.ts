/*
 * Shows the things listed in an activity's `param` together with the description of that activity,
 * both read again at each `refr`.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { Html } from '#core/Html';
import { type Row, row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { things } from './spoils';

/** What the first guild to take the castle gets. `opd.data`: the castle's activity. */
export class SbkRewardShowPop extends skinned(PopUpBase, 'SbkRewardShowPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        // The caller may open the window without data; a row made from the table's name alone then
        // takes its place, so the reads below still find an object.
        const activity = (this.opd.data as Row<'activitys'> | undefined) ?? row('activitys');
        this.list_item.items = things(String(activity.param));
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(activity));
    }
}
