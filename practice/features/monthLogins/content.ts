import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const [LOGINS, WELFARE, DAYS, WEEK] = [2011, 2, 28, 7];

/** What the days of a week bring, before the last one. */
const things = [ITEM.potion, ITEM.ironOre, ITEM.rations, ITEM.returnScroll, ITEM.largePotion, ITEM.skillBook];
const prizes = [ITEM.soldierBox, ITEM.officerBox, ITEM.curioBox, ITEM.treasureBox];

/** Four weeks of logins, each of which ends with a box. */
export default content(() => ({
    activities: {
        [LOGINS]: {
            name: '月度登录',
            group: WELFARE,
            showType: 19824,
            days: 9999,
            about: '累计登录二十八日，日日有礼，逢七更有宝箱。',
            counts: { does: 'login' },
            goals: Array.from({ length: DAYS }, (_, at) => {
                const [week, day] = [Math.floor(at / WEEK), at % WEEK];
                const thing = things[day];
                return {
                    goal: at + 1,
                    text: `累计登录${at + 1}天`,
                    more: { index: at + 1 },
                    reward: thing
                        ? price([thing, 3 * (week + 1)], [ITEM.boundGold, 300 * (at + 1)])
                        : price([prizes[week] ?? ITEM.treasureBox, 1], [ITEM.lingfu, 50 * (week + 1)]),
                };
            }),
        },
    },
}));
