/*
 * Shows one goal with its reward and a single button that claims it. The goal is the first that
 * `goalsOf` returns; it is looked up again at each drawing and at each tap, so the page keeps no
 * copy that could grow old.
 */
import { BoxUtil } from '#core/BoxUtil';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../ActivityPage';
import { claimGoal, GOAL_NEWS, GOAL_TEXTS, goalStatus } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

/** An activity with a single goal. */
export class ActivityLevelAlthletics2 extends skinned(ActivityPage, 'ActivityLevelAlthleticsSkin2') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.showHelp, this.btn_help);
        this.addAutoEventListener(() => {
            const [goal] = goalsOf(this.actMsg.id);
            if (goal) claimGoal(goal);
        }, this.btn_get);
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
        const [goal] = goalsOf(this.actMsg.id);
        // Without a goal the page acts as if it were not reached: empty text, no rewards and a
        // disabled button.
        const status = goal ? goalStatus(goal, this.actMsg) : 'open';
        this.txt_goal.runs = Html.toEle(goal?.goalShow);
        this.item_list.items = BoxUtil.getItemOrBox(goal?.showReward ?? '');
        this.btn_get.visible = status !== 'taken';
        this.img_ylq.visible = status === 'taken';
        this.btn_get.enabled = status === 'ready';
        // The open state has its own wording here; the other states share the common texts.
        this.btn_get.label = Lang.get(status === 'open' ? '暂未达成' : GOAL_TEXTS[status]);
        this.updateHint(this.btn_get, status === 'ready');
    }
}
