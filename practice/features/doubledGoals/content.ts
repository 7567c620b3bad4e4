/*
 * Defines two activities, one counting kills and one counting logins, whose goals each carry a
 * plain reward and an `extra`. The product sold here is the pass that opens the `extra` of both.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const GROUP = 52;
export const PRODUCT = 340;
/**
 * The server doubles just these two ids; the `extra` of a further activity would stay closed until
 * it is listed there.
 */
export const [TROOPS, WEEKEND] = [52051, 52052];

/**
 * Rewards grow with the place in the list: the third goal, 60 kills, pays 1500 bound gold, and
 * with the pass 60 lingfu and 3 skill books.
 */
const KILLS = [10, 30, 60, 100, 150, 220, 300, 400, 520, 660];
const DAYS = [1, 2, 3, 4, 5, 6, 7];

/** Goals that pay twice once their pass was bought. */
export default content(() => ({
    global: { 43151: String(PRODUCT) },
    activities: {
        [TROOPS]: {
            name: '犒赏三军',
            group: GROUP,
            showType: 511,
            days: 14,
            about: '讨伐野外强敌，犒赏三军；解锁战令，赏赐加倍。',
            counts: { does: 'kill' as const, monsters: [] },
            goals: KILLS.map((goal, at) => ({
                goal,
                text: '击败怪物',
                reward: price([ITEM.boundGold, 500 * (at + 1)], [ITEM.potion, 5]),
                extra: price([ITEM.lingfu, 20 * (at + 1)], [ITEM.skillBook, 1 + at]),
            })),
        },
        [WEEKEND]: {
            name: '每日犒赏',
            group: GROUP,
            showType: 100224,
            days: 14,
            about: '每日登录即有犒赏；解锁战令，赏赐加倍。',
            counts: { does: 'login' as const },
            goals: DAYS.map(goal => ({
                goal,
                text: `登录${goal}天`,
                reward: price([ITEM.ironOre, 2 * goal]),
                extra: price([ITEM.lingfu, 30 * goal], [ITEM.runeStone, goal]),
            })),
        },
    },
    tables: {
        recharge: { [PRODUCT]: { id: PRODUCT, rmb: 68, name: '犒赏战令', desc: '犒赏战令', chongzhileixing: 2 } },
    },
}));
