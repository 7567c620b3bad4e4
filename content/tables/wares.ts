/*
 * Writes the rows of the stores beyond the general one. Lists of wares go through `wares`, which
 * numbers them by position and fills in the store's currency, and bundles go through `packs`,
 * which fixes currency and daily limit itself. Purchase limits are strings from three small
 * helpers, whose first number tells the kind. The merged result enters the general `store` table,
 * so row numbers must be unique there as well.
 */
import { HEAVEN_CHARM, IRON_3, IRON_6, ITEM, SIGNATURES } from './items/ids';
import { MATERIAL } from './materials';
import { CELL_KEY } from './practice';
import { table } from './table';

/** The stores of the main screen: rarities for ingots, and what helps a career along for talismans; those for materials and for fate. */
const [RARITIES, HELP, MATERIALS, FATE] = [3, 31, 32, 133];

/** Who may buy only so many: of a day, of a life; or each one of a day dearer than the one before, in percent. */
const daily = (most: number): string => `1#${most}`;
const ever = (most: number): string => `7#${most}`;
/**
 * The kind is followed by how many steps there are, then the steps: 50, 80, 100, 120, 150 become
 * "5#5#50#80#100#120#150". The second 5 is the length and follows the list by itself.
 */
const rising = (...percents: number[]): string => [5, percents.length, ...percents].join('#');

/**
 * Item and price suffice for most wares; the third part adds fields to the row or replaces those
 * that `wares` fills in.
 */
type Ware = readonly [
    item: number,
    price: number,
    more?: {
        /**
         * Replaces the store's currency for this ware alone: large potions stand among the
         * rarities but cost 160 bound gold, not ingots.
         */
        moneyType?: number;
        /**
         * Made by `daily`, `ever` or `rising`. Left out, the row carries no limit.
         */
        singleLimit?: string;
        buyCondition?: string;
        showText?: string;
    },
];

/**
 * The third ware of a list from 101 gets row 103 and `index` 3. `more` is spread last so that it
 * can override; where it is missing, the spread adds nothing.
 */
const wares = (sellId: number, moneyType: number, from: number, list: readonly Ware[]) =>
    Object.fromEntries(
        list.map(([item, price, more], at) => [
            from + at,
            {
                id: from + at,
                sellId,
                itemId: `${item}#1`,
                count: 1,
                moneyType,
                price: String(price),
                index: at + 1,
                ...more,
            },
        ]),
    );

/** Packs of one store get cheaper with each of them that was bought. */
const [PACKS, TOKENS, CART] = [139, 880, 63];
/**
 * Unlike a ware, a pack brings its contents as a finished string of "item#count" pairs joined by
 * "&". Its name goes into `remarks`.
 */
const packs = (...list: readonly (readonly [name: string, price: number, discount: number, things: string])[]) =>
    Object.fromEntries(
        list.map(([remarks, price, discount, itemId], at) => {
            const id = 171 + at;
            // The original price is always double: 30 lingfu is shown against 60. It stays a
            // number, while `price` is text.
            const cost = { moneyType: ITEM.lingfu, price: String(price), originalPrice: 2 * price, discount };
            return [id, { id, sellId: PACKS, index: at + 1, singleLimit: daily(1), remarks, itemId, ...cost }];
        }),
    );

/**
 * Each list needs room up to the next start: materials fill 161 to 167 and packs begin at 171, so
 * three more would fit. Order matters too: `ways` sends players to row 138 for the token, the
 * eighth ware of the list from 131, and a ware inserted before it would move it.
 */
export const wareRows = table('store', {
    ...packs(
        ['补给礼包', 30, 5, `${ITEM.largePotion}#20&${ITEM.rations}#10&${ITEM.returnScroll}#5`],
        ['寻宝礼包', 60, 8, `${ITEM.treasureMap}#4&${ITEM.ringBox}#2`],
        ['武学礼包', 80, 10, `${ITEM.skillBook}#15&${ITEM.runeStone}#10`],
        ['神工礼包', 120, 15, `${IRON_3}#1&${HEAVEN_CHARM}#5&${ITEM.ironOre}#40`],
        ['名将礼包', 200, 25, `${ITEM.officerBox}#1&${ITEM.weaponSoul}#5&${ITEM.flyingSwallow}#10`],
    ),
    ...wares(TOKENS, ITEM.token, 181, [
        [ITEM.ringBox, 2, { singleLimit: daily(3), showText: '神秘锦囊' }],
        [ITEM.treasureMap, 2, { singleLimit: daily(5), showText: '藏宝图' }],
        [ITEM.dragonSoul, 10, { singleLimit: ever(3), showText: '龙魂' }],
        [HEAVEN_CHARM, 3, { showText: '天工符' }],
        [IRON_6, 15, { singleLimit: daily(1), showText: '玄铁+6' }],
        [ITEM.flyingSwallow, 1, { showText: '马踏飞燕' }],
    ]),
    ...wares(CART, ITEM.lingfu, 191, [
        [ITEM.ringBox, 20],
        [ITEM.treasureMap, 24],
        [ITEM.skillBook, 5],
        [ITEM.runeStone, 7],
        [HEAVEN_CHARM, 11],
        [CELL_KEY, 20],
        [ITEM.meteorIron, 9],
        [ITEM.weaponSoul, 13],
    ]),
    ...wares(RARITIES, ITEM.ingots, 101, [
        [ITEM.treasureMap, 30, { singleLimit: daily(5) }],
        [ITEM.ringBox, 25, { singleLimit: daily(3) }],
        [ITEM.stripBox, 20],
        [ITEM.wheelBox, 40, { singleLimit: daily(10) }],
        [IRON_3, 50, { singleLimit: rising(50, 80, 100, 120, 150) }],
        [IRON_6, 180, { singleLimit: daily(1), buyCondition: '8' }],
        [ITEM.officerBox, 200, { singleLimit: ever(1), buyCondition: '10' }],
        [SIGNATURES[0] ?? 0, 120, { singleLimit: ever(1) }],
        [ITEM.largePotion, 160, { moneyType: ITEM.boundGold, singleLimit: daily(20) }],
        [ITEM.returnScroll, 40, { moneyType: ITEM.boundGold }],
        [ITEM.randomScroll, 40, { moneyType: ITEM.boundGold }],
    ]),
    ...wares(HELP, ITEM.lingfu, 131, [
        [ITEM.flyingSwallow, 5],
        [HEAVEN_CHARM, 10],
        [CELL_KEY, 20, { singleLimit: daily(5) }],
        [ITEM.skillBook, 4],
        [ITEM.runeStone, 6],
        [ITEM.meteorIron, 8, { singleLimit: daily(10) }],
        [ITEM.weaponSoul, 12, { singleLimit: daily(10) }],
        [ITEM.token, 15, { singleLimit: daily(5) }],
    ]),
    ...wares(FATE, ITEM.lingfu, 211, [
        [MATERIAL.fateCrystal, 5],
        [MATERIAL.starSand, 4, { singleLimit: daily(50) }],
        [MATERIAL.wakingStone, 6, { singleLimit: daily(50) }],
    ]),
    ...wares(MATERIALS, ITEM.token, 161, [
        [ITEM.ironOre, 1],
        [ITEM.skillBook, 1],
        [ITEM.runeStone, 1],
        [ITEM.meteorIron, 2],
        [ITEM.weaponSoul, 3],
        [IRON_3, 4, { singleLimit: daily(3) }],
        [IRON_6, 12, { singleLimit: daily(1) }],
    ]),
});
