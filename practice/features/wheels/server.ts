import { Long } from '#net/messages/Long';
import { ITEM } from '../../../content/tables/items/ids';
import { calendar, dayNumber } from '../../game/activities/calendar';
import { bookOf, type DrawRule, draw, drawsDue, type Lot, winsOf } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { EGGS, MONEY, RANK, RANKED, SEEKING, WHEELS, type Wheel } from './content';

const [NONE, DAYS] = [-1, 14];

const stateOf = kept('wheels', () => ({
    /** Yuan since the wheels stand. */
    paid: 0,
    /** For each map that was dug after. */
    points: 0,
    /** How often the prizes of a wheel have come back. */
    passes: {} as Record<number, number>,
    /** The eggs that were opened, in the order of what they held. */
    eggs: [] as number[],
    /** How much the money wheel has paid. */
    won: 0,
    /** Tier by tier: on how many days it was reached, and when last. */
    tiers: RANKED.tiers.map(() => ({ count: 0, time: 0 })),
}));

const passOf = ({ role }: Player, id: number): number => stateOf(role).passes[id] ?? 0;

/** What lies on the wheel now. */
function lotsOf(server: GameServer, player: Player, id: number, wheel: Wheel): readonly Lot[] {
    const { lots, renewed, costs = [] } = wheel;
    if (id === MONEY) {
        const [, price = 0] = costs[bookOf(server, player.role, id).won.length] ?? [];
        return lots.map(lot => ({ ...lot, count: (price * lot.count) / 100 }));
    }
    return renewed && passOf(player, id) > 0 ? [renewed, ...lots.slice(1)] : lots;
}

/** How many draws the player has earned so far; `undefined`: nobody counts them. */
function earned({ role }: Player, { earns, points, lots, passes = 0 }: Wheel): number | undefined {
    if (points) return Math.min(Math.floor(stateOf(role).points / points), lots.length * (1 + passes));
    return earns && 1 + earns.filter(sum => sum <= stateOf(role).paid).length;
}

/** What is missing for the next draw. */
function missing({ role }: Player, { earns = [], unit = 1, points }: Wheel): number {
    const { paid, points: own } = stateOf(role);
    if (points) return points - (own % points);
    const next = earns.find(sum => sum > paid);
    return next ? Math.round((next - paid) * unit) : 0;
}

/** `thisIndex`: the cell that was just won. */
function tell(server: GameServer, player: Player, activityId: number, thisIndex = NONE): void {
    const wheel = WHEELS[activityId];
    if (!wheel) return;
    const { role, session } = player;
    const { won, total } = bookOf(server, role, activityId);
    const { eggs, won: money } = stateOf(role);
    const pass = passOf(player, activityId);
    const isTop = (item: number): boolean => wheel.top?.some(at => wheel.lots[at]?.itemId === item) === true;
    const top = winsOf(server, activityId).filter(({ itemId }) => isTop(itemId));
    const { itemId = 0, count = 0 } = (pass > 0 && wheel.renewed) || {};
    session.send(4087, {
        activityId,
        thisIndex,
        alreadyExtractIndex: won,
        roundTimes: won.length,
        canDrawCount: Math.max(0, (earned(player, wheel) ?? 0) - total),
        extraRechargeCount: missing(player, wheel),
        totalRound: (wheel.passes ?? 0) - pass,
        reward: activityId === MONEY && money ? [{ itemId: ITEM.boundLingfu, count: money }] : [],
        preReward:
            activityId === EGGS
                ? won.map((prize, at) => `${prize}#${eggs[at]}`)
                : itemId
                  ? [`0#${itemId}#${count}`]
                  : [],
        beans: top.reverse().map(({ name, itemId, count }) => ({ name, items: [`${itemId}#${count}`] })),
    });
}

function ruleOf(server: GameServer, player: Player, id: number, wheel: Wheel): DrawRule {
    const price = wheel.costs?.[bookOf(server, player.role, id).won.length];
    const count = earned(player, wheel);
    return {
        id,
        lots: lotsOf(server, player, id, wheel),
        isOnce: true,
        cost: () => (price ? [{ itemId: price[0], count: price[1] }] : []),
        ...(count !== undefined && { earned: () => count }),
    };
}

/** Turns a wheel once; the number of what was won. */
function turn(server: GameServer, player: Player, id: number, reason?: number): number | undefined {
    const wheel = WHEELS[id];
    if (!wheel) return undefined;
    const rule = ruleOf(server, player, id, wheel);
    const [won] = draw(server, player, { ...rule, ...(reason && { reason }) }, 1) ?? [];
    if (won && id === MONEY) stateOf(player.role).won += won.count;
    return won && rule.lots.indexOf(won);
}

