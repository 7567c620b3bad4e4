import { ITEM } from './items/ids';

/** Where treasure lies buried: the teleport that leads near it, and about which cell. */
export const digSpots = [
    { deliverId: 131, x: 39, y: 17 },
    { deliverId: 131, x: 47, y: 19 },
    { deliverId: 132, x: 12, y: 21 },
    { deliverId: 137, x: 20, y: 27 },
] as const;

/** What a treasure holds: one thing of each group. */
export const buried: readonly (readonly (readonly [itemId: number, count: number])[])[] = [
    [
        [ITEM.boundGold, 500],
        [ITEM.boundGold, 800],
        [ITEM.boundGold, 1200],
    ],
    [
        [ITEM.potion, 5],
        [ITEM.largePotion, 3],
        [ITEM.flyingSwallow, 2],
    ],
    [
        [ITEM.ironOre, 5],
        [ITEM.runeStone, 2],
        [ITEM.stripBox, 1],
        [ITEM.boundLingfu, 20],
    ],
];
