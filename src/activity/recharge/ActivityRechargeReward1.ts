import { skinned } from '#kit/skins/skinned';
import { RechargeGoals } from './RechargeGoals';

/** Rewards for recharges, without a word about time or sum. */
export class ActivityRechargeReward1 extends skinned(RechargeGoals, 'ActivityRechargeReward1Skin') {
    override refr(): void {
        super.refr();
        this.head_face.named = true;
    }

    protected override showList(): void {
        super.showList();
        this.gp_pay.visible = false;
    }
}
