/*
 * Builds the shop goods, direct purchases and activities that run from day 15 to day 28. Goods and
 * packs are worked out once as constants and then used twice: as rows of the shop and purchase
 * tables, and by name, group or id in the activities that present them. Two builders turn a short
 * list of sums or minutes into an activity with a goal and a reward for each step.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { HEAVEN_CHARM, IRON_3, ITEM } from '../../../content/tables/items/ids';
import { LOOK } from '../../../content/tables/looks';
import { goodsOf, namesOf, SELLS, sales } from '../../../content/tables/selling';

/**
 * The first three are groups that activities are put in; NO_PAGE is a showType, given to the
 * activity that appears through another's showGroup.
 */
const [OPENING, WELFARE, RECHARGES, NO_PAGE] = [1, 2, 53, 0];
/**
 * Factors for goals: ladder multiplies yuan by CENTS, so a step of 6 yuan is reached at 600; stay
 * multiplies minutes by MINUTE, so 5 minutes are reached at 300.
 */
const [FROM, TO, CENTS, MINUTE] = [15, 28, 100, 60];
/**
 * Spread into each sale row, so that a sale is shown for exactly as long as it runs.
 */
const LATER = { startTime: FROM, overTime: TO, showStartTime: FROM, showOverTime: TO };
/**
 * Shop groups, one for each set of goods below. They must differ from one another, because all
 * three sets are merged into a single store table.
 */
const [TRACES, FRIDAYS, TRADE] = [164, 165, 166];
/**
 * The currency of the market. It is written into the market's goods and into the param of its
 * activity, and the two have to agree.
 */
const { token } = ITEM;

/** Each pack that is sold out makes the others cheaper. */
const cheaper = (rows: ReturnType<typeof goodsOf>) =>
    Object.fromEntries(Object.values(rows).map(row => [row.id, { ...row, discount: 5 }]));
/**
 * cheaper copies each row, adds a discount of 5 and keys it by its id, so the result can be spread
 * straight into the store. The same rows also go to namesOf for the activity's param, so a pack
 * added here turns up in both places.
 */
const traces = cheaper(
    goodsOf(
        TRACES,
        { name: '行军礼包', things: price([ITEM.largePotion, 20], [ITEM.rations, 10]), cost: 25 },
        { name: '淬炼礼包', things: price([ITEM.meteorIron, 4], [ITEM.ironOre, 30]), cost: 60 },
        { name: '武学礼包', things: price([ITEM.skillBook, 12], [ITEM.runeStone, 6]), cost: 80 },
        { name: '魂器礼包', things: price([ITEM.weaponSoul, 5], [ITEM.dragonSoul, 2]), cost: 140 },
    ),
);
/**
 * Built like the packs above, but each row also carries a limit.
 */
const fridays = cheaper(
    goodsOf(
        FRIDAYS,
        { name: '小聚礼包', things: price([ITEM.potion, 20], [ITEM.boundGold, 2000]), cost: 15, limit: '4#1' },
        { name: '畅饮礼包', things: price([ITEM.skillBook, 8], [ITEM.ringBox, 1]), cost: 45, limit: '4#1' },
        { name: '尽兴礼包', things: price([ITEM.officerBox, 1], [ITEM.treasureMap, 4]), cost: 90, limit: '4#1' },
    ),
);
/**
 * Not passed through cheaper, so no discount is added. Each row names its currency; the packs
 * above leave that to goodsOf.
 */
const trade = goodsOf(
    TRADE,
    { name: '武学心得', things: price([ITEM.skillBook, 3]), cost: 1, money: token, limit: '1#5' },
    { name: '铭文石', things: price([ITEM.runeStone, 3]), cost: 2, money: token, limit: '1#5' },
    { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 8, money: token, limit: '9#3' },
    { name: '玄铁', things: price([IRON_3, 1]), cost: 4, money: token, limit: '9#5' },
    { name: '大还丹', things: price([ITEM.largePotion, 10]), cost: 1, money: token, limit: '1#10' },
    { name: '干粮', things: price([ITEM.rations, 10]), cost: 1, money: token, limit: '1#5' },
    { name: '藏宝图', things: price([ITEM.treasureMap, 1]), cost: 2, money: token, limit: '1#5' },
    { name: '天工符', things: price([HEAVEN_CHARM, 1]), cost: 3, money: token, limit: '1#3' },
    { name: '将校行囊', things: price([ITEM.officerBox, 1]), cost: 6, money: token, limit: '9#2' },
);

/**
 * Id of the sale, key of its purchase table and stem of the pack ids, so all three change
 * together.
 */
