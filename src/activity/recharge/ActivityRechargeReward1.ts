import { skinned } from '#kit/skins/skinned';
import { RechargeGoals } from './RechargeGoals';

const BACK = 'resource/assets/jpg/activity/bg_hk_1.png';

/** Rewards for recharges, without a word about time or sum. */
export class ActivityRechargeReward1 extends skinned(RechargeGoals, 'ActivityRechargeReward1Skin') {
    override refr(): void {
        super.refr();
        this.bg.source = BACK;
    }

    protected override showList(): void {
        super.showList();
        this.gp_pay.visible = false;
    }
}
