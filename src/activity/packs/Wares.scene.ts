/*
 * Gallery scenes of activities that sell or exchange goods, all opened as one made-up activity
 * with different show types. Each scene gives the type, a name and a param that names the packs,
 * store or goods. Player and tokens are set before the page opens, and the server's messages are
 * played after it. Larger tables, for steps and exchange offers, are lent along with the scenes
 * that need them.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { receive, windowScene } from '#main/gallery';
import { clock } from '#platform/clock';
import { list } from '#store/window/StorePop.scene';
import type { LentRows } from '../../../tests/harness/rows';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY } from '../testGoals';

/** What the sample world sells as packs, and for tokens. */
const [PACK_STORE, PACKS] = [139, '171#172#173#174#175'];
const [TOKEN_STORE, TOKEN] = [880, 3022812];
const HIDDEN = 82;
const A_WHILE = 4000;

const gear = (id: number, steps: number, show: string) => ({ id, activityId: SCENE_ACTIVITY, gear: steps, show });
/** The reward of the second step depends on who asks. */
const GEARS: LentRows = {
    activityBenediction: {
        1: gear(1, 10, '3022812#5'),
        2: gear(2, 30, '3022812#10'),
        3: gear(3, 30, '2#50'),
        4: gear(4, 60, '2#100'),
        5: gear(5, 100, '2#300'),
        6: gear(6, 150, '2#500'),
    },
};

/**
 * A scene's own "after" replaces the default one instead of adding to it. The row is merged field
 * by field, so a description can be added while name and param stay.
 */
const shop = (showType: number, name: string, param: string, more: Parameters<typeof openActivity>[1] = {}) =>
    openActivity(showType, {
        before() {
            becomeSmith({ 2: 300, 20: 40 });
            gd.bag.itemCount[TOKEN] = 8;
        },
        after: () => list(PACK_STORE, { 172: 1 }),
        ...more,
        row: { name, param, ...more.row },
    });

/**
 * Sends the list of packs itself, since it takes the place of the default "after". A progress of
 * 45 lies past the steps at 10 and 30 and short of 60, with only reward 1 taken.
 */
const blessed = (progress: number, rewardList: number[]) => () => {
    list(PACK_STORE, { 172: 1 });
    receive(4225, { activityId: SCENE_ACTIVITY, progress, rewardList });
};

/** The rows that a hidden store has drawn, one of them bought. */
const drawn = (storeClassId: number, wait: number) => () => {
    // Takes rows of both stores in table order and keeps the first six. The entry at index 1 is
    // the one marked as bought.
    const storeInfo = Object.values(cm.store)
        .filter(({ sellId }) => sellId === PACK_STORE || sellId === TOKEN_STORE)
        .map(({ id }, at) => ({
            storeId: id,
            dayBuyNum: 0,
            weekBuyNum: 0,
            lifeBuyNum: 0,
            serverDayBuyNum: 0,
            serverLifeBuyNum: 0,
            buyState: Number(at === 1),
            isDiscount: 0,
            serverMonthNum: 0,
        }))
        .slice(0, 6);
    // With a wait of 0 the time is 0 and the state 1. With 4000 the time is that many seconds from
    // now and the state 0.
    const nextFreshTime = wait && Math.floor(clock.date / 1000) + wait;
    receive(16003, { state: Number(!wait), nextFreshTime, storeClassId, storeInfo });
};
const SHOWN = '3022812#1&2#100&101130#1&105030#1&104030#1&106030#1';

/**
 * The keys run from 1 to 8 in the order of the list, and the message of the exchange scene refers
 * to the offers by them.
 */
const OFFERS: LentRows = {
    change: Object.fromEntries(
        [
            { reward: '2#100', costid: `${TOKEN}#8`, limit: 5 },
            { reward: '101130#1', costid: `${TOKEN}#9`, limit: 1 },
            { reward: '105030#1', costid: '2#30', limit: 2 },
            { reward: `${TOKEN}#5`, costid: '2#50', limit: 10 },
            { reward: '104030#1', costid: `${TOKEN}#20`, limit: 2 },
            { reward: '106030#1', costid: '2#400', limit: 2 },
            { reward: '107030#1', costid: '2#120', limit: 1 },
            { reward: '20#10', costid: `${TOKEN}#2`, limit: 3 },
        ].map((offer, at) => [at + 1, { ...offer, activityid: SCENE_ACTIVITY }]),
    ),
};

export default windowScene('Wares', {
    boxes: shop(147, '开服特惠', PACKS, { rows: GEARS, after: blessed(45, [1]) }),
    blessings: shop(21008, '祝福好礼', PACKS, { rows: GEARS, after: blessed(40, [1]) }),
    'any number': shop(21071, '金条礼包', PACKS),
    'for a short time': shop(1, '限时特惠', '171#172&173#174#175', {
        after: () => list(PACK_STORE, { 172: 1, 175: 1 }),
    }),
    hunters: shop(100221, '猎杀商城', String(TOKEN_STORE), { after: () => list(TOKEN_STORE, { 181: 1 }) }),
    pearls: shop(21005, '龙珠商店', `${TOKEN_STORE}#${TOKEN}`, { after: () => list(TOKEN_STORE, { 181: 1 }) }),
    exchange: shop(312, '兑换商店', '', {
        row: { description: '以活动所得之物，换取奇珍异宝。' },
        rows: OFFERS,
        // The eight counts stand in the order of the eight offers. The third is 2, equal to that
        // offer's limit, while the first is 3 of 5.
        after: () =>
            receive(4126, {
                beanList: [3, 0, 2, 1, 0, 0, 0, 0].map((changeCount, at) => ({ cfgId: at + 1, changeCount })),
            }),
    }),
    'nothing to exchange': shop(313, '兑换商店', ''),
    hidden: shop(19820, '神秘商店', SHOWN, { after: drawn(4, 0) }),
    'hidden and waiting': shop(21010, '神秘宝阁', SHOWN, {
        row: { description: '天下奇珍，尽在宝阁，识货者得之。' },
        after: drawn(HIDDEN, A_WHILE),
    }),
    'older hidden store': shop(21010, '神秘商店', SHOWN, { row: { remarks: 4 }, after: drawn(4, A_WHILE) }),
});
