import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { showMilestone } from '../draws/showMilestone';

interface LuckyMilestone {
    countcfg: Row<'countTreasure'>;
    isReached: boolean;
    isTaken: boolean;
}

/** What so many hunts bring; a tap claims it. */
export class ActivityLuckyCjRender extends skinned(ItemRendererBase<LuckyMilestone>, 'ActivityLuckyChoujiangCell') {
    protected override toInitUIInfo(): void {
        this.img_mask.onTap(() => {
            const { countcfg } = this.data ?? {};
            if (countcfg) ActivityModel.ins().send209(countcfg.activityId, countcfg.id);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { countcfg, isReached, isTaken } = this.data;
        this.img_red.visible = false;
        this.img_mask.visible = isReached && !isTaken;
        showMilestone(this.reward_item, this.img_ylq, { reward: countcfg.reward, isReached, isTaken });
        this.text_count.text = countcfg.count;
    }
}
