import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import type { ActivityGoalBean } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { ActivityModel } from '#net/messages/groups/ActivityModel';

type Goal = Row<'activitygoals'>;
type Activity = Row<'activitys'>;

/**
 * How far a goal is. `gone`: others have taken all its places; `ended` and `early`: it is reached, but the activity does
 * not run.
 */
export type GoalStatus = 'open' | 'ready' | 'taken' | 'gone' | 'ended' | 'early';

/** What the button of a goal says. */
export const GOAL_TEXTS: Readonly<Record<GoalStatus, string>> = {
    open: '未达成',
    ready: '领取奖励',
    taken: '已领取',
    gone: '已领完',
    ended: '已结束',
    early: '未开启',
};

/** News of the activity model that change goals. */
export const GOAL_NEWS: readonly number[] = [Notif.activityStatesChanged, Notif.goalChanged, Notif.goalProgressChanged];

export const beanOf = ({ id, goal, type }: Goal): ActivityGoalBean | null =>
    gd.activity.getActivityBean(id, goal, type);

/** `activity`: whose end takes the reward away; `null`: as long as it is listed, it can be claimed. */
export function goalStatus(goal: Goal, activity: Activity | null): GoalStatus {
    const bean = beanOf(goal);
    if (bean?.rewardState === 2) return 'taken';
    if (bean && goal.count > 0 && bean.leftCount <= 0) return 'gone';
    if (bean?.rewardState !== 1) return 'open';
    const time = activity && ActivityTimeUtil.checkActivityLastTime(activity);
    if (time && time.endtime > 0 && time.timedis <= 0) return 'ended';
    return time && !time.open ? 'early' : 'ready';
}

/** Asks for a goal's reward. */
export const claimGoal = ({ id, type, goal }: Goal): void => ActivityModel.ins().send1(id, type, goal, 1);

const RANKS: Readonly<Record<number, number>> = { 1: 1, 2: 3 };
const rankOf = (goal: Goal): number => RANKS[beanOf(goal)?.rewardState ?? 0] ?? 2;

/** Claimable goals first, claimed ones last. */
export const goalOrder = (a: Goal, b: Goal): number => rankOf(a) - rankOf(b) || a.type - b.type || a.goal - b.goal;
