import { GridFactory } from '#core/GridFactory';
import { skinned } from '#kit/skins/skinned';
import { isSteady } from '#kit/touch';
import { Long } from '#net/messages/Long';
import { input } from '#platform/input';
import { PopUpBase } from '#ui/PopUpBase';

type Shares = readonly { itemId: number; itemCount: number }[];

/** Rewards, and extra ones with a mark. A tap anywhere closes it. */
export class RecoveryRewardDialog2 extends skinned(PopUpBase, 'RecoveryRewardDialog2Skin') {
    override refr(): void {
        super.refr();
        const rewards = this.opd.data as { reward: Shares; extraReward: Shares } | undefined;
        if (!rewards) return this.closeUI();
        const cells = (list: Shares, angle: boolean) =>
            list.map(({ itemId, itemCount }) =>
                Object.assign(GridFactory.createItemGridVo(itemId, Long.Zero, itemCount), { angle }),
            );
        this.list_reward.items = [...cells(rewards.reward, false), ...cells(rewards.extraReward, true)];
        this.hold(input.on('end', touch => isSteady(touch) && this.closeUI()));
    }
}
