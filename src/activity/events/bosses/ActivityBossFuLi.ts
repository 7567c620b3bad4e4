/*
 * Shows the goals of a boss activity with their progress, and offers the way to the bosses where
 * the kind of activity allows it. The page picks the goals whose conditions hold, sorts them and
 * pairs each with the activity's row; a cell then looks up its own progress. News about goals
 * rebuilds the whole list, so cells keep no progress of their own between updates.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityPage } from '../../ActivityPage';
import { leaveActivities } from '../../framework/leaveActivities';
import { GoalCell, type GoalEntry, type Offer } from '../../goals/GoalCell';
import { beanOf, GOAL_NEWS, type GoalStatus, goalOrder } from '../../goals/goalStatus';
import { goalsOf } from '../../model/ActivityGoals';

/** Kind of activity whose goals lead to the bosses. */
const LEADING = 19828;

/** So many bosses, and what they bring. */
export class ActivityBossKuangHuanRender extends skinned(GoalCell, 'ActivityBossFuLiRenderSkin') {
    protected override toInitDataBase(): void {
        super.toInitDataBase();
        if (!this.data) return;
        const { config } = this.data;
        const bean = beanOf(config);
        this.txt_goal.runs = Html.toEle(config.goalShow);
        // `||` passes over 0 as well as missing values: with no count in the goals table and a
        // total of 10 the bar ends at 10, and without a bean it ends at the goal's own number.
        this.bar_goal.maximum = cm.goals[config.goal]?.count || bean?.total || config.goal;
        this.bar_goal.value = bean?.now ?? 0;
    }

    protected override offer({ msg }: GoalEntry): Offer {
        return msg.activityType === LEADING ? 'go' : null;
    }

    /** Closes the window once the player is on the way. */
    protected override lead(activity: Row<'activitys'>): void {
        super.lead(activity);
        leaveActivities();
    }

    protected override showInstead(status: GoalStatus, isOffered: boolean): boolean {
        // The note about an open goal gives way to a button if one is offered. The result says
        // whether either sign is shown.
        this.txt_open.visible = status === 'open' && !isOffered;
        this.img_ylq.visible = status === 'taken';
        return this.txt_open.visible || this.img_ylq.visible;
    }
}

/** Rewards for whoever fells many bosses. */
export class ActivityBossFuLi extends skinned(ActivityPage, 'ActivityBossFuLiSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActivityBossKuangHuanRender;
    }

    override refr(): void {
        super.refr();
        this.txt_desc.runs = Html.toEle(ActivityTimeUtil.getActivtyDesc(this.actMsg));
        this.showTimeLeft(this.txt_time, { prefix: '剩余时间：', prefixStyle: null, ended: '活动已结束' });
        this.updateInfo();
    }

    override update(id: number): void {
        if (GOAL_NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const { actMsg: msg } = this;
        // Conditions are checked again at each rebuild, so a goal can join or leave the list while
        // the page is open.
        const goals = goalsOf(msg.id).filter(({ conditions }) => checkCondition(conditions));
        this.list_item.items = [...goals].sort(goalOrder).map(config => ({ config, msg }));
    }
}
