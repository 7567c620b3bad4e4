import { dailyPay, onlineGift, samples } from '../../content/tables/activities';
import { tables } from '../../content/tables/tables';
import type { ActivityData, DailyGift } from '../game/data';
import { shares } from './items';

/** Those that pay for goals. */
const counted: readonly ActivityData[] = Object.entries(samples).map(
    ([id, { group, from = 1, days, listed = days, counts, goals }]) => ({
        id: Number(id),
        group,
        from,
        days,
        listed,
        does: counts.does,
        daily: 'daily' in counts ? counts.daily : 0,
        whats: 'monsters' in counts ? counts.monsters : [],
        goals: goals.map(({ goal, reward, type = 1, yuan = 0 }, at) => ({
            id: onlineGift(Number(id), at),
            type,
            goal,
            yuan,
            rewards: shares(reward),
        })),
    }),
);

const ALWAYS = { from: 1, days: 100_000, listed: 100_000 };

/** Stores, draws and others have no goals; clients hear of them all the same, and look themselves whether they run. */
const others = Object.values(tables.activitys ?? {}).flatMap(({ id = 0, group = 0 }): ActivityData[] =>
    id in samples ? [] : [{ id, group, ...ALWAYS, does: 'own', daily: 0, whats: [], goals: [] }],
);

/** All activities, as the practice world tells of them. */
export const activities: readonly ActivityData[] = [...counted, ...others];

export const dailyGifts: readonly DailyGift[] = Object.values(dailyPay).map(({ id = 0, money = 0, reward }) => ({
    id,
    money,
    rewards: shares(reward),
}));

export function fundPrice(activity: number): number {
    const counts = samples[activity]?.counts;
    return counts?.does === 'fund' ? (counts.price ?? 0) : 0;
}

/** Each fund's first day names what is paid for it. */
export function fundOf(product: number): number {
    const funds = Object.entries(tables.activitytouzi ?? {});
    return Number(funds.find(([, days]) => product > 0 && days[0]?.recharge === product)?.[0] ?? 0);
}
