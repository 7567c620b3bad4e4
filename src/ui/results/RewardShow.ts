import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { PopUpBase } from '../PopUpBase';

/** A reward of an activity; of a hunt, only its number. */
type Reward = { activityid: number; goal: number; showReward?: string } | number;

/** Where the reward comes from: the last argument. */
const FROM = { activity: 1, hunt: 2, goal: 4, secondGoal: 5 };

/**
 * A reward that is taken as it is or, with the right button, by those who meet a condition; others are led to recharge.
 * Its arguments: any, 1 if it can be taken, `{ condition }`, and where it comes from.
 */
export class RewardShow extends skinned(PopUpBase, 'RewardShowSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.takeLeft, this.btn_left);
        this.addAutoEventListener(this.takeRight, this.btn_right);
    }

    override refr(): void {
        super.refr();
        const { reward } = this;
        this.list_reward.items = typeof reward === 'object' ? BoxUtil.getItemOrBox(reward.showReward ?? '') : [];
        this.btn_right.label = Lang.get(this.isEntitled ? '额外领取' : '前往充值');
    }

    private get reward(): Reward {
        return this.opd.data as Reward;
    }

    private get isEntitled(): boolean {
        return Logic.checkCondition((this.opd.args[2] as { condition?: string } | undefined)?.condition);
    }

    private takeLeft(): void {
        const { reward } = this;
        const [, canTake, , from] = this.opd.args;
        if (from === FROM.activity) this.claim(1);
        else if (from === FROM.hunt) HuntModel.ins().send9(Number(reward));
        else if (canTake === 1) this.claim(from === FROM.secondGoal ? 2 : 1);
        this.closeUI();
    }

    private takeRight(): void {
        if (this.isEntitled) this.claim(1);
        else Logic.openPay();
        this.closeUI();
    }

    /** `type`: 2 for the second track. */
    private claim(type: number): void {
        const { reward } = this;
        if (typeof reward === 'object') ActivityModel.ins().send1(reward.activityid, type, reward.goal, 1);
    }
}
