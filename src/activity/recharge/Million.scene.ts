/*
 * Prepares gallery states for rewards that are earned by recharging on many days. The table rows
 * hold two stages of seven days and six daily sums, and the messages afterwards tell which days
 * count and what was claimed.
 */
import { receive, windowScene } from '#main/gallery';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';
import { paidToday } from './DaySums.scene';

const [LINKED, DAYS] = [SCENE_ACTIVITY + 1, 7];
const REWARDS = ['20#1000&2002#10', '20#1200&1151#2', '20#1500&2#50', '20#1800&1152#4', '20#2000&3003#1'];
const SUMS = { lifeTotalRecharge: 0, dayRealTotalRecharge: 0, lifeRealTotalRecharge: 0 };

/**
 * The keys run from 1 to 7 in both stages while the days go on: stage(8) holds days 8 to 14. The
 * five rewards repeat from the sixth day.
 */
const stage = (first: number) =>
    Object.fromEntries(
        Array.from({ length: DAYS }, (_, at) => {
            const day = first + at;
            const rate = REWARDS[at % REWARDS.length] ?? '';
            return [at + 1, { id: day, day, day2: day, money: 30, rate, show: '20#9999&3012#1&1203#3' }];
        }),
    );

/** Enough was recharged on so many days, of which some were claimed. */
const open = (showType: number, name: string, days: number, taken: number) => {
    // For this show type the days belong to the linked activity, so both the table rows and the
    // message must carry its id.
    const activityId = showType === 38001 ? LINKED : SCENE_ACTIVITY;
    return openActivity(showType, {
        row: { name, showGroup: showType === 38001 ? String(LINKED) : '' },
        rows: {
            activitys: { [LINKED]: { id: LINKED } },
            activityMillion: { [activityId]: { 1: stage(1), 2: stage(8) } },
            everydaypay: Object.fromEntries(
                [0, 6, 30, 68, 98, 198].map((yuan, at) => [
                    at + 1,
                    { id: at + 1, money: 100 * yuan, sequence: at + 1, reward: REWARDS[at % 5] },
                ]),
            ),
        },
        before: () => paidToday(30),
        after: () => {
            // Fits the 3000 paid today: the sums 0, 600 and 3000 are reached, the first of them
            // already claimed, and the other three are open.
            const infos = [2, 1, 1, 0, 0, 0].map((state, at) => ({ cfgId: at + 1, sequence: at + 1, state }));
            receive(39108, { ...SUMS, infos, dayTotalRecharge: 3000 });
            receive(4241, {
                activityId,
                type: 1,
                alreadyRewardList: Array.from({ length: taken }, (_, at) => at + 1),
                bean: Array.from({ length: days }, (_, at) => ({ key: String(at + 1), value: '30' })),
            });
        },
    });
};

/**
 * Nine days with seven claimed use up the first stage and reach the second day of the next.
 */
export default windowScene('Million', {
    'some days': open(20002, '百万元宝', 3, 1),
    'second stage': open(20002, '百万元宝', 9, 7),
    cards: open(20016, '每日一充', 3, 1),
    month: open(38001, '和而不同', 3, 1),
});
