/*
 * Opens a week of logins in three standings: day 4 with three taken, day 3 with three taken, and
 * day 7 with all taken. The goals share type 1 and are told apart by goal and index, 1 to 7.
 */
import { windowScene } from '#main/gallery';
import { openActivity, SCENE_ACTIVITY, tellGoals } from '../../testGoals';

const REWARDS = [
    '2002#10&499#500',
    '407#5&499#800',
    '2#50&1001#5',
    '2002#20',
    '1151#3&2#60',
    '2003#20',
    '3003#1&2#200',
];

const open = (day: number, taken: number) =>
    openActivity(19824, {
        row: { name: '七日登录', group: 2 },
        rows: {
            activitygoals: {
                [SCENE_ACTIVITY]: REWARDS.map((showReward, at) => ({
                    id: SCENE_ACTIVITY,
                    type: 1,
                    goal: at + 1,
                    index: at + 1,
                    showReward,
                })),
            },
        },
        before: () => tellGoals({ [SCENE_ACTIVITY]: [day, taken] }),
    });

export default windowScene('ActivityLoginRewardNew', {
    'fourth day': open(4, 3),
    waiting: open(3, 3),
    'all taken': open(7, 7),
});
