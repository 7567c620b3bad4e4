import { dayNumber } from '../../game/activities/calendar';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { DAILY, products, steps } from './content';

/** Packs of today, days on which any was bought, the last of them, and the rewards that were claimed. */
export const stateOf = kept('dailyPacks', () => ({
    today: [] as number[],
    days: 0,
    last: 0,
    taken: [] as number[],
}));

/** A record of one activity empties those of all others, so whoever sends one sends this after it. */
export function tellDaily({ role, session }: Player): void {
    const { today, days, taken } = stateOf(role);
    session.send(4114, {
        activityId: DAILY,
        totalCount: days,
        count: today.length,
        rewardList: taken,
        giftBean: products.map((product, at) => ({ cfgId: at + 1, rewardCount: Number(today.includes(product)) })),
        tokenBean: steps.map(step => ({
            cfgId: step.days,
            state: taken.includes(step.days) ? 2 : Number(days >= step.days),
        })),
    });
}

export function buyDaily(server: GameServer, player: Player, product: number): void {
    if (!products.includes(product)) return;
    const state = stateOf(player.role);
    const day = dayNumber(server.date);
    state.today.push(product);
    if (state.last !== day) Object.assign(state, { last: day, days: state.days + 1 });
}

export function claimDaily(server: GameServer, player: Player, wanted: number): void {
    const { days, taken } = stateOf(player.role);
    const step = steps.find(one => one.days === wanted);
    if (!step || days < wanted) return player.session.refuse('尚未达成领取条件');
    if (taken.includes(wanted)) return player.session.refuse('奖励已经领取');
    if (!server.activities.give(player, shares(step.reward))) return;
    taken.push(wanted);
    tellDaily(player);
}
