import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { beanOf, claimGoal } from '../goals/goalStatus';

/** A reward for so many days with recharges. */
export class ActivityEveryDayGiftNewRender1 extends skinned(
    ItemRendererBase<Row<'activitygoals'>>,
    'ActivityEveryDayGiftNewSkin.list_rebate',
) {
    protected override toInitUIInfo(): void {
        this.onTap(() => this.data && claimGoal(this.data));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const state = beanOf(data)?.rewardState;
        this.list.items = BoxUtil.getEach(data.showReward);
        this.txt_goal.text = Lang.get('{0}天', data.goal);
        this.img_glow.visible = state === 1;
        this.img_ysq.visible = state === 2;
    }
}
