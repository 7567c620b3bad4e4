import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const GROUP = 5;
/** The first one's page shows the others, too. */
const [LOGINS, RECHARGES, CASTLE, NEWS] = [5001, 5002, 5003, 5004];
const TIME = { from: 15, days: 28 };
const WEEK = [1, 2, 3, 4, 5, 6, 7];

/** Gifts for the time after servers were merged; here they come with the third week. */
export default content(() => ({
    activities: {
        [LOGINS]: {
            name: '每日登录',
            group: GROUP,
            showType: 19824,
            ...TIME,
            about: '各路义军会盟涿郡，同庆十四日。',
            showGroup: [RECHARGES, CASTLE, NEWS].join('#'),
            counts: { does: 'login' },
            goals: WEEK.map(day => ({
                goal: day,
                text: `登录第${day}天`,
                reward: price([ITEM.potion, 5 * day], [ITEM.boundLingfu, 10 * day], [ITEM.skillBook, 1]),
            })),
        },
        [RECHARGES]: {
            name: '每日充值',
            group: GROUP,
            showType: 2,
            ...TIME,
            about: '每日充值任意金额，即可领取。',
            counts: { does: 'rechargeToday', daily: 1 },
            goals: WEEK.map(day => ({
                goal: day,
                text: `充值第${day}天`,
                reward: price([ITEM.runeStone, day], [ITEM.lingfu, 20 * day]),
            })),
        },
        [CASTLE]: {
            name: '王城争霸',
            group: GROUP,
            showType: 23,
            ...TIME,
            goals: [],
            about: '首个占领王城的行会，成员皆有厚赏。',
            counts: { does: 'own' },
            more: { param: price([ITEM.dragonSoul, 2], [ITEM.weaponSoul, 3], [ITEM.lingfu, 500]) },
        },
        [NEWS]: {
            name: '会盟公告',
            group: GROUP,
            showType: 999,
            ...TIME,
            goals: [],
            about: '各路义军会盟涿郡，行会、好友与坐骑一切如故。',
            counts: { does: 'own' },
        },
    },
    tables: {
        activebuttons: {
            318: {
                id: 318,
                group: 0,
                index: 318,
                icon: 22,
                showCondition: '3',
                name: '会盟大礼',
                text: '会盟大礼',
                data: `536#${GROUP}`,
            },
        },
    },
}));
