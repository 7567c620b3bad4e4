/*
 * Lists those goals of an activity whose conditions the player meets, with the progress made and a
 * button that follows the activity's link. The page only sorts and hands out the goals;
 * `LevelAlthleticsRender` draws each one. News about goals or recharges leads back to `showGoals`,
 * which builds the list from the current state.
 */
import { checkCondition } from '#core/conditions/checkCondition';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../ActivityPage';
import { leaveActivities } from '../framework/leaveActivities';
import { followLink } from '../goals/followLink';
import { beanOf, GOAL_NEWS, goalOrder } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';
import { LevelAlthleticsRender } from './LevelAlthleticsRender';

/** Its group is told anew after each claim. */
const TOLD_ANEW = 19828;
const RECHARGES = 170;

/** A list of goals, such as levels to reach: who gets there claims what it is worth. */
export class ActivityLevelAlthletics extends skinned(ActivityPage, 'ActivityLevelAlthleticsSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LevelAlthleticsRender;
        this.addAutoEventListener(this.go, this.btn_go);
        this.addAutoEventListener(this.showHelp, this.btn_help);
    }

    override refr(): void {
        super.refr();
        const { activityType, link, description } = this.actMsg;
        // Only this type of activity listens to the recharge data, whose notification `update`
        // answers below.
        if (activityType === RECHARGES) this.bindSubject(gd.recharge);
        this.btn_go.visible = Boolean(link);
        this.btn_help.visible = Boolean(description);
        this.showTimeLeft(this.txt_time);
        this.showGoals();
    }

    /**
     * Taken as one tuple, so that testing `id` also tells the type of `data`.
     */
    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.goalChanged) {
            for (const cell of this.list_item.cells)
                if (cell instanceof LevelAlthleticsRender)
                    cell.setEff(data.activityId === this.actMsg.id && cell.data?.config.goal === data.goal);
            if (this.actMsg.activityType === TOLD_ANEW) ActivityModel.ins().send3(this.actMsg.group);
        }
        if (GOAL_NEWS.includes(id) || id === Notif.dailyRechargeChanged) this.redraw(this.showGoals);
    }

    private showGoals(): void {
        const { actMsg: msg } = this;
        // `filter` makes a new array, which the sort below may reorder without touching the list
        // of `goalsOf`.
        const goals = goalsOf(msg.id).filter(goal => checkCondition(goal.conditions));
        this.list_item.items = goals.sort(goalOrder).map(config => ({ config, msg }));
        // The goals may carry different counts, and the highest is shown. The leading 0 matters
        // for an empty list, where `Math.max` would give -Infinity.
        const now = Math.max(0, ...goals.map(goal => beanOf(goal)?.now ?? 0));
        this.txt_now.text = Lang.get('当前进度：{0}', now);
    }

    private go(): void {
        leaveActivities();
        followLink(this.actMsg.link);
    }
}
