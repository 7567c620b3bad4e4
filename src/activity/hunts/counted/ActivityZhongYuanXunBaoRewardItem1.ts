/*
 * Draws one entry of the reward list and sends the claim when it is tapped. `CountHuntPage` works
 * out the flags; this renderer changes nothing itself and shows a claim as taken once new data
 * arrives.
 */
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { showMilestone } from '../../draws/showMilestone';
import type { CountReward } from './CountHuntPage';

/** A reward for so many hunts; a tap claims it once it is reached. */
export class ActivityZhongYuanXunBaoRewardItem1 extends skinned(
    ItemRendererBase<CountReward>,
    'ActivityZhongYuanXunBaoRewardItemSkin',
) {
    protected override toInitUIInfo(): void {
        this.img_mask.onTap(() => {
            // Read at the tap and not at setup, since a renderer can be given other data later.
            const { reward } = this.data ?? {};
            if (reward) ActivityModel.ins().send209(reward.activityId, reward.id);
        });
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { reward, isReached, isTaken } = data;
        showMilestone(this.reward_item, this.img_ylq, { reward: reward.reward, isReached, isTaken });
        this.text_count.text = `${reward.count}次`;
        // The mask is what takes the tap, so hiding it keeps rewards that are unreached or already
        // taken from being claimed.
        this.img_mask.visible = isReached && !isTaken;
        this.refRed(isReached && !isTaken);
    }

    /** Whether it can be claimed. */
    protected refRed(show = false): void {
        this.updateHint(this.reward_item, show);
    }
}
