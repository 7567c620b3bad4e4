import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { SELLS, sales } from '../../../content/tables/selling';

export const ACTIVITY = 51011;
/** What was paid comes back in three parts, one a day, within eight days; ten talismans are a yuan. */
export const REFUND = { times: 3, days: 8, percent: 120, rate: 10 };

const PACKS: readonly (readonly [name: string, yuan: number, reward: string])[] = [
    ['兵器匣', 30, price([ITEM.weaponBox, 1])],
    ['精铁', 68, price([IRON_6, 2])],
    ['玄铁', 98, price([IRON_9, 1])],
    ['灵宝匣', 128, price([ITEM.spiritBox, 1])],
];
export const packs = PACKS.map(([name, yuan, reward], at) => {
    const product = 10 * ACTIVITY + at;
    return { name, yuan, reward, id: at + 2, product };
});

/** Gear for money, which comes back as talismans. */
export default content(() => ({
    tables: {
        activitys: sales(SELLS.curios, {
            id: ACTIVITY,
            name: '神装返还',
            showType: 48,
            description: `${REFUND.times}|${REFUND.days}||${REFUND.percent}%`,
        }),
        actFreeEquip: {
            [ACTIVITY]: [
                { id: 1, activityId: ACTIVITY, group: 0, reward: price([ITEM.weaponBox, 1]) },
                ...packs.map(({ name, yuan, reward, id, product }) => ({
                    id,
                    activityId: ACTIVITY,
                    group: 1,
                    name,
                    reward,
                    recharge: yuan,
                    rechargeId: product,
                    tips: `分${REFUND.times}日返还${(yuan * REFUND.rate * REFUND.percent) / 100}灵符`,
                })),
            ],
        },
        purchase: {
            [ACTIVITY]: Object.fromEntries(
                packs.map(({ yuan, reward, product }) => [
                    product,
                    { id: product, rmb: yuan, time: 1, reward, recharge: product },
                ]),
            ),
        },
        recharge: Object.fromEntries(
            packs.map(({ name, yuan, product }) => [
                product,
                { id: product, rmb: yuan, name, desc: name, chongzhileixing: 2 },
            ]),
        ),
    },
}));