const PACKS = 1241;
/**
 * Ids follow the position: 12410, 12411 and 12412. One id keys a pack's row in both purchase and
 * recharge, and the purchase row points to the other by it, with price and name taken from the
 * same entry. Add new packs at the end, since one put in front would shift the ids of those behind
 * it.
 */
const packs = [
    { yuan: 6, name: '启程礼包', reward: price([ITEM.skillBook, 6], [ITEM.lingfu, 60], [ITEM.largePotion, 10]) },
    { yuan: 18, name: '砺刃礼包', reward: price([IRON_3, 1], [ITEM.lingfu, 200], [ITEM.ironOre, 40]) },
    { yuan: 68, name: '凯旋礼包', reward: price([ITEM.weaponSoul, 8], [ITEM.lingfu, 800], [ITEM.dragonSoul, 3]) },
].map((pack, at) => ({ ...pack, id: 10 * PACKS + at }));

/** A ladder of sums. */
const ladder = (name: string, group: number, showType: number, steps: readonly number[], worth: number) => ({
    name,
    group,
    showType,
    from: FROM,
    days: TO,
    about: '活动期间累计充值达到指定金额，即可领取对应奖励。',
    counts: { does: 'recharge' as const },
    goals: steps.map((yuan, at) => ({
        goal: CENTS * yuan,
        text: `累计充值${yuan}元`,
        reward: price([ITEM.lingfu, worth * yuan], [ITEM.skillBook, 3 + at], [ITEM.weaponSoul, 1 + at]),
    })),
});

/**
 * Rewards grow with a step's place in the list and not with its length: the third of 5, 15, 30 and
 * 60 minutes has the goal 1800 and gives 20 potions, 1500 bound gold and 30 lingfu. In ladder the
 * lingfu follow the sum instead: at a worth of 8, the step of 30 yuan gives 240.
 */
const stay = (name: string, showType: number, minutes: readonly number[]) => ({
    name,
    group: WELFARE,
    showType,
    from: FROM,
    days: TO,
    about: '每日累计在线达到指定时长，即可领取奖励。',
    counts: { does: 'online' as const },
    goals: minutes.map((minute, at) => ({
        goal: MINUTE * minute,
        text: '',
        reward: price([ITEM.potion, 10 + 5 * at], [ITEM.boundGold, 500 * (at + 1)], [ITEM.lingfu, 10 * (at + 1)]),
    })),
});

/**
 * The login activity names its neighbour, 2043, in showGroup. Both keys derive from this number,
 * so they stay paired if it changes.
 */
const WITH_LOGINS = 2042;

/** What opens when most of the first two weeks' activities are over. */
export default content(() => ({
    tables: {
        store: { ...traces, ...fridays, ...trade },
        purchase: {
            [PACKS]: Object.fromEntries(
                packs.map(({ id, yuan: rmb, name: desc, reward }, index) => [
                    id,
                    { id, rmb, desc, reward, time: 2, recharge: id, index },
                ]),
            ),
        },
        recharge: Object.fromEntries(
            packs.map(({ id, yuan: rmb, name }) => [id, { id, rmb, name, desc: name, chongzhileixing: 2 }]),
        ),
        activitys: sales(
            SELLS.bargains,
            { id: PACKS, name: '征程直购', showType: 47, ...LATER },
            { id: 1242, name: '寻踪礼包', showType: 103705, param: namesOf(traces), ...LATER },
            { id: 1243, name: '周五礼包', showType: 100223, param: namesOf(fridays), ...LATER },
            { id: 1244, name: '通商集市', showType: 88, param: `${TRADE}#${token}`, link: '2#133', ...LATER },
        ),
    },
    activities: {
        1111: ladder('累充再续', OPENING, 172, [6, 30, 68, 128], 8),
        53042: { ...ladder('超值累充', RECHARGES, 21011, [30, 98, 198], 10), more: { param: String(LOOK.invincible) } },
        53043: ladder('充值回馈', RECHARGES, 37, [6, 18, 30, 68], 6),
        2041: stay('在线好礼', 100021, [5, 15, 30, 60]),
        [WITH_LOGINS]: {
            name: '登录在线',
            group: WELFARE,
            showType: 100215,
            from: FROM,
            days: TO,
            about: '',
            counts: { does: 'login' },
            showGroup: String(WITH_LOGINS + 1),
            goals: [{ goal: 1, text: '登录即可领取', reward: price([ITEM.lingfu, 100], [ITEM.officerBox, 1]) }],
        },
        [WITH_LOGINS + 1]: stay('登录在线', NO_PAGE, [10, 20, 40, 90]),
    },
}));
