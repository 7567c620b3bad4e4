import { receive, windowScene } from '#main/gallery';
import { paidToday } from '../../recharge/DaySums.scene';
import { openActivity, SCENE_ACTIVITY } from '../../testGoals';

const REWARDS = ['2#60&2002#10&1151#2', '2#300&1152#4&1151#5', '3003#1&2#680&1203#2', '3011#1&2#980&1152#9'];
const NAMES = ['晨练', '出征', '凯旋', '封侯'];
const SUMS = { lifeTotalRecharge: 0, dayRealTotalRecharge: 0, lifeRealTotalRecharge: 0 };

const packs = (days: number, sold: number) =>
    openActivity(21000, {
        row: { name: '每日礼包' },
        rows: {
            m_spbox: {
                [SCENE_ACTIVITY]: Object.fromEntries(
                    REWARDS.map((reward, at) => [
                        at + 1,
                        { name: `${NAMES[at]}礼包`, buy: [6, 30, 68, 98][at] ?? 0, reward, recharge: at + 1, limit: 1 },
                    ]),
                ),
            },
            activitygoals: {
                [SCENE_ACTIVITY]: [1, 3, 5, 7].map((goal, at) => ({
                    id: SCENE_ACTIVITY,
                    type: 1,
                    goal,
                    showReward: REWARDS[3 - at] ?? '',
                })),
            },
        },
        before: () =>
            receive(4114, {
                activityId: SCENE_ACTIVITY,
                totalCount: days,
                count: 0,
                rewardList: [],
                giftBean: [1, 2, 3, 4].map(cfgId => ({ cfgId, rewardCount: Number(cfgId <= sold) })),
                tokenBean: [1, 3, 5, 7].map(cfgId => ({ cfgId, state: cfgId > days ? 0 : cfgId === 1 ? 2 : 1 })),
            }),
    });

const batches = (taken: number, yuan: number) =>
    openActivity(21, {
        row: { name: '每日累充' },
        rows: {
            dailypay: Object.fromEntries(
                Array.from({ length: 10 }, (_, at) => [
                    at + 1,
                    { id: at + 1, showmoney: [0, 6, 30, 68, 98][at % 5] ?? 0, reward: REWARDS[at % 4] ?? '' },
                ]),
            ),
        },
        before: () => {
            paidToday(yuan);
            const infos = Array.from({ length: 10 }, (_, at) => ({
                cfgId: at + 1,
                sequence: at + 1,
                state: at < taken ? 2 : Number(at < taken + 2),
            }));
            receive(39106, { ...SUMS, infos, dayTotalRecharge: 100 * yuan });
        },
    });

export default windowScene('DailyPacks', {
    packs: packs(4, 2),
    'nothing yet': packs(0, 0),
    'first batch': batches(1, 30),
    'second batch': batches(5, 198),
});
