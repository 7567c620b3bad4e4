import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';

const GROUP = 52;
/** Whoever opens the ladder has all its days, and then may open it anew. */
const ALWAYS = { timeType: 1, startTime: 1, overTime: 9999, showStartTime: 1, showOverTime: 9999 };
export const [LADDER, SWORD] = [52041, 52042];
const DAYS = [1, 2, 3, 4, 5, 6, 7];

const rewardOf = (day: number): string => price([ITEM.lingfu, 10 + 10 * day], [ITEM.ironOre, 2 * day]);

/** The last row only closes the ladder. */
export const ladder = table('activityCZJiJin', {
    [LADDER]: [
        ...DAYS.map(day => ({ id: day, group: 1, day, reward: rewardOf(day) })),
        { id: DAYS.length + 1, group: -1, day: 0, reward: '' },
    ],
});

export const sword = table(
    'ActJijinDic',
    Object.fromEntries(
        DAYS.map(day => [
            day,
            { id: day, activityId: SWORD, day, reward: price([ITEM.lingfu, 20 * day], [ITEM.weaponSoul, day]) },
        ]),
    ),
);

/** Funds that recharges open: one is claimed day after day, the other one by days in the game. */
export default content(() => ({
    tables: {
        activityCZJiJin: ladder,
        ActJijinDic: sword,
        activitys: {
            [LADDER]: {
                id: LADDER,
                name: '充值基金',
                showType: 173,
                group: GROUP,
                index: 140,
                remind: 1,
                ...ALWAYS,
            },
            [SWORD]: {
                id: SWORD,
                name: '神剑基金',
                showType: 174,
                group: GROUP,
                index: 141,
                remind: 1,
                ...FIRST_DAYS,
            },
        },
    },
}));
