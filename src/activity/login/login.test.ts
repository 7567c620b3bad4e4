/*
 * Checks which goal loginGoal and stampedGoal select for given reward states. Both read the goals
 * from the tables and their states from the activity model, so each case fills these first through
 * know.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { ActivityData } from '../model/ActivityData';
import { loginGoal } from './loginGoal';
import { stampedGoal } from './stampedGoal';

const ID = 7;
const DAY = 86_400;

/** Goals in these states, on the last day that the player came. */
function know(states: readonly number[], now = 0): void {
    // Replaces the whole list, so no goals of a longer case before it remain.
    cm.activitygoals[ID] = states.map((_, at) => row('activitygoals', { id: ID, type: 1, goal: at + 1 }));
    const goalBean = states.map((rewardState, at) => ({
        goal: at + 1,
        goalType: 1,
        rewardState,
        rewardState2: 0,
        leftCount: 0,
        now,
        total: 0,
    }));
    gd.activity.updateActivity({ groupId: 1, activities: [{ activityId: ID, goalBean }] });
}

beforeEach(() => {
    gd.activity = new ActivityData();
    cm.activitys[ID] = row('activitys', { id: ID, group: 1 });
});

// A reward that waits comes before the current day, hence 4 on day 2. Days 9 and 0 look up places
// 8 and -1, where there is no goal, and fall back to the first.
it.each([
    { states: [0, 0, 0, 0], days: 3, goal: 3 },
    { states: [2, 2, 0, 1], days: 2, goal: 4 },
    { states: [2, 2, 2], days: 9, goal: 1 },
    { states: [0, 0], days: 0, goal: 1 },
])('shows reward $goal of $states on day $days', ({ states, days, goal }) => {
    know(states, days);
    expect(loginGoal(ID)?.goal).toBe(goal);
});

// With one gift taken, a claim of today keeps that gift in view, and one of yesterday moves on to
// the second. Seven days ago counts as another day, although the weekday is the same. A gift that
// waits wins over the time of the last claim.
it.each([
    { told: 'nothing', ago: undefined, states: [2, 0, 0], goal: 1 },
    { told: 'today', ago: 0, states: [2, 0, 0], goal: 1 },
    { told: 'yesterday', ago: 1, states: [2, 0, 0], goal: 2 },
    { told: 'the same weekday', ago: 7, states: [2, 0, 0], goal: 2 },
    { told: 'the last one', ago: 1, states: [2, 2, 2], goal: 3 },
    { told: 'none yet', ago: 0, states: [0, 0, 0], goal: 1 },
    { told: 'one that waits', ago: 0, states: [2, 0, 1], goal: 3 },
])('shows daily gift $goal when the last claim was $told', ({ ago, states, goal }) => {
    know(states);
    // The clock is in milliseconds and the stamp in seconds. An undefined ago leaves no entry at
    // all, unlike 0, which means a claim just now.
    if (ago !== undefined) gd.activity.actTimeDic[ID] = DateUtil.serverNow() / 1000 - ago * DAY;
    expect(stampedGoal(ID)?.goal).toBe(goal);
});