/** All prizes have been won: they come back as often as the wheel allows. */
function renew(server: GameServer, player: Player, id: number): void {
    const { won } = bookOf(server, player.role, id);
    const { lots = [], passes = 0 } = WHEELS[id] ?? {};
    if (won.length < lots.length || passOf(player, id) >= passes) return;
    won.length = 0;
    stateOf(player.role).passes[id] = passOf(player, id) + 1;
    tell(server, player, id);
}

/** The wheel of points has no passes, but days on which its points were earned. */
function tellRanked(server: GameServer, { role, session }: Player, thisIndex = NONE): void {
    const end = new Date(server.date);
    end.setHours(0, 0, 0, 0);
    end.setDate(end.getDate() + DAYS + 1 - calendar(role, server.date).day);
    session.send(4213, {
        activityId: RANK,
        thisIndex,
        alreadyExtractIndex: bookOf(server, role, RANK).won,
        round: 1,
        scores: stateOf(role).tiers.flatMap(({ count, time }, index) =>
            count ? { index, count, lastGetTime: Long.createLongFromNumber(time) } : [],
        ),
        endDay: Long.createLongFromNumber(end.getTime() / 1000),
    });
}

/** How many draws the player's points have paid for so far; each costs more than the last. */
function earnedByPoints({ role }: Player): number {
    const { tiers, costs } = RANKED;
    let points = stateOf(role).tiers.reduce((sum, { count }, at) => sum + count * (tiers[at]?.points ?? 0), 0);
    return costs.filter(cost => {
        points -= cost;
        return points >= 0;
    }).length;
}

const RANK_RULE: DrawRule = {
    id: RANK,
    lots: RANKED.lots,
    isOnce: true,
    cost: () => [],
    earned: (_, player) => earnedByPoints(player),
};

function turnRanked(server: GameServer, player: Player): void {
    if (earnedByPoints(player) <= bookOf(server, player.role, RANK).total) return player.session.refuse('积分不足');
    const [prize] = draw(server, player, RANK_RULE, 1) ?? [];
    if (prize) tellRanked(server, player, RANKED.lots.indexOf(prize) + 1);
}

function tellAll(server: GameServer, player: Player): void {
    for (const id of Object.keys(WHEELS)) tell(server, player, Number(id));
    tellRanked(server, player);
}

export default feature({
    welcome: tellAll,
    due(server, player) {
        const free = Object.entries(WHEELS).filter(([, { costs }]) => !costs);
        const rules = free.map(([id, wheel]) => {
            const rule = ruleOf(server, player, Number(id), wheel);
            return { ...rule, isOnce: !wheel.passes }; // its prizes come back
        });
        return [...rules, RANK_RULE].flatMap(rule => drawsDue(server, player, rule));
    },
    newDay: tellAll,
    paid(server, player, _product, yuan) {
        const state = stateOf(player.role);
        state.paid += yuan;
        const { today = 0, coinsToday = 0 } = player.role.paid ?? {};
        const isToday = (time: number): boolean => dayNumber(time) === dayNumber(server.date);
        for (const [at, { yuan: needed, most }] of RANKED.tiers.entries()) {
            const tier = state.tiers[at];
            if (!tier || today + coinsToday < needed || tier.count >= most || isToday(tier.time)) continue;
            Object.assign(tier, { count: tier.count + 1, time: server.date });
        }
        tellAll(server, player);
    },
    did(server, player, deed, what, times) {
        if (deed !== 'use' || what !== ITEM.treasureMap) return;
        stateOf(player.role).points += times;
        tell(server, player, SEEKING);
    },
    requests: {
        4088({ server, player }, id) {
            if (!player?.session.understands(id === RANK || (id in WHEELS && id !== EGGS))) return;
            if (id === RANK) return turnRanked(server, player);
            const won = turn(server, player, id);
            if (won === undefined) return;
            tell(server, player, id, won);
            renew(server, player, id);
        },
        4291({ server, player }, id, egg) {
            const isEgg = id === EGGS && egg < (WHEELS[EGGS]?.lots.length ?? 0);
            if (!player?.session.understands(isEgg)) return;
            const { eggs } = stateOf(player.role);
            const won = eggs.includes(egg) ? undefined : turn(server, player, id, REASON.plain);
            if (won === undefined) return;
            eggs.push(egg);
            tell(server, player, id, won);
        },
    },
});
