import { Html } from '#core/Html';
import { skinned } from '#kit/skins/skinned';
import { GoalCell, type GoalEntry, LEADS_ELSEWHERE, type Offer } from '../goals/GoalCell';
import { beanOf, type GoalStatus } from '../goals/goalStatus';

const BAR = 136;
const YUAN = 100;

/** How much was recharged towards a goal, and its reward. */
export class RechargeRewardRender1 extends skinned(GoalCell, 'RechargeRewardRender1Skin') {
    protected override readonly claims = '领 取';

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        if (!this.data) return;
        const { config } = this.data;
        const [now, goal] = [(beanOf(config)?.now ?? 0) / YUAN, config.goal / YUAN];
        this.txt_limit.runs = Html.toEle(config.goalShow);
        this.txt_num.text = `${now}/${goal}`;
        this.img_bar0.width = BAR * Math.min(1, goal > 0 ? now / goal : 0);
    }

    protected override offer({ msg }: GoalEntry): Offer {
        return msg.activityType === LEADS_ELSEWHERE ? 'go' : 'recharge';
    }

    protected override showInstead(status: GoalStatus): boolean {
        this.img_ylq.visible = status === 'taken';
        return this.img_ylq.visible;
    }
}
