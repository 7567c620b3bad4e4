/*
 * Shows a single login reward and lets the player claim it. A refresh and goal news end in the
 * same step, which asks loginGoal again, keeps the answer for the tap handler and derives button,
 * stamp and items from its reward state.
 */
import { GridFactory } from '#core/GridFactory';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';
import { beanOf, claimGoal, GOAL_NEWS } from '../goals/goalStatus';
import { loginGoal } from './loginGoal';

/** A reward for each day on which the player comes. */
export class ActivityLoginRewardDay extends skinned(ActivityPage, 'ActivityLoginRewardDaySkin') {
    private goal: Row<'activitygoals'> | undefined;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.goal && claimGoal(this.goal), this.btn_get);
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time);
        this.showGoal();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.showGoal);
    }

    private showGoal(): void {
        this.goal = loginGoal(this.actMsg.id);
        // Without a goal or a bean the state counts as 0: the button stays in sight but disabled.
        const state = (this.goal && beanOf(this.goal)?.rewardState) ?? 0;
        const isReady = state === 1;
        // State 0 gives a disabled button, 1 an enabled one with a hint, and 2 swaps the button
        // for img_over.
        this.btn_get.visible = state < 2;
        this.btn_get.enabled = isReady;
        this.btn_get.label = Lang.get(isReady ? '立即领取' : '暂未达成');
        this.updateHint(this.btn_get, isReady);
        this.img_over.visible = state >= 2;
        this.txt_day.runs = Html.toEle(this.goal?.goalShow);
        this.list_reward.items = readCost(this.goal?.showReward ?? '').map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
    }
}
