import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { LOOK } from '../../../content/tables/looks';
import { NPC } from '../../../content/tables/npcIds';

const [OPENING, WELFARE, NO_PAGE] = [1, 2, 0];
const MINUTE = 60;
export const SEVEN_DAYS = 2031;
/** The numbers that the client knows them by: a gift at weekends, its time in the game, and the opening gift. */
export const WEEKEND = 19832;
const [ONLINE, OPENING_GIFT] = [30004, 200278];
const GIFT_WINDOW = 572;
/** In the second two weeks: a gift for each day's login, one for its recharge, and rewards for coming often. */
const [DAILY, DAILY_RECHARGE] = [1141, 1142];
export const OFTEN = 1143;
const LATER = { from: 15, days: 28 };

/** What a day that was missed costs. */
export const missed = { itemId: ITEM.lingfu, count: 50 };

const week = [
    price([ITEM.potion, 10], [ITEM.boundGold, 800]),
    price([ITEM.ironOre, 6], [ITEM.boundGold, 1200]),
    price([ITEM.skillBook, 3], [ITEM.lingfu, 30]),
    price([ITEM.largePotion, 15], [ITEM.boundGold, 2000]),
    price([ITEM.runeStone, 3], [ITEM.lingfu, 50]),
    price([ITEM.weaponSoul, 1], [ITEM.boundGold, 3000]),
    price([ITEM.treasureBox, 1], [ITEM.lingfu, 200], [ITEM.dragonSoul, 1]),
];
const stay = [
    [10, price([ITEM.potion, 10])],
    [20, price([ITEM.ironOre, 5])],
    [30, price([ITEM.skillBook, 2])],
    [60, price([ITEM.lingfu, 60])],
    [90, price([ITEM.runeStone, 3])],
    [120, price([ITEM.officerBox, 1])],
] as const;

/** Gifts for whoever comes: in the first week, at weekends, and at the very beginning. */
export default content(() => ({
    tables: {
        activebuttons: {
            317: {
                id: 317,
                group: 0,
                index: 317,
                icon: 1,
                showCondition: '1',
                name: '开局礼包',
                text: '开局礼包',
                data: String(GIFT_WINDOW),
            },
        },
    },
    opens: { [GIFT_WINDOW]: { 0: 1 } },
    services: { [NPC.innkeeper]: { 开局礼包: `1#${GIFT_WINDOW}` } },
    activities: {
        [SEVEN_DAYS]: {
            name: '七日尊号',
            group: WELFARE,
            showType: 100231,
            days: 7,
            about: '开服七日内每日登录，均有好礼；第七日可补签。',
            more: { param: String(LOOK.goldArmour) },
            counts: { does: 'login' },
            goals: week.map((reward, at) => ({
                goal: at + 1,
                type: at + 1,
                text: `登录第${at + 1}天`,
                reward,
                more: { buQian: `${missed.itemId}#${missed.count}` },
            })),
        },
        [DAILY]: {
            name: '登录礼',
            group: OPENING,
            showType: 300001,
            ...LATER,
            about: '',
            showGroup: `${DAILY_RECHARGE}#${OFTEN}`,
            counts: { does: 'login' },
            goals: week.map((reward, at) => ({ goal: at + 1, text: `登录第${at + 1}天`, reward })),
        },
        [DAILY_RECHARGE]: {
            name: '充值礼',
            group: OPENING,
            showType: NO_PAGE,
            ...LATER,
            about: '',
            counts: { does: 'rechargeToday', daily: 600 },
            goals: week.map((_, at) => ({
                goal: at + 1,
                text: `充值第${at + 1}天`,
                reward: price([ITEM.skillBook, 1], [ITEM.lingfu, 30 * (at + 1)]),
            })),
        },
        [OFTEN]: {
            name: '累计签到',
            group: OPENING,
            showType: NO_PAGE,
            ...LATER,
            about: '',
            counts: { does: 'login' },
            goals: [3, 6, 9, 14].map((day, at) => ({
                goal: day,
                text: `${day}天`,
                reward: price([ITEM.treasureMap, 2 + 2 * at]),
                more: { buQian: `${missed.itemId}#${missed.count}` },
            })),
        },
        [WEEKEND]: {
            name: '周末大礼',
            group: WELFARE,
            showType: 19832,
            days: 9999,
            about: '周六、周日登录，均有好礼相送。',
            counts: { does: 'own' },
            goals: [1, 2, 3, 4, 5, 6, 7, 8].map(day => ({
                goal: day,
                text: `周末登录第${day}天`,
                reward: price([ITEM.lingfu, 30 * day], [ITEM.skillBook, 1 + day], [ITEM.largePotion, 5 * day]),
            })),
        },
        [ONLINE]: {
            name: '周末在线',
            group: WELFARE,
            showType: NO_PAGE,
            days: 9999,
            about: '',
            counts: { does: 'online' },
            goals: stay.map(([minutes, reward]) => ({ goal: MINUTE * minutes, text: '', reward })),
        },
        [OPENING_GIFT]: {
            name: '开局礼包',
            group: OPENING,
            showType: NO_PAGE,
            days: 9999,
            about: '',
            counts: { does: 'login' },
            goals: [
                {
                    goal: 1,
                    text: '',
                    reward: price([ITEM.soldierBox, 1], [ITEM.potion, 20], [ITEM.boundGold, 2000], [ITEM.lingfu, 50]),
                },
            ],
        },
    },
}));
