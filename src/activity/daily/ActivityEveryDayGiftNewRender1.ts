import { GridFactory } from '#core/GridFactory';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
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
        const [reward] = readCost(data.showReward);
        const state = beanOf(data)?.rewardState;
        this.slot.data = reward ? GridFactory.createItemGridVo(reward.id, null, reward.count) : null;
        this.txt_goal.text = Lang.get('{0}天', data.goal);
        this.img_glow.visible = state === 1;
        this.img_ysq.visible = state === 2;
    }
}
