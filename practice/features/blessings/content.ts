import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { goodsOf, namesOf, SELLS, sales } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';

const [BLESSED, COUNTED] = [155, 156];
const [BLESSINGS, BOXES] = [1231, 1232];

const blessed = goodsOf(
    BLESSED,
    { name: '平安礼包', things: price([ITEM.potion, 20], [ITEM.rations, 5]), cost: 10, integral: 10, limit: '1#3' },
    { name: '吉祥礼包', things: price([ITEM.skillBook, 5], [ITEM.runeStone, 3]), cost: 30, integral: 35, limit: '1#2' },
    { name: '富贵礼包', things: price([ITEM.treasureMap, 4], [ITEM.ringBox, 1]), cost: 60, integral: 75 },
    { name: '洪福礼包', things: price([ITEM.officerBox, 1], [ITEM.dragonSoul, 1]), cost: 150, integral: 200 },
);
const counted = goodsOf(
    COUNTED,
    { name: '干粮', things: price([ITEM.rations, 5], [ITEM.smallPotion, 10]), cost: 5, integral: 1, limit: '1#5' },
    { name: '矿料', things: price([ITEM.ironOre, 15]), cost: 12, integral: 1, limit: '1#5' },
    { name: '符文', things: price([ITEM.runeStone, 5]), cost: 20, integral: 1, limit: '1#3' },
    { name: '心得', things: price([ITEM.skillBook, 5]), cost: 25, integral: 1, limit: '1#3' },
    { name: '行囊', things: price([ITEM.soldierBox, 1], [ITEM.treasureMap, 1]), cost: 40, integral: 1, limit: '1#2' },
);

/** What these rows of the stores bring. */
export const points: Readonly<Record<string, { activity: number; integral: number }>> = Object.fromEntries(
    [blessed, counted].flatMap((rows, at) =>
        Object.entries(rows).map(([id, { integral = 0 }]) => [id, { activity: at ? BOXES : BLESSINGS, integral }]),
    ),
);

const STEPS: readonly (readonly [activity: number, gear: number, show: string])[] = [
    [BLESSINGS, 10, price([ITEM.boundGold, 2000])],
    [BLESSINGS, 50, price([ITEM.treasureMap, 3])],
    [BLESSINGS, 120, price([ITEM.dragonSoul, 1])],
    [BLESSINGS, 300, price([ITEM.lingfu, 100])],
    [BLESSINGS, 600, price([ITEM.treasureBox, 1])],
    [BOXES, 1, price([ITEM.boundGold, 1000])],
    [BOXES, 5, price([ITEM.skillBook, 8])],
    [BOXES, 15, price([ITEM.officerBox, 1])],
    [BOXES, 30, price([ITEM.spiritBox, 1])],
];

export const steps = table(
    'activityBenediction',
    Object.fromEntries(STEPS.map(([activityId, gear, show], at) => [at + 1, { id: at + 1, activityId, gear, show }])),
);

/** Packs that bring blessings; so many blessings pay once more. */
export default content(() => ({
    tables: {
        activityBenediction: steps,
        store: { ...blessed, ...counted },
        activitys: sales(
            SELLS.bargains,
            { id: BLESSINGS, name: '祝福好礼', showType: 21008, param: namesOf(blessed) },
            { id: BOXES, name: '开服特惠', showType: 147, param: namesOf(counted) },
        ),
    },
}));
