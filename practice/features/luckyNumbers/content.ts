/*
 * Sets up two evening lotteries: numbers sold through a store and digits sold as a product for
 * money. The prizes, the time of the draw and the product's id are shared with the server, which
 * draws and pays by them. The store, the box and the list of daily rewards tell the client what is
 * on offer.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_3, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { firstOf, goodsOf, sales } from '../../../content/tables/selling';

/**
 * Ids of the two activities; the digits' id is also the key of their box and their rewards, and
 * the base of the product's id.
 */
export const [NUMBERS, DIGITS] = [100_025, 100_026];
/** The client knows the store of numbers by this number. */
const STORE = 72;
/**
 * The server recognises a bought number by this row, so the store should go on selling it as its
 * first one.
 */
export const NUMBER_ROW = firstOf(STORE);
/**
 * Comes to 1000260. The same value stands in the activity, the box and the recharge table, and the
 * server compares a payment with it.
 */
export const PRODUCT = 10 * DIGITS;
/** Draws take place at this minute of the day. */
export const DRAWN = 20 * 60;
/**
 * How many days of rewards are listed, and the stock of numbers that all players share.
 */
const [DAYS, LEFT] = [14, 200];

/** First, second and third prize, and how many numbers win it. */
export const PRIZES = [
    { numbers: 1, reward: price([ITEM.boundLingfu, 888], [cardOf(LOOK.goldArmour), 1]) },
    { numbers: 2, reward: price([ITEM.boundLingfu, 388], [ITEM.dragonSoul, 2]) },
    { numbers: 3, reward: price([ITEM.boundLingfu, 188], [ITEM.tigerSoul, 2]) },
];
const LUCKY = [price([ITEM.boundLingfu, 188]), price([ITEM.dragonSoul, 1]), price([ITEM.tigerSoul, 3])];
/**
 * The three rewards take turns over 14 days: day 1 has the first, day 4 the first again, and day
 * 14 ends on the second with one dragonSoul.
 */
export const luckyRewards = Array.from({ length: DAYS }, (_, at) => LUCKY[at % LUCKY.length] ?? '');

/** Numbers that are drawn each evening, for talismans and for money. */
export default content(() => ({
    tables: {
        activitys: sales(
            100,
            { id: NUMBERS, name: '天选夺宝', showType: 100_008 },
            {
                id: DIGITS,
                name: '幸运多魁',
                showType: 21_014,
                param: String(PRODUCT),
                remarks: String(DRAWN),
                description: '每日购买得数字，中幸运数字可得大奖',
            },
        ),
        tianXuanZhiZi: Object.fromEntries(PRIZES.map(({ reward }, at) => [at + 1, { index: at + 1, reward }])),
        store: Object.fromEntries(
            Object.entries(
                goodsOf(STORE, {
                    name: '开奖号码',
                    cost: 20,
                    limit: '',
                    things: price([ITEM.skillBook, 1], [ITEM.boundGold, 500]),
                }),
            ).map(([id, row]) => [id, { ...row, allLimit: `1#${LEFT}` }]),
        ),
        m_spbox: {
            [DIGITS]: {
                1: {
                    name: '每日幸运数字',
                    buy: 12,
                    recharge: PRODUCT,
                    limit: 9,
                    reward: price([ITEM.lingfu, 60], [ITEM.skillBook, 2], [IRON_3, 1]),
                },
            },
        },
        recharge: { [PRODUCT]: { id: PRODUCT, rmb: 6, name: '幸运数字', desc: '幸运数字', chongzhileixing: 2 } },
        luckyReward: { [DIGITS]: Object.fromEntries(luckyRewards.map((luckyReward, at) => [at + 1, { luckyReward }])) },
    },
    opens: { 391: { 0: 1, 1: 1 } },
}));
