/*
 * Defines four packs sold for money and the rewards for the number of days on which one was
 * bought. The position of a pack in the list yields its product number, its row in the pack table
 * and its row in the recharge table, so a purchase can be matched to its pack from either side.
 * The daily code sells by those product numbers and pays out by the `days` of each step.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const GROUP = 53;
/**
 * Last day of both activities; it is also handed to the check for rewards that are still due.
 */
export const DAYS = 14;
export const DAILY = 53101;
const ROUNDS = 53102;

/**
 * The order counts: the pack at index 1 gets product 10 * 53101 + 1 = 531011 and pack row 2.
 * Moving a pack changes its product, and the products bought today are kept by that number.
 */
const PACKS = [
    { name: '晨练礼包', yuan: 6, things: price([ITEM.lingfu, 90], [ITEM.largePotion, 10], [ITEM.skillBook, 3]) },
    { name: '出征礼包', yuan: 30, things: price([ITEM.lingfu, 450], [ITEM.runeStone, 8], [ITEM.rations, 20]) },
    { name: '凯旋礼包', yuan: 68, things: price([ITEM.lingfu, 1050], [ITEM.weaponSoul, 6], [ITEM.meteorIron, 12]) },
    { name: '封侯礼包', yuan: 98, things: price([ITEM.lingfu, 1550], [ITEM.dragonSoul, 6], [ITEM.officerBox, 3]) },
];
/** What is paid for each of them. */
export const products = PACKS.map((_, at) => 10 * DAILY + at);

/** Days on which a pack was bought, and what they bring. */
export const steps = [
    { days: 1, reward: price([ITEM.soldierBox, 1]) },
    { days: 3, reward: price([ITEM.officerBox, 1]) },
    { days: 5, reward: price([ITEM.treasureBox, 1]) },
    { days: 7, reward: price([ITEM.spiritBox, 1]) },
];

/**
 * `index` comes from the last two digits of the id, so 53101 sorts as 1 and 53102 as 2.
 */
const activity = (id: number, name: string, showType: number, description: string) => ({
    id,
    name,
    showType,
    group: GROUP,
    index: id % 100,
    remind: 1,
    description,
    timeType: 1,
    startTime: 1,
    overTime: DAYS,
    showStartTime: 1,
    showOverTime: DAYS,
});

/** Packs that are sold once a day, and gifts for what is recharged on it. */
export default content(() => ({
    tables: {
        activitys: {
            [DAILY]: activity(DAILY, '每日礼包', 21000, '每日各限购一次，累计购买数日另有好礼。'),
            [ROUNDS]: activity(ROUNDS, '每日累充', 21, '当日累计充值达到指定金额，即可领取好礼。'),
        },
        activitygoals: {
            [DAILY]: steps.map(({ days, reward }, index) => ({
                id: DAILY,
                type: 1,
                goal: days,
                index,
                goalShow: `累计购买${days}天`,
                showReward: reward,
            })),
        },
        m_spbox: {
            [DAILY]: Object.fromEntries(
                PACKS.map(({ name, yuan, things }, at) => [
                    at + 1,
                    { name, buy: yuan, reward: things, recharge: products[at] ?? 0, limit: 1 },
                ]),
            ),
        },
        recharge: Object.fromEntries(
            PACKS.map(({ name, yuan: rmb }, at) => {
                // `products` is mapped from the same list, so the index is in range and the 0 only
                // satisfies the type.
                const id = products[at] ?? 0;
                return [id, { id, rmb, name, desc: name, chongzhileixing: 2 }];
            }),
        ),
    },
}));
