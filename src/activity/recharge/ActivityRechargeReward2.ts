/*
 * Shows recharge goals in one of two dresses. The festive activity keeps its own row, rules and
 * time left, while otherwise the row is replaced by the one that the activity model picks.
 */
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { RechargeGoals } from './RechargeGoals';

const BACK = 'resource/assets/jpg/activity/bg_hk_1.png';
const FESTIVE = 17001;
const FESTIVE_RULES = 2804;

/** Rewards for recharges of one activity after the other: the first that still gives something is shown. */
export class ActivityRechargeReward2 extends skinned(RechargeGoals, 'ActivityRechargeReward1Skin') {
    override refr(): void {
        super.refr();
        const isFestive = this.actMsg.showType === FESTIVE;
        if (isFestive) {
            this.rules = FESTIVE_RULES;
            this.showTimeLeft(this.txt_time, { prefix: '活动剩余时间：' });
        } else this.actMsg = gd.activity.getLeichongActNew() ?? row('activitys');
        this.bg.source = BACK;
        this.bg_title.source = isFestive ? 'bg_cumulative_0' : '';
        Object.assign(this.title, isFestive ? { x: 30, y: 7 } : { x: 60, y: 17 });
        this.title.source = isFestive ? 'word_cumulative_1' : 'word_hk_1';
        // The list is drawn last, because actMsg may have been exchanged above and the goals must
        // belong to the new row.
        this.showList();
    }
}
