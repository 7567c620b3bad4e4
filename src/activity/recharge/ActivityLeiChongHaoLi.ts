import { skinned } from '#kit/skins/skinned';
import { RechargeGoals } from './RechargeGoals';

/** Rewards for recharges while the activity runs. */
export class ActivityLeiChongHaoLi extends skinned(RechargeGoals, 'ActivityLeiChongHaoLiSkin') {
    override refr(): void {
        super.refr();
        this.showTimeLeft(this.label_time, { prefix: '活动剩余时间：' });
    }
}
