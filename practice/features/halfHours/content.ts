/*
 * Builds an activity with twelve goals from six things: one free gift for each half hour online,
 * and a second set at the same times that also demands 100 yuan paid that day. The condition row
 * for that sum is defined alongside.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { paidToday } from '../../../content/tables/paidToday';

/**
 * The about text spells out the 100, so it has to change with YUAN.
 */
const [ONLINE, WELFARE, HALF_AN_HOUR, YUAN] = [2021, 2, 1800, 100];
/**
 * The order sets time and amount. The first five come as 3 to 7 pieces free and 6 to 10 paid; the
 * box in sixth place, due after 10800 seconds, as 1 and 2.
 */
const things = [ITEM.potion, ITEM.ironOre, ITEM.skillBook, ITEM.runeStone, ITEM.largePotion, ITEM.officerBox];

/** A gift for each half hour, and a second one for those who recharge that day. */
export default content(() => ({
    tables: {
        conditions: {
            [paidToday(YUAN)]: {
                id: Number(paidToday(YUAN)),
                name: '今日累充',
                conditionType: 102,
                conditionParam: String(YUAN),
                txt: `今日累计充值达${YUAN}元`,
            },
        },
    },
    activities: {
        [ONLINE]: {
            name: '在线豪礼',
            group: WELFARE,
            showType: 10006,
            days: 9999,
            about: '每在线半小时可领取一份奖励，每日六份。<br>当日累计充值达100元，另可领取在线豪礼。',
            counts: { does: 'online' },
            goals: [
                ...things.map((thing, at) => ({
                    goal: HALF_AN_HOUR * (at + 1),
                    text: '',
                    reward: price([thing, at < 5 ? 3 + at : 1], [ITEM.boundGold, 400 * (at + 1)], [ITEM.lingfu, 10]),
                })),
                ...things.map((thing, at) => ({
                    goal: HALF_AN_HOUR * (at + 1),
                    text: '',
                    yuan: YUAN,
                    reward: price([ITEM.lingfu, 50 * (at + 1)], [thing, at < 5 ? 6 + at : 2], [ITEM.weaponSoul, 1]),
                })),
            ],
        },
    },
}));
