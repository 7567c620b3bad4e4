/*
 * Sets up three activities that reward logins: a week, a weekend and an opening gift. They share
 * one list of rewards, from which goals are built, and each state tells how many days have come
 * and how many are taken.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { lendRows } from '../../../tests/harness/rows';
import { openActivity, SCENE_ACTIVITY, tellGoals } from '../testGoals';

const REWARDS = [
    '2002#10&499#500',
    '407#5&499#800',
    '2#50&1001#5',
    '2002#20',
    '1151#3&2#60',
    '2003#20',
    '3003#1&2#200',
];
const [ONLINE, OPENING_GIFT] = [30004, 200278];

/**
 * Type, goal and index are all the number of the day: the second row has 2 in each and
 * '407#5&499#800' as its reward. A smaller count drops days from the end.
 */
const goals = (id: number, count = REWARDS.length) =>
    REWARDS.slice(0, count).map((showReward, at) => ({
        id,
        type: at + 1,
        goal: at + 1,
        index: at + 1,
        goalShow: `第${at + 1}天登录`,
        showReward,
        buQian: '2#100',
    }));

/** `lastDay`: what was missed can be made up for. */
const week = (days: number, taken: number, lastDay = false) =>
    openActivity(100231, {
        row: { name: '七日登录', param: '1102', ...(lastDay && { overTime: 3, showOverTime: 3 }) },
        rows: { activitygoals: { [SCENE_ACTIVITY]: goals(SCENE_ACTIVITY) } },
        before: () => tellGoals({ [SCENE_ACTIVITY]: [days, taken] }),
    });

const weekend = (days: number, taken: number) =>
    openActivity(19832, {
        row: { name: '周末大礼' },
        rows: {
            activitygoals: { [SCENE_ACTIVITY]: goals(SCENE_ACTIVITY, 2) },
            onlineTime: Object.fromEntries(
                [10, 20, 30, 60, 90, 120].map((minutes, at) => {
                    // Ids run from 990001 to 990006 in the order of the minutes, and 10 minutes
                    // become a times of 600.
                    const id = 990_001 + at;
                    return [id, { id, actType: ONLINE, times: 60 * minutes, reward: REWARDS[at] ?? '' }];
                }),
            ),
        },
        before: () => {
            tellGoals({ [SCENE_ACTIVITY]: [days, taken] });
            // The 1500 lies between the times of the second row, 1200, and of the third, 1800. The
            // first row's id goes along in rewardCfgIds.
            receive(4150, { activityId: ONLINE, onlineTime: 1500, rewardCfgIds: [990_001] });
        },
    });

const opening =
    (taken: number): SceneState =>
    place => {
        const time = { timeType: 1, startTime: 1, overTime: 7, showStartTime: 1, showOverTime: 7 };
        // The rows have to be there before the goals are told and the window opens, since the
        // window looks both up by this id. The slice leaves the seventh goal alone, so it is the
        // first one that the window finds.
        lendRows(place, {
            activitys: { [OPENING_GIFT]: { id: OPENING_GIFT, group: 6100, ...time } },
            activitygoals: { [OPENING_GIFT]: goals(OPENING_GIFT).slice(-1) },
        });
        tellGoals({ [OPENING_GIFT]: [7, taken] });
        uim.show(UIType.Kaijulibao);
    };

export default windowScene('WeekLogins', {
    'third day': week(3, 2),
    'last day': week(2, 2, true),
    weekend: weekend(1, 0),
    'weekend, taken': weekend(2, 2),
    'opening gift': opening(0),
    'opening gift, taken': opening(1),
});
