import type { Row } from '#core/tables/Row';
import { beanOf } from '../goals/goalStatus';
import { goalsOf } from '../model/ActivityGoals';

type Goal = Row<'activitygoals'>;

/** Which reward of a login activity is shown: the first that can be claimed, else that of the day on which the player is. */
export function loginGoal(activityId: number): Goal | undefined {
    const goals = goalsOf(activityId);
    const days = Math.max(0, ...goals.map(goal => beanOf(goal)?.now ?? 0));
    return goals.find(goal => beanOf(goal)?.rewardState === 1) ?? goals[days - 1] ?? goals[0];
}
