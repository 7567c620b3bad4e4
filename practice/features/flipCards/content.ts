import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { sales } from '../../../content/tables/selling';
import type { Lot } from '../../game/draws/draw';

export const CARDS = 100_022;
/** Yuan since the activity began, each of which earns one more card; the first one is free. */
export const SUMS = [6, 30, 68, 98, 128, 198, 328, 448, 648];

const lot = (itemId: number, count: number, weight: number): Lot => ({ itemId, count, weight });
export const LOTS: readonly Lot[] = [
    lot(cardOf(LOOK.starRobe), 1, 1),
    lot(ITEM.boundLingfu, 100, 20),
    lot(ITEM.skillBook, 5, 25),
    lot(IRON_6, 1, 5),
    lot(ITEM.treasureMap, 2, 15),
    lot(ITEM.spiritBox, 1, 4),
    lot(ITEM.runeStone, 5, 25),
    lot(ITEM.dragonSoul, 1, 8),
    lot(ITEM.largePotion, 20, 30),
    lot(ITEM.boundGold, 2000, 30),
];

/** Ten cards that lie face down. */
export default content(() => ({
    tables: {
        activitys: sales(100, { id: CARDS, name: '幸运翻牌', showType: 100_006, picture: 'art_star' }),
        fuliwheel: {
            [CARDS]: Object.fromEntries(
                LOTS.map(({ itemId, count }, index) => [index, { index, item: price([itemId, count]) }]),
            ),
        },
    },
}));
