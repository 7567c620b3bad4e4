/*
 * Sets the rewards for reaching totals of treasure hunts, one list for all hunts and one for
 * generals only. Both become rows of one table for the client, and the server reads the same rows
 * to decide what is due.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { sales } from '../../../content/tables/selling';

export const ALL_HUNTS = 54016;
/** The client knows the one for famous generals by this number. */
export const GENERALS = 200_193;
const GENERAL_HUNT = 54001;

/**
 * The ids key one table, so the two lists must not overlap: all hunts take 1 to 9, generals 11 to
 * 18.
 */
const step = (id: number, actType: number, number: number, times: number, reward: string) => ({
    id,
    actType,
    number,
    times,
    items: reward,
});
/**
 * Both lists pick by position, so moving a row changes rewards in both. At position 7, the 1000th
 * hunt and the 80th general each bring IRON_9 once; only all hunts reach position 8.
 */
const PRIZES = [
    price([ITEM.skillBook, 3]),
    price([ITEM.treasureMap, 3]),
    price([ITEM.boundLingfu, 188]),
    price([ITEM.tigerSoul, 3]),
    price([ITEM.runeStone, 30]),
    price([IRON_6, 2]),
    price([ITEM.dragonSoul, 5]),
    price([IRON_9, 1]),
    price([IRON_9, 3]),
];

/** The first nine are those of all hunts. */
export const steps = [
    ...[1, 50, 100, 200, 300, 500, 750, 1000, 2000].map((times, at) =>
        step(at + 1, ALL_HUNTS, 1, times, PRIZES[at] ?? ''),
    ),
    ...[1, 3, 5, 10, 20, 30, 50, 80].map((times, at) =>
        step(at + 11, GENERALS, at < 4 ? 1 : 2, times, PRIZES[at] ?? ''),
    ),
];

/** Rewards for so many hunts. */
export default content(() => ({
    tables: {
        activitys: sales(
            54,
            {
                id: ALL_HUNTS,
                name: '秘宝好礼',
                showType: 252,
                link: '1#536#54#54003',
                description: '活动期间累计寻宝达到次数，即可领取对应奖励。',
            },
            {
                id: GENERALS,
                name: '名将竞技',
                showType: 20_037,
                link: `1#536#54#${GENERAL_HUNT}`,
                description: '活动期间累计招募名将达到次数，即可领取对应奖励。',
            },
        ),
        treasuryCountCfg: Object.fromEntries(steps.map(row => [row.id, row])),
    },
}));
