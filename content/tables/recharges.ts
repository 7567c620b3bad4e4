/*
 * Builds two linked tables from one list of sizes: the boxes for first recharges and the recharge
 * rows that point at them. A size's position gives both its row id and its box number, so
 * reordering SIZES renumbers both together. The recharge table also takes in the bargains and four
 * coin rows, whose ids start at 101 to stay clear of the sizes.
 */
import { HEAVEN_CHARM, IRON_3, IRON_6, IRON_9, ITEM } from './items/ids';
import { bargains } from './mystery';
import { table } from './table';

/** What recharges are listed under: talismans for money, and the coins that replace it. */
const [TALISMANS, COINS] = [1, 3];
/** The first box of those that come with the first recharge of each size. */
const FIRST_GIFT = 39001;

/**
 * Pairs are written out in two formats: a box joins fields with '-' and things with ';', while a
 * recharge row uses '#' and '&'.
 */
type Things = readonly (readonly [item: number, count: number])[];

/** Yuan, what the first one of this size brings on top, and what each later one does. */
const SIZES: readonly (readonly [yuan: number, first: Things, later: Things])[] = [
    [
        6,
        [
            [ITEM.ingots, 60],
            [ITEM.potion, 10],
        ],
        [],
    ],
    [
        30,
        [
            [ITEM.ingots, 300],
            [ITEM.treasureMap, 3],
        ],
        [],
    ],
    [
        68,
        [
            [ITEM.ingots, 680],
            [IRON_3, 1],
            [HEAVEN_CHARM, 2],
        ],
        [[ITEM.boundLingfu, 30]],
    ],
    [
        98,
        [
            [ITEM.ingots, 980],
            [ITEM.curioBox, 1],
            [HEAVEN_CHARM, 3],
        ],
        [[ITEM.boundLingfu, 60]],
    ],
    [
        198,
        [
            [ITEM.ingots, 1980],
            [IRON_6, 1],
            [ITEM.curioBox, 2],
        ],
        [[ITEM.boundLingfu, 150]],
    ],
    [
        328,
        [
            [ITEM.ingots, 3280],
            [IRON_6, 1],
            [ITEM.treasureBox, 1],
        ],
        [[ITEM.boundLingfu, 300]],
    ],
    [
        648,
        [
            [ITEM.ingots, 6480],
            [IRON_9, 1],
            [ITEM.spiritBox, 1],
        ],
        [[ITEM.boundLingfu, 700]],
    ],
];

/** Boxes of the first recharges; they are given at once. */
export const firstGifts = table(
    'box',
    Object.fromEntries(
        SIZES.map(([, first], at) => [
            FIRST_GIFT + at,
            { isShow: 1, items: first.map(([item, count]) => `${item}-${count}-0-0-0`).join(';') },
        ]),
    ),
);

/**
 * Entries are merged in order, so a size or coin row would replace a bargain that had the same id.
 * The seven sizes take ids 1 to 7, so new bargains must keep off those and 101 to 104.
 */
export const recharges = table(
    'recharge',
    Object.fromEntries([
        ...Object.entries(bargains),
        ...SIZES.map(([rmb, , later], at) => {
            // Ten for each yuan: 68 yuan gives 680, which also makes the name. The ingots in the
            // first gift are written by hand in SIZES and have to be kept in step.
            const amount = rmb * 10;
            const name = `${amount}灵符`;
            // The third size (at 2) gets id 3 and names box 39003. Its later things become one
            // boundLingfu pair with count 30; the two smallest sizes have none and get an empty
            // string.
            return [
                at + 1,
                {
                    id: at + 1,
                    rmb,
                    name,
                    desc: name,
                    type: 1,
                    chongzhileixing: TALISMANS,
                    rechargetype: 1,
                    yuanbao: amount,
                    rechargePoint: amount,
                    rechargelv: at + 1,
                    give: `${FIRST_GIFT + at}#1`,
                    items: later.map(thing => thing.join('#')).join('&'),
                },
            ] as const;
        }),
        ...[10, 50, 100, 500].map((rmb, at) => {
            // The bonus is one coin for every full 20 yuan: 10 brings 0, 50 brings 2, 100 brings 5
            // and 500 brings 25, so the last row grants 525.
            const [id, name, bonus] = [101 + at, `${rmb}三国币`, Math.floor(rmb / 20)];
            return [
                id,
                {
                    id,
                    rmb,
                    name,
                    desc: name,
                    type: 1,
                    chongzhileixing: COINS,
                    sanguobi: `${ITEM.coin}#${rmb + bonus}`,
                },
            ] as const;
        }),
    ]),
);
