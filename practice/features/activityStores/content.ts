/*
 * Declares five stores as plain data and lists each as an activity that opens it. goodsOf turns
 * the rows of a store into entries of the store table, and sales puts the activities under a
 * seller. The two are joined by param, whose form differs with the activity: the names of the
 * goods, the number of the store, or the number together with its money. A change to a store's
 * number or rows therefore has to be followed through to its activity.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { goodsOf, namesOf, SELLS, sales } from '../../../content/tables/selling';

/**
 * One number for each store. The goods of all five are spread into a single table at the end,
 * where a key that occurs twice would silently keep only the later row.
 */
const [OFFERS, HUNTERS, PEARLS, BARS, ROBES] = [151, 138, 152, 153, 154];
/**
 * The money of the hunters' and the pearl store. The other three name none and leave it to
 * goodsOf.
 */
const { token } = ITEM;

/**
 * The activity lists these by namesOf, so it follows when rows are added or taken away. Rows
 * without a limit leave that to goodsOf too.
 */
const offers = goodsOf(
    OFFERS,
    { name: '行军补给', things: price([ITEM.largePotion, 30], [ITEM.rations, 10]), cost: 20, limit: '1#2' },
    { name: '淬炼材料', things: price([ITEM.ironOre, 40], [ITEM.meteorIron, 3]), cost: 45 },
    { name: '武学典藏', things: price([ITEM.skillBook, 12], [ITEM.runeStone, 6]), cost: 70 },
    { name: '龙魂宝匣', things: price([ITEM.dragonSoul, 1], [ITEM.treasureMap, 3]), cost: 150, limit: '9#1' },
);
/**
 * Each row costs tokens, and its activity knows the store only by its number, 138.
 */
const hunters = goodsOf(
    HUNTERS,
    { name: '军令', things: price([ITEM.militaryOrder, 1]), cost: 2, money: token, limit: '1#5' },
    { name: '兵魂', things: price([ITEM.weaponSoul, 1]), cost: 4, money: token, limit: '4#5' },
    { name: '玄铁', things: price([IRON_6, 1]), cost: 12, money: token, limit: '9#2' },
    { name: '大还丹', things: price([ITEM.largePotion, 10]), cost: 1, money: token, limit: '1#10' },
    { name: '随机卷', things: price([ITEM.randomScroll, 5]), cost: 1, money: token, limit: '1#10' },
    { name: '符石', things: price([ITEM.runeStone, 3]), cost: 2, money: token, limit: '1#5' },
    { name: '陨铁', things: price([ITEM.meteorIron, 2]), cost: 3, money: token, limit: '4#10' },
    { name: '狼魂', things: price([ITEM.wolfSoul, 1]), cost: 2, money: token, limit: '1#3' },
);
/**
 * Also sold for tokens, but here param carries the money as well: 152, a # and the id of the
 * token. Another money in these rows has to be changed there too.
 */
const pearls = goodsOf(
    PEARLS,
    { name: '虎魂', things: price([ITEM.tigerSoul, 1]), cost: 3, money: token, limit: '1#3' },
    { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 8, money: token, limit: '9#3' },
    { name: '藏宝图', things: price([ITEM.treasureMap, 1]), cost: 2, money: token, limit: '1#5' },
    { name: '校尉行囊', things: price([ITEM.officerBox, 1]), cost: 6, money: token, limit: '9#1' },
    { name: '灵宝匣', things: price([ITEM.spiritBox, 1]), cost: 20, money: token, limit: '9#1' },
    { name: '晶尘', things: price([ITEM.crystalDust, 5]), cost: 2, money: token, limit: '1#5' },
    { name: '混沌源', things: price([ITEM.chaosSource, 1]), cost: 5, money: token, limit: '4#3' },
    { name: '心得', things: price([ITEM.skillBook, 3]), cost: 1, money: token, limit: '1#5' },
    { name: '转轮匣', things: price([ITEM.wheelBox, 1]), cost: 3, money: token, limit: '1#2' },
);
/**
 * A store of one row, and the only one listed under bargains instead of curios.
 */
const bars = goodsOf(BARS, {
    name: '金条',
    things: price([ITEM.boundGold, 5000], [ITEM.skillBook, 1]),
    cost: 10,
    limit: '',
});
/**
 * Each row joins a card for a look with some goods. The activity also shows two clothes models
 * through timeText; where a model names a pair, figure keeps the part before the #.
 */
const robes = goodsOf(
    ROBES,
    { name: '金甲', things: price([cardOf(LOOK.goldArmour), 1], [ITEM.officerBox, 1]), cost: 300, limit: '9#1' },
    { name: '翠袍', things: price([cardOf(LOOK.jadeGown), 1], [ITEM.treasureMap, 5]), cost: 240, limit: '9#1' },
);
/** The first one of a pair is worn by men. */
const figure = (model: string): string => model.split('#')[0] ?? '';

/** Stores that only sell. */
export default content(() => ({
    tables: {
        store: { ...offers, ...hunters, ...pearls, ...bars, ...robes },
        activitys: {
            ...sales(
                SELLS.curios,
                { id: 51001, name: '限时特惠', showType: 1, param: namesOf(offers) },
                { id: 51002, name: '猎杀商城', showType: 100221, param: String(HUNTERS) },
                { id: 51003, name: '龙珠商店', showType: 21005, param: `${PEARLS}#${token}` },
                {
                    id: 51004,
                    name: '时装殿堂',
                    showType: 21072,
                    param: namesOf(robes),
                    timeText: [MODEL.clothes.warrior3, MODEL.clothes.taoist3].map(figure).join('&'),
                },
            ),
            ...sales(SELLS.bargains, { id: 1233, name: '金条礼包', showType: 21071, param: namesOf(bars) }),
        },
    },
}));
