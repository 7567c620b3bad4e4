/*
 * Describes a ring of 28 cells with a prize on each, the price of the two kinds of dice and the
 * rewards for completed laps. The server plays by the same `CELLS`, `PRICES` and `laps` that fill
 * the client's tables here, so what is shown and what is paid stay equal. In `PRICES` the first
 * entry belongs to the plain die and the second to the golden one, and the server picks them by
 * that place.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { IRON_3, IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { MONSTER } from '../../../content/tables/monsters';
import { sales } from '../../../content/tables/selling';

export const HOUSE = 100_033;
/** The client looks for this kind. */
const KIND = 290;
/**
 * A die in the bag is used up before any lingfu is asked for, however high the price has risen.
 */
export const [DIE, GOLDEN] = [4_631, 4_632];

/** What a die costs that a player lacks, and how much dearer it gets each so many laps, or golden dice. */
export const PRICES = [
    { cost: 10, every: 2, more: 5 },
    { cost: 30, every: 2, more: 10 },
] as const;

type Thing = readonly [item: number, count: number];
/**
 * Fills the ring in turns of seven, wherever `BETTER` has no entry for the cell.
 */
const USUAL: readonly Thing[] = [
    [ITEM.boundGold, 800],
    [ITEM.largePotion, 5],
    [ITEM.skillBook, 2],
    [ITEM.runeStone, 2],
    [ITEM.wolfSoul, 1],
    [ITEM.crystalDust, 2],
    [ITEM.ironOre, 5],
];
/** Cells with something better. */
const BETTER: Readonly<Record<number, Thing>> = {
    4: [ITEM.lingfu, 30],
    7: [ITEM.treasureMap, 1],
    9: [IRON_6, 1],
    12: [ITEM.tigerSoul, 1],
    15: [cardOf(LOOK.starRobe), 1],
    17: [ITEM.lingfu, 60],
    20: [IRON_3, 1],
    23: [ITEM.dragonSoul, 1],
    26: [ITEM.spiritBox, 1],
    28: [IRON_9, 1],
};
/**
 * Cells are numbered from 1, places in the array from 0. Cell 4 is found in `BETTER`; cell 8 is
 * not, so it takes place 7 % 7 = 0 of `USUAL`, the 800 bound gold.
 */
export const CELLS = Array.from(
    { length: 28 },
    (_, at): Thing => BETTER[at + 1] ?? USUAL[at % 7] ?? [ITEM.boundGold, 1],
);

/**
 * Rewards alternate: the first, third and fifth give 60, 180 and 300 lingfu, the others 1, 2 and 3
 * golden dice. Roles remember a claimed reward by its `index`, so a new entry in the middle would
 * shift what they have already taken.
 */
export const laps = [1, 2, 3, 5, 8, 12].map((counts, at) => ({
    index: at + 1,
    counts,
    activityid: HOUSE,
    item: price(at % 2 ? [GOLDEN, Math.ceil(at / 2)] : [ITEM.lingfu, 60 + 60 * at]),
}));

/** A board on which a die leads from prize to prize. */
export default content(() => ({
    global: {
        42924: PRICES.map(({ cost }) => `${ITEM.lingfu}#${cost}`).join('&'),
        43252: `${PRICES[0].every}#${PRICES[0].more}`,
        43253: `${PRICES[1].every}#${PRICES[1].more}`,
    },
    things: {
        [DIE]: {
            name: '骰子',
            quality: 'blue',
            icon: 9101,
            typeText: '道具',
            stack: 999,
            description: '在幸运宝库中投掷，按点数前进。',
        },
        [GOLDEN]: {
            name: '黄金骰子',
            quality: 'orange',
            icon: 9102,
            typeText: '道具',
            stack: 999,
            description: '在幸运宝库中投掷，点数由你决定。',
        },
    },
    tables: {
        activitys: sales(100, {
            id: HOUSE,
            name: '幸运宝库',
            showType: 290,
            activityType: KIND,
            param: `${DIE}#${GOLDEN}`,
            remarks: '1',
            description:
                '投掷骰子，按点数前进并获得所到之处的宝物。<br>黄金骰子的点数由你选择。<br>每走完一圈，可领取圈数奖励。',
        }),
        actLuckyhouseCfgs: {
            1: { [HOUSE]: CELLS.map((thing, at) => ({ index: at + 1, item: price(thing) })) },
            2: { [HOUSE]: laps },
        },
    },
    drops: {
        [MONSTER.rebel]: [loot(DIE, 0.03)],
        [MONSTER.rebelGiant]: [loot(DIE, 0.2)],
        [MONSTER.boss]: [loot(DIE, 1, 2), loot(GOLDEN, 0.3)],
    },
}));
