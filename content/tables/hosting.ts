import { ITEM } from './items/ids';
import { table } from './table';

/** What a role earns while its player is away: the better, the higher its level. */
const TIERS = [
    { level: 4, name: '涿郡近郊' },
    { level: 6, name: '涿水密林' },
    { level: 7, name: '虎啸山岗' },
    { level: 8, name: '荒坟野岭' },
    { level: 9, name: '黄巾前哨' },
    { level: 10, name: '黄巾大营' },
];

export const hosting = table(
    'hosting',
    Object.fromEntries(
        TIERS.map(({ level, name }, at) => [
            at + 1,
            {
                id: at + 1,
                condition: String(level),
                condition2: String(level),
                monstername: `${name} ${at + 1}倍`,
            },
        ]),
    ),
);

/** How often the usual yield a role of a level earns; 0: it earns nothing yet. */
export const yieldAt = (level: number): number => TIERS.filter(tier => tier.level <= level).length;

const share = (itemId: number, count: number) => ({ itemId, count: Math.floor(count) });

/** What so many minutes bring, and what their errands bring on top. */
export const hostingPay = (level: number, minutes: number) => ({
    rewards: [
        share(ITEM.boundIngots, yieldAt(level) * minutes),
        share(ITEM.boundGold, 6 * yieldAt(level) * minutes),
        share(ITEM.skillBook, minutes / 10),
        share(ITEM.runeStone, minutes / 20),
        share(ITEM.potion, minutes / 15),
    ].filter(({ count }) => count > 0),
    errands: [share(ITEM.curioBox, minutes / 120), share(ITEM.largePotion, minutes / 60)].filter(
        ({ count }) => count > 0,
    ),
});
