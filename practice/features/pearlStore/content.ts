import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const EXCHANGES = 700;
const CERTAIN = 10_000;
const { token, boundGold } = ITEM;

/** What is given and taken, list by list. */
const LISTS: Readonly<Record<string, readonly (readonly [materials: string, product: string, from?: string])[]>> = {
    兽魂: [
        [price([token, 2], [ITEM.wolfSoul, 2]), price([ITEM.tigerSoul, 1])],
        [price([token, 5], [ITEM.tigerSoul, 2], [boundGold, 2000]), price([ITEM.dragonSoul, 1])],
        [price([ITEM.dragonSoul, 2], [boundGold, 5000]), price([ITEM.chaosSource, 3]), '8'],
    ],
    珍宝: [
        [price([token, 3], [boundGold, 500]), price([ITEM.treasureMap, 2])],
        [price([token, 8], [ITEM.runeStone, 3]), price([ITEM.officerBox, 1])],
        [price([token, 18], [ITEM.dragonSoul, 1], [boundGold, 8000]), price([ITEM.spiritBox, 1])],
        [price([token, 2]), price([ITEM.skillBook, 4])],
    ],
};

const recipes = Object.entries(LISTS).map(([name, list], group) =>
    list.map(([itemid1, product, condition = ''], at) => ({
        id: EXCHANGES * 10_000 + (group + 1) * 100 + at + 1,
        type: EXCHANGES,
        page1: 1,
        page2: group + 1,
        page3: at + 1,
        name,
        condition,
        itemid1,
        product,
        probability: CERTAIN,
        prompt: 1,
    })),
);

/** Exchanges for those who hunt dragon pearls. */
export default content(() => ({
    tables: { compound: { [EXCHANGES]: Object.fromEntries(recipes.map((list, group) => [group + 1, list])) } },
    opens: { 393: { 0: 4 } },
}));
