import { activitiesBy } from '#core/activitiesBy';
import { BoxUtil } from '#core/BoxUtil';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { goalsOf } from '../model/ActivityGoals';

const REBATE = 19858;

class RebateDescRender extends skinned(ItemRendererBase<Row<'activitygoals'>>, 'RebateDescRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        this.txt_goal.runs = Html.toEle(this.data.goalShow);
        this.list_item.items = BoxUtil.getItemOrBox(this.data.showReward);
    }
}

/** Says what comes back for which sum. */
export class RebateDescPop extends skinned(PopUpBase, 'RebateDescPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = RebateDescRender;
    }

    override refr(): void {
        super.refr();
        const [activity] = activitiesBy('showType', REBATE);
        this.list.items = goalsOf(activity?.id ?? 0);
    }
}
