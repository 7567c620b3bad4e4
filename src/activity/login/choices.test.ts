/*
 * Checks three choices of the login and goal pages: which day is selected at first, when a missed
 * day can be bought, and which of several links is followed. The tables and the activity model are
 * filled by hand, without a window.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { ActivityData } from '../model/ActivityData';
import { dayState, firstChoice, State } from './sevenDays/loginDays';
import { linkOf } from './sevenGoals/followGoal';

const [ID, GROUP, NEVER, ALWAYS] = [7, 1, 990_001, 990_002];
const LAST = 7;

// A new ActivityData forgets the beans of the case before. The test of missed days relies on this,
// because a day without a bean counts as open.
beforeEach(() => {
    gd.activity = new ActivityData();
    cm.activitys[ID] = row('activitys', { id: ID, group: GROUP });
    for (const [id, level] of [
        [NEVER, 999],
        [ALWAYS, 0],
    ] as const)
        cm.conditions[id] = row('conditions', { id, conditionType: 1, conditionParam: String(level) });
});

// A ready day wins wherever it stands, even as the seventh in the third row. Without one the
// lowest day not taken is chosen, so the second row gives 1. In the last row days 1 to 6 are
// taken, which leaves the seventh although it is still open.
it.each([
    { states: [0, 1, 0, 0, 0, 0, 0], day: 2 },
    { states: [0, 2, 0, 0, 0, 0, 0], day: 1 },
    { states: [2, 2, 0, 0, 0, 0, 1], day: 7 },
    { states: [2, 2, 2, 2, 2, 2, 0], day: 7 },
])('begins with day $day of $states', ({ states, day }) => {
    const goals = states.map((_, at) => row('activitygoals', { id: ID, type: at + 1, goal: at + 1 }));
    const goalBean = states.map((rewardState, at) => ({
        goal: at + 1,
        goalType: at + 1,
        rewardState,
        rewardState2: 0,
        leftCount: 0,
        now: 0,
        total: 0,
    }));
    gd.activity.updateActivity({ groupId: GROUP, activities: [{ activityId: ID, goalBean }] });
    const days = goals.map(config => ({ config, msg: row('activitys', { id: ID }) }));
    expect(firstChoice(days.slice(0, LAST - 1), days[LAST - 1])?.type).toBe(day);
});

// The first two rows lie 100 seconds to either side of a day, 86,400, so the moment that passes
// before the clock is read again does not matter. An activity that is over, at -10, sells nothing.
it.each([
    { left: 86_500, state: State.open },
    { left: 86_300, state: State.missed },
    { left: 10, state: State.missed },
    { left: -10, state: State.open },
])('sells a missed day on the last one only: state $state with $left s left', ({ left, state }) => {
    const fixOverTime = DateUtil.serverNow() / 1000 + left;
    const msg = row('activitys', { id: ID, timeType: 3, fixOverTime });
    expect(dayState({ config: row('activitygoals', { id: ID, type: 1, goal: 1 }), msg })).toBe(state);
});

// The expected links fit one rule: the last way whose condition holds or is empty, and the first
// way if there is none.
it.each([
    { linkCondition: `${NEVER}|`, link: '2#102' },
    { linkCondition: `${NEVER}|${NEVER}`, link: '2#101' },
    { linkCondition: `${ALWAYS}|${NEVER}`, link: '2#101' },
    { linkCondition: '', link: '2#102' },
])('follows $link when the ways ask for "$linkCondition"', ({ linkCondition, link }) => {
    expect(linkOf({ hyperlink: '2#101|2#102', linkCondition })).toBe(link);
});
