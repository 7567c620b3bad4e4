/*
 * Defines ten goods for one store and copies them for an older store, then puts both into the
 * store table and gives each an activity. The server draws from these same lists, and it tells
 * from a row's id which of the two stores it belongs to.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_3, IRON_6, ITEM } from '../../../content/tables/items/ids';
import { goodsOf, SELLS, sales } from '../../../content/tables/selling';

export const STORE = 82;
const { ingots } = ITEM;

/** Each of them is sold once, until the store is filled anew. */
const ONCE = '';
export const goods = goodsOf(
    STORE,
    { name: '大还丹', things: price([ITEM.largePotion, 20]), cost: 12, originalPrice: 20, limit: ONCE },
    { name: '玄铁', things: price([IRON_3, 1]), cost: 30, originalPrice: 60, limit: ONCE },
    { name: '精铁', things: price([IRON_6, 1]), cost: 120, originalPrice: 150, limit: ONCE },
    { name: '心得', things: price([ITEM.skillBook, 5]), cost: 24, originalPrice: 40, limit: ONCE },
    { name: '符石', things: price([ITEM.runeStone, 5]), cost: 18, originalPrice: 25, limit: ONCE },
    { name: '藏宝图', things: price([ITEM.treasureMap, 2]), cost: 25, limit: ONCE },
    { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 90, originalPrice: 100, limit: ONCE },
    { name: '兵魂', things: price([ITEM.weaponSoul, 2]), cost: 40, originalPrice: 80, limit: ONCE },
    { name: '行囊', things: price([ITEM.soldierBox, 1]), cost: 2, money: ingots, originalPrice: 4, limit: ONCE },
    { name: '信物', things: price([ITEM.token, 3]), cost: 5, money: ingots, limit: ONCE },
);

/** The older one sells the same, and opens when the other has closed. */
export const OLDER = 4;
/**
 * Keeps the copied ids apart from the first store's. Both lists are merged into one table, where
 * rows with equal ids would replace each other.
 */
const SHIFT = 100;
/**
 * Key and `id` move together, as rows are looked up by key and sent by id. `sellId` has to change
 * too, or the copies would still name the first store.
 */
export const olderGoods = Object.fromEntries(
    Object.values(goods).map(row => [row.id + SHIFT, { ...row, id: row.id + SHIFT, sellId: OLDER }]),
);
const LATER = { startTime: 15, overTime: 28, showStartTime: 15, showOverTime: 28 };

/**
 * The same for both stores, whatever a player has drawn. The amounts repeat those of the goods
 * above, so a change there needs one here.
 */
const shown = price([IRON_6, 1], [ITEM.dragonSoul, 1], [ITEM.weaponSoul, 2], [ITEM.treasureMap, 2], [ITEM.token, 3]);

/** Stores that offer a few of their rows, drawn for each player. */
export default content(() => ({
    tables: {
        store: { ...goods, ...olderGoods },
        activitys: sales(
            SELLS.curios,
            { id: 51005, name: '神秘宝阁', showType: 21010, param: shown },
            { id: 51012, name: '神秘商店', showType: 19820, param: shown, ...LATER },
        ),
    },
}));
