/*
 * Builds the mystery store's rows and the product behind its one bargain for real money. Ordinary
 * wares carry a currency and a price; the bargain has a `rechargeid` instead, which leads to the
 * row in `bargains`.
 */
import { HEAVEN_CHARM, IRON_3, IRON_6, IRON_9, ITEM } from './items/ids';
import { table } from './table';

/** The bargain that is paid with money: its row, and what is sold under its own number. */
const [BARGAIN, BARGAIN_PRODUCT] = [12, 201];
/**
 * Charged through `bargains`; the store's row shows three times as much, 18, as the former price.
 */
const BARGAIN_PRICE = 6;

/**
 * `money` is the item id of the currency.
 */
type Ware = readonly [item: number, count: number, money: number, price: number, before: number];

/**
 * Rows are numbered from 1 by place, so these eleven end just below BARGAIN. A twelfth would be
 * overwritten by it.
 */
const WARES: readonly Ware[] = [
    [ITEM.treasureMap, 2, ITEM.ingots, 40, 60],
    [ITEM.ringBox, 2, ITEM.ingots, 30, 50],
    [IRON_6, 1, ITEM.ingots, 126, 180],
    [IRON_9, 1, ITEM.ingots, 400, 600],
    [ITEM.wheelBox, 3, ITEM.ingots, 72, 120],
    [ITEM.flyingSwallow, 10, ITEM.lingfu, 30, 50],
    [HEAVEN_CHARM, 3, ITEM.lingfu, 21, 30],
    [ITEM.skillBook, 10, ITEM.lingfu, 28, 40],
    [ITEM.weaponSoul, 10, ITEM.lingfu, 72, 120],
    [IRON_3, 2, ITEM.token, 3, 5],
    [ITEM.dragonSoul, 1, ITEM.token, 8, 12],
];

/** The mystery store draws some of these each day. */
export const mysteries = table('shenMiStore', {
    ...Object.fromEntries(
        WARES.map(([item, count, moneyType, price, originalPrice], at) => [
            at + 1,
            { id: at + 1, sellId: 2, itemId: `${item}#${count}`, moneyType, price, originalPrice },
        ]),
    ),
    [BARGAIN]: {
        id: BARGAIN,
        sellId: 2,
        itemId: `${ITEM.officerBox}#1`,
        originalPrice: 3 * BARGAIN_PRICE,
        rechargeid: BARGAIN_PRODUCT,
    },
});

export const bargains = table('recharge', {
    [BARGAIN_PRODUCT]: {
        id: BARGAIN_PRODUCT,
        rmb: BARGAIN_PRICE,
        name: '神秘商店特惠',
        desc: '将校行囊',
        chongzhileixing: 2,
    },
});
