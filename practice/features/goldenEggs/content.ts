/*
 * Sets up the egg activity: the paid sums that earn hammers, the weighted prizes, and the client
 * tables built from both. Each egg's row shows the same full prize list.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { sales } from '../../../content/tables/selling';
import type { Lot } from '../../game/draws/draw';

export const EGGS = 100_032;
/** Yuan that earn a hammer each; one more is a gift. */
export const SUMS = [6, 30, 68, 128, 198, 328, 648];
/**
 * Seven sums and the gift make 8, which is the number of eggs as well as of hammers.
 */
export const COUNT = SUMS.length + 1;

const lot = (itemId: number, count: number, weight: number): Lot => ({ itemId, count, weight });
/**
 * Wins are recorded as positions in this list, so a new order changes what earlier wins show. The
 * weights add up to 178.
 */
export const PRIZES: readonly Lot[] = [
    lot(cardOf(LOOK.goldArmour), 1, 1),
    lot(IRON_9, 1, 3),
    lot(ITEM.spiritBox, 1, 6),
    lot(ITEM.dragonSoul, 2, 6),
    lot(IRON_6, 1, 12),
    lot(ITEM.lingfu, 288, 20),
    lot(ITEM.treasureMap, 5, 25),
    lot(ITEM.weaponSoul, 5, 25),
    lot(ITEM.skillBook, 10, 40),
    lot(ITEM.boundGold, 5000, 40),
];

/** Eggs of gold, and hammers for what is paid. */
export default content(() => ({
    tables: {
        activitys: sales(100, { id: EGGS, name: '砸金蛋', showType: 100_040, param: SUMS.join('#') }),
        zajindan: {
            [EGGS]: Array.from({ length: COUNT }, (_, at) => ({
                id: at + 1,
                rewardShow: price(...PRIZES.map(({ itemId, count }) => [itemId, count] as const)),
            })),
        },
    },
}));
