/*
 * Lists what can be traded for what, and builds from it the `change` rows and the shop's activity
 * entry. The server part reads the same `offers` table for costs, rewards and limits.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { SELLS, sales } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';

const EXCHANGE = 51006;

const OFFERS: readonly (readonly [cost: string, reward: string, limit: number])[] = [
    [price([ITEM.wolfPelt, 10]), price([ITEM.potion, 20]), 10],
    [price([ITEM.boarTusk, 10]), price([ITEM.skillBook, 3]), 5],
    [price([ITEM.snakeGall, 5]), price([ITEM.runeStone, 3]), 5],
    [price([ITEM.yellowTurban, 20]), price([ITEM.treasureMap, 2]), 5],
    [price([ITEM.tigerBone, 5]), price([ITEM.lingfu, 30]), 3],
    [price([ITEM.yellowTurban, 60]), price([ITEM.officerBox, 1]), 1],
    [price([ITEM.token, 10]), price([ITEM.dragonSoul, 1]), 2],
    [price([ITEM.ironOre, 50]), price([ITEM.meteorIron, 3]), 5],
];

/**
 * An offer's id is its place in the list, from 1: ten wolf pelts for twenty potions is offer 1, up
 * to ten times. Taken counts are kept by this id, so a new offer belongs at the end.
 */
export const offers = table(
    'change',
    Object.fromEntries(
        OFFERS.map(([costid, reward, limit], at) => [at + 1, { activityid: EXCHANGE, costid, reward, limit }]),
    ),
);

/** Rewards for what monsters leave. */
export default content(() => ({
    tables: {
        change: offers,
        activitys: sales(SELLS.curios, {
            id: EXCHANGE,
            name: '兑换商店',
            showType: 312,
            description: '以猎得之物，换取奇珍异宝。',
        }),
    },
}));
