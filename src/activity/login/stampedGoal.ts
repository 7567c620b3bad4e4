import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { beanOf } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

/** Whether the server's time stamp of an activity, in seconds, lies on this day. */
const isStampedToday = (activityId: number): boolean => {
    const stamp = gd.activity.actTimeDic[activityId];
    return stamp !== undefined && DateUtil.daysDiff(stamp * 1000, DateUtil.serverNow()) === 0;
};

/**
 * Which goal of a daily gift is shown: the first that can be claimed; else the one that was claimed last, as long as its
 * day lasts, and the following one afterwards. `needsStamp`: before the server has told that day, the first one.
 */
export function stampedGoal(activityId: number, needsStamp = true): Row<'activitygoals'> | undefined {
    const goals = goalsOf(activityId);
    const ready = goals.find(goal => beanOf(goal)?.rewardState === 1);
    if (ready || (needsStamp && gd.activity.actTimeDic[activityId] === undefined)) return ready ?? goals[0];
    const claimed = goals.map(goal => beanOf(goal)?.rewardState).lastIndexOf(2);
    return goals[Math.max(0, Math.min(claimed + Number(!isStampedToday(activityId)), goals.length - 1))];
}
