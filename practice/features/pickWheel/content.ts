/*
 * Lays out three groups of prizes, bought with 6, 30 or 98 yuan paid on the day. `groups` turns
 * them into rows with id, price and weight; the server draws from these rows, and the exported
 * content publishes the same rows to the tables with the prize written as a reward text. Both
 * sides thus agree on ids and chances.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_3, IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { sales } from '../../../content/tables/selling';

export const PICK = 55_010;
/** Draws of a day. */
export const MOST = 10;

/** In percent: from the best prize to what comes most often. */
const CHANCES = [1, 3, 5, 8, 10, 12, 13, 14, 16, 18];
type Thing = readonly [item: number, count: number];

/**
 * Prizes stand best first, because the place in the list picks the chance. The ten chances add up
 * to 100, so each group needs exactly ten things: an eleventh would get weight 0. Groups must go
 * from cheap to dear, as the server searches them from the end for the best one that the money
 * reaches.
 */
const GROUPS: readonly { yuan: number; things: readonly Thing[] }[] = [
    {
        yuan: 6,
        things: [
            [IRON_6, 1],
            [ITEM.dragonSoul, 1],
            [ITEM.spiritBox, 1],
            [ITEM.treasureMap, 2],
            [ITEM.lingfu, 120],
            [IRON_3, 1],
            [ITEM.tigerSoul, 1],
            [ITEM.runeStone, 5],
            [ITEM.skillBook, 5],
            [ITEM.boundGold, 2000],
        ],
    },
    {
        yuan: 30,
        things: [
            [cardOf(LOOK.starRobe), 1],
            [IRON_9, 1],
            [ITEM.spiritBox, 2],
            [ITEM.dragonSoul, 3],
            [ITEM.lingfu, 600],
            [IRON_6, 1],
            [ITEM.treasureMap, 6],
            [ITEM.token, 12],
            [ITEM.crystalDust, 30],
            [ITEM.skillBook, 25],
        ],
    },
    {
        yuan: 98,
        things: [
            [cardOf(LOOK.goldArmour), 1],
            [cardOf(LOOK.invincible), 1],
            [IRON_9, 2],
            [ITEM.dragonSoul, 10],
            [ITEM.lingfu, 2000],
            [ITEM.spiritBox, 4],
            [IRON_6, 3],
            [ITEM.treasureMap, 20],
            [ITEM.weaponSoul, 20],
            [ITEM.meteorIron, 40],
        ],
    },
];

/**
 * The fourth thing of the second group gets id 100 * 2 + 3 = 203, 3000 cents and weight 8.
 * Dividing an id by 100 gives back the group, as long as a group has no more than 100 things.
 */
export const groups = GROUPS.map(({ yuan, things }, at) =>
    things.map(([itemId, count], order) => ({
        id: 100 * (at + 1) + order,
        group: at + 1,
        order,
        show: things[0]?.[0] ?? 0,
        money: 100 * yuan,
        itemId,
        count,
        weight: CHANCES[order] ?? 0,
    })),
);

/** What is paid on a day buys draws; the player chooses what can be won. */
export default content(() => ({
    global: { 43148: String(MOST) },
    tables: {
        activitys: sales(55, {
            id: PICK,
            name: '如意转盘',
            showType: 20_004,
            description: '今日每累计充值{1}元可抽取一次所选奖池。',
        }),
        actRuyiConfigs: {
            [PICK]: Object.fromEntries(
                groups.map((rows, at) => [
                    at + 1,
                    rows.map(({ itemId, count, ...row }) => ({ ...row, reward: price([itemId, count]) })),
                ]),
            ),
        },
    },
}));
