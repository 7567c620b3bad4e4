/*
 * Lists the orders with the monster to kill, the way to it and the level a player needs, and tells
 * the client what doubling costs, how long an order runs and what it pays. The terms are the same
 * for each order.
 */
import { content } from '../../../content/feature';
import { PAY } from '../../../content/tables/instanceBoxes';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';

/** Whom an order names, and the way there. */
export const ORDERS = [
    { id: 1, monster: MONSTER.wolfKing, way: 152, level: 3 },
    { id: 2, monster: MONSTER.boarKing, way: 153, level: 4 },
    { id: 3, monster: MONSTER.bearKing, way: 154, level: 7 },
    { id: 4, monster: MONSTER.rebelGiant, way: 155, level: 9 },
];
/**
 * In seconds, so half an hour; the server adds it to its own seconds.
 */
export const LASTS = 1800;
export const DOUBLING = { itemId: ITEM.boundLingfu, count: 20 };

/** Orders of the emperor: to hunt a leader of monsters in time. */
export default content(() => ({
    tables: {
        huangbanglingCfg: Object.fromEntries(
            ORDERS.map(({ id }) => [
                id,
                {
                    cost: `${DOUBLING.itemId}#${DOUBLING.count}`,
                    times: LASTS,
                    reward: String(PAY.medium),
                    aidReward: String(PAY.small),
                },
            ]),
        ),
    },
}));
