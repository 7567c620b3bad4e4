import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_3, IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { sales } from '../../../content/tables/selling';
import type { Lot } from '../../game/draws/draw';

export const FATE = 55_009;
/** Yuan for a draw, and how many can be earned. */
export const [YUAN, MOST] = [6, 100];

const lot = (itemId: number, count: number, weight: number): Lot => ({ itemId, count, weight });
/** Of the prizes, in their order. */
const NAMES = [
    ...['吞天金甲', '绑定金币×1000', '武学心得×3', '玄铁+3', '大还丹×10', '灵源匣', '铭文石×3'],
    ...['玄铁+9', '灵符×66', '藏宝图', '狼魂', '龙魂', '荣耀晶尘×5', '玄铁+6'],
];
export const PRIZES: readonly Lot[] = [
    lot(cardOf(LOOK.goldArmour), 1, 1),
    lot(ITEM.boundGold, 1000, 40),
    lot(ITEM.skillBook, 3, 30),
    lot(IRON_3, 1, 15),
    lot(ITEM.largePotion, 10, 40),
    lot(ITEM.spiritBox, 1, 3),
    lot(ITEM.runeStone, 3, 30),
    lot(IRON_9, 1, 2),
    lot(ITEM.lingfu, 66, 20),
    lot(ITEM.treasureMap, 1, 20),
    lot(ITEM.wolfSoul, 1, 25),
    lot(ITEM.dragonSoul, 1, 4),
    lot(ITEM.crystalDust, 5, 30),
    lot(IRON_6, 1, 6),
];
export const steps = [10, 20, 30, 50, 100].map((times, at) => ({
    id: at + 1,
    times,
    item: price([at % 2 ? ITEM.treasureMap : ITEM.lingfu, at % 2 ? 3 * at : 100 + 150 * at]),
}));

/** The wheel of fate: each sum that is paid earns a draw. */
export default content(() => {
    const sum = PRIZES.reduce((total, { weight }) => total + weight, 0);
    return {
        global: { 43165: String(YUAN), 43166: String(MOST) },
        tables: {
            activitys: sales(55, { id: FATE, name: '命运转盘', showType: 20_005 }),
            fuliwheel: {
                [FATE]: Object.fromEntries(
                    PRIZES.map(({ itemId, count }, index) => [index, { index, item: price([itemId, count]) }]),
                ),
            },
            zhuanpanbaodi: { [FATE]: steps },
            treasureProbability: {
                [FATE]: {
                    1: Object.fromEntries(
                        PRIZES.map(({ itemId, weight }, at) => [
                            at + 1,
                            {
                                showGroup: '命运转盘奖品',
                                showID: `${((100 * weight) / sum).toFixed(2)}%`,
                                showName: NAMES[at] ?? String(itemId),
                            },
                        ]),
                    ),
                },
            },
        },
    };
});
