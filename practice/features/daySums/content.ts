import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';

const GROUP = 53;
const CENTS = 100;
const DAYS = [1, 2, 3, 4, 5];
const LAST = 7;
/** Goals of the second kind ask for several days at once. */
const SEVERAL = 2;

const sums = [6, 30, 98];
/** The larger sums bring looks, which the page shows. */
const PRIZES = [ITEM.officerBox, cardOf(LOOK.loyal), cardOf(LOOK.jadeGown)];
/** Activity -> cents that count as a day; the first three share a page, and so do the others. */
const FIRST = 53061;
const FESTIVAL = 53071;
export const daySums: Readonly<Record<number, number>> = Object.fromEntries(
    [FIRST, FESTIVAL].flatMap(first => sums.map((yuan, at) => [first + at, CENTS * yuan])),
);

const activity = (id: number, name: string, showType: number, at: number, showGroup = '') => {
    const yuan = sums[at] ?? 0;
    return {
        name,
        group: GROUP,
        showType,
        days: 14,
        showGroup,
        about: '每日累充达标即记一日，累计数日更有大奖。',
        more: { param: String(daySums[id]) },
        counts: { does: 'own' as const },
        goals: [
            ...DAYS.map(day => ({
                goal: day,
                text: `累充${day}天`,
                reward: price([ITEM.lingfu, 5 * yuan + 10 * day], [ITEM.skillBook, at + day], [ITEM.potion, 5 * day]),
            })),
            {
                goal: LAST,
                type: SEVERAL,
                text: `累充${LAST}天，可得大奖`,
                reward: price(
                    [PRIZES[at] ?? ITEM.officerBox, 1],
                    [ITEM.lingfu, 20 * yuan],
                    [ITEM.runeStone, 5 * (at + 1)],
                ),
            },
        ],
    };
};

/** Rewards for days on which so much was recharged. */
export default content(() => ({
    activities: Object.fromEntries(
        sums.flatMap((_, at) => [
            [FIRST + at, activity(FIRST + at, '连日累充', 220, at)],
            [
                FESTIVAL + at,
                activity(FESTIVAL + at, '佳节连充', 22001, at, at ? '' : `${FESTIVAL + 1}#${FESTIVAL + 2}`),
            ],
        ]),
    ),
}));
