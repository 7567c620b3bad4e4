/*
 * Prepares gallery states for activities that reward recharges over several days, on one day, or
 * by choice. Each builder lays table rows over an activity and then plays the server's messages
 * for progress and payments. Sums are given in yuan and multiplied by 100 where they enter rows or
 * messages.
 */
import { receive, windowScene } from '#main/gallery';
import { openActivity, SCENE_ACTIVITY, tellGoals } from '../testGoals';

const REWARDS = ['2002#10&499#500', '407#5&1151#2', '2#50&1001#5', '2#100&1152#4'];
const SUMS = { lifeTotalRecharge: 0, dayRealTotalRecharge: 0, lifeRealTotalRecharge: 0 };
const [SECOND, THIRD, GROUP] = [SCENE_ACTIVITY + 1, SCENE_ACTIVITY + 2, 6];

/**
 * Sends the day's sum in both messages that carry it, so that they agree: 30 yuan become 3000.
 */
export const paidToday = (yuan: number): void => {
    receive(39106, { ...SUMS, infos: [], dayTotalRecharge: 100 * yuan });
    receive(39108, { ...SUMS, infos: [], dayTotalRecharge: 100 * yuan });
};

/** Things that give titles: words above the head, and a suit. */
const [WORDS, SUIT] = [31002, 31102];

/**
 * Four goals of type 1 for one to four days, and one of type 2 for all four. A title, if given,
 * replaces the main thing in that last reward.
 */
const goals = (id: number, title = 0) => [
    ...REWARDS.map((showReward, at) => ({ id, type: 1, goal: at + 1, showReward })),
    {
        id,
        type: 2,
        goal: 4,
        showReward: title ? `${title}#1&2#200` : '3003#1&2#200&1203#2',
        goalShow: '累充4天，可得大奖',
    },
];

const TIME = { timeType: 1, startTime: 1, overTime: 7, showStartTime: 1, showOverTime: 7 };
const sum = (id: number, showType: number, yuan: number) => ({
    id,
    showType,
    group: GROUP,
    param: String(100 * yuan),
    name: '连日累充',
    ...TIME,
});

/**
 * Only the festival names the two further activities in showGroup. Their rows exist in the other
 * states too, but nothing refers to them there.
 */
const open = (showType: number, days: number, taken: number, title = 0) =>
    openActivity(showType, {
        row: { name: '连日累充', param: '600', showGroup: showType === 22001 ? `${SECOND}#${THIRD}` : '' },
        rows: {
            activitys: { [SECOND]: sum(SECOND, showType, 30), [THIRD]: sum(THIRD, showType, 98) },
            activitygoals: Object.fromEntries([SCENE_ACTIVITY, SECOND, THIRD].map(id => [id, goals(id, title)])),
        },
        before: () => {
            tellGoals({ [SCENE_ACTIVITY]: [days, taken], [SECOND]: [1], [THIRD]: [0] });
            // 30 yuan are 3000, enough for the params 600 and 3000 but not for the 9800 of the
            // third activity.
            paidToday(30);
        },
    });

const today = (showType: number, yuan: number, taken = 0) =>
    openActivity(showType, {
        row: { name: '领地豪礼', group: 1 },
        rows: {
            activitygoals: {
                [SCENE_ACTIVITY]: [
                    {
                        id: SCENE_ACTIVITY,
                        type: 1,
                        goal: 3000,
                        showReward: REWARDS.join('&'),
                        goalShow: '今日累充30元',
                    },
                ],
            },
        },
        before: () => {
            // The progress is in the unit of the goal: 30 yuan make 3000 and just reach it, 0 yuan
            // leave it open.
            tellGoals({ [SCENE_ACTIVITY]: [100 * yuan, taken] });
            paidToday(yuan);
        },
    });

const revelry = (yuan: number, claims: number) =>
    openActivity(100007, {
        row: { name: '神兵狂欢', param: '10000#30000#60000' },
        rows: {
            sbKuangHuan: {
                [SCENE_ACTIVITY]: ['1019#1', '1203#2', '1152#10', '1151#10', '3003#1'].map((itemId, at) => ({
                    id: at + 1,
                    itemId,
                })),
            },
        },
        before: () => {
            // 350 yuan are sent as 35000, which lies between the second and the third number of
            // the param.
            paidToday(yuan);
            receive(4205, claims);
        },
    });

/**
 * The state with nothing yet has another show type than the festival, so its showGroup stays
 * empty.
 */
export default windowScene('DaySums', {
    'some days': open(220, 2, 1),
    'all days': open(220, 4, 4),
    'for a title': open(220, 1, 1, WORDS),
    'for a suit': open(220, 1, 1, SUIT),
    festival: open(22001, 2, 1),
    'festival, nothing yet': open(222, 0, 0),
    'one gift': today(19854, 30),
    'one gift, larger': today(19856, 0),
    choice: revelry(350, 1),
    'choice, used up': revelry(350, 2),
});
