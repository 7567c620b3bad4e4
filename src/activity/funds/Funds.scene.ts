/*
 * Builds the gallery's states of the fund windows from rows of its own instead of the game's
 * tables. `rows` lends two funds of seven days and a free gift, and `open` puts them beside the
 * scene's activity. Before the window opens, the server's messages say which funds are bought and
 * how far the goals are.
 */
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import type { LentRows } from '../../../tests/harness/rows';
import { openActivity, SCENE_ACTIVITY, tellGoals } from '../testGoals';

const [TABS, GIFTS, SINGLE] = [100201, 100202, 1002];
const [OTHER, GIFT] = [SCENE_ACTIVITY + 1, SCENE_ACTIVITY + 2];
/** The kind of a free gift. */
const FREE = 1005;
/**
 * Shared by days and goals, which are matched by their place in the list.
 */
const DAYS = [1, 2, 3, 4, 5, 6, 7];
const TIME = { timeType: 1, startTime: 1, overTime: 7, showStartTime: 1, showOverTime: 7 };

/**
 * Day 3, for example, pays `6#300&3022812#3`. `recharge` 300 has to stay the key of the recharge
 * row lent below.
 */
const fund = (id: number) => ({
    days: DAYS.map(day => ({
        id,
        day,
        reward: `6#${100 * day}&3022812#${day}`,
        activityType: 1,
        days: 7,
        recharge: 300,
    })),
    goals: DAYS.map(goal => ({ id, type: 1, goal, showReward: `6#${100 * goal}` })),
});

/**
 * Made anew for each state. The gift has a goal but no days, as it is no fund.
 */
const rows = (): LentRows => {
    const [own, other] = [fund(SCENE_ACTIVITY), fund(OTHER)];
    const row = { group: 6, showType: TABS, ...TIME };
    return {
        activitys: {
            [OTHER]: { ...row, id: OTHER, description: '豪华基金' },
            [GIFT]: { ...row, id: GIFT, description: '免费礼包', activityType: FREE },
        },
        activitytouzi: { [SCENE_ACTIVITY]: own.days, [OTHER]: other.days },
        activitygoals: {
            [SCENE_ACTIVITY]: own.goals,
            [OTHER]: other.goals,
            [GIFT]: [{ id: GIFT, type: 1, goal: 1, showReward: '6#500&3022812#3' }],
        },
        recharge: { 300: { id: 300, rmb: 30 } },
    };
};

const open = (showType: number, bought: readonly number[] = [], activityType = 0): SceneState =>
    openActivity(showType, {
        row: {
            name: '基金',
            description: '成长基金',
            param: '1',
            showGroup: `${OTHER}#${GIFT}`,
            activityType,
        },
        rows: rows(),
        before: () => {
            receive(4071, [...bought]);
            // A bought fund gets `[3, 1]`: day 1 is claimed, day 2 claimable and day 4 still
            // locked. The free gift gets `[3, 0]`. On sale, nothing is told of the scene's own
            // activity.
            tellGoals(
                bought.length || activityType ? { [SCENE_ACTIVITY]: [3, bought.length], [GIFT]: [1] } : { [GIFT]: [1] },
            );
        },
    });

export default windowScene('Funds', {
    'on sale': open(TABS),
    bought: open(TABS, [SCENE_ACTIVITY]),
    'with a gift': open(GIFTS, [SCENE_ACTIVITY]),
    'a gift': open(GIFTS, [], FREE),
    'single, on sale': open(SINGLE),
    'single, bought': open(SINGLE, [SCENE_ACTIVITY]),
});
