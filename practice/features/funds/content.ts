import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const GROUP = 52;
/** Paid with money, and with talismans. */
const [PRODUCT, PRICE] = [300, 200];
const DAYS = [1, 2, 3, 4, 5, 6, 7];

const FUNDS = [
    {
        id: 52001,
        name: '七日基金',
        showType: 100201,
        about: '七日基金',
        counts: { does: 'fund' as const },
    },
    {
        id: 52002,
        name: '灵符基金',
        showType: 501,
        about: '消耗灵符投资，连续七日收获。',
        counts: { does: 'fund' as const, price: PRICE },
    },
];
const rewardOf = (day: number): string => price([ITEM.lingfu, 30 + 20 * day], [ITEM.skillBook, day]);

/** Funds: bought once, paid out day by day. */
export default content(() => ({
    activities: Object.fromEntries(
        FUNDS.map(({ id, ...fund }) => [
            id,
            {
                ...fund,
                group: GROUP,
                days: 14,
                goals: DAYS.map(day => ({ goal: day, text: `第${day}天`, reward: rewardOf(day) })),
            },
        ]),
    ),
    tables: {
        activitytouzi: Object.fromEntries(
            FUNDS.map(({ id, counts }) => [
                id,
                DAYS.map(day => ({
                    ...{ id, day, reward: rewardOf(day), activityType: 1, days: 14 },
                    ...(day === 1 && !('price' in counts) && { recharge: PRODUCT }),
                })),
            ]),
        ),
        recharge: { [PRODUCT]: { id: PRODUCT, rmb: 30, name: '七日基金', desc: '七日基金', chongzhileixing: 2 } },
    },
}));
