import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { SELLS, sales } from '../../../content/tables/selling';

export const ACTIVITY = 1234;

/** Packs for money; `choices`: one of them comes with each. */
export const packs = [
    {
        yuan: 6,
        count: 3,
        reward: price([ITEM.lingfu, 100]),
        choices: [price([ITEM.potion, 50]), price([ITEM.skillBook, 8]), price([ITEM.treasureMap, 2])],
    },
    {
        yuan: 30,
        count: 2,
        reward: price([ITEM.lingfu, 500]),
        choices: [
            price([IRON_6, 1]),
            price([ITEM.weaponSoul, 5]),
            price([ITEM.dragonSoul, 1]),
            price([ITEM.token, 10]),
        ],
    },
    {
        yuan: 98,
        count: 1,
        reward: price([ITEM.lingfu, 1800]),
        choices: [
            ...[price([IRON_9, 1]), price([ITEM.treasureBox, 1]), price([ITEM.dragonSoul, 4])],
            ...[price([ITEM.spiritBox, 1]), price([ITEM.token, 40])],
        ],
    },
].map((pack, at) => ({ ...pack, id: at + 1, product: 10 * ACTIVITY + at }));

export default content(() => ({
    tables: {
        activitys: sales(SELLS.bargains, { id: ACTIVITY, name: '自选礼包', showType: 20008 }),
        libaozixuan: {
            [ACTIVITY]: packs.map(({ id, yuan, count, reward, choices, product }) => ({
                id,
                count,
                money: yuan,
                reward,
                recharge: product,
                extraReward: choices.join('|'),
            })),
        },
        purchase: {
            [ACTIVITY]: Object.fromEntries(
                packs.map(({ yuan, count, reward, product }) => [
                    product,
                    { id: product, rmb: yuan, time: count, reward, recharge: product },
                ]),
            ),
        },
        recharge: Object.fromEntries(
            packs.map(({ yuan, product }) => [
                product,
                { id: product, rmb: yuan, name: '自选礼包', desc: '自选礼包', chongzhileixing: 2 },
            ]),
        ),
    },
}));
