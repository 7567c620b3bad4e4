/*
 * Lets players draw from a chosen group with the money they paid on the day. No balance is stored:
 * `left` works it out from the day's payments minus the counted draws times their prices, so
 * raising a count is what spends the money. Counts and past draws are kept with the role, and
 * `todayOf` clears the counts on first use on another day. Draws that a player did not make are
 * worked out by `due`.
 */
import { Long } from '#net/messages/Long';
import { dayNumber } from '../../game/activities/calendar';
import { type Due, LAST_DAY } from '../../game/activities/due';
import { draw, pick } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Role } from '../../game/Role';
import { kept } from '../../game/role/kept';
import { groups, MOST, PICK } from './content';

interface Drawn {
    /** In ms. */
    time: number;
    name: string;
    cfgId: number;
}

/**
 * Limits both what is kept for a player and what is sent in one message.
 */
const SHOWN = 20;
const drawnBy = kept('pickWheel', () => ({ day: 0, counts: [] as number[], drawn: [] as Drawn[] }));

/** Draws count for the day on which they were paid. */
function todayOf(server: GameServer, role: Role) {
    // Changes the kept object itself, so callers can write to the result. `drawn` is left alone
    // and outlives the day.
    const own = drawnBy(role);
    const day = dayNumber(server.date);
    return own.day === day ? own : Object.assign(own, { day, counts: groups.map(() => 0) });
}

const sent = (all: readonly Drawn[]) =>
    all.slice(0, SHOWN).map(one => ({ ...one, time: Long.createLongFromNumber(one.time) }));

function tell(server: GameServer, { role, session }: Player): void {
    // Counts of [0, 1, 0] are sent as the single entry { key: 2, value: 1 }, with a total of 1.
    const { counts, drawn } = todayOf(server, role);
    session.send(4229, {
        activityId: PICK,
        beans: sent(drawn),
        useCount: counts.reduce((sum, count) => sum + count, 0),
        bean: counts.flatMap((value, at) => (value ? { key: at + 1, value } : [])),
    });
}

/** What is left of today's money, in cents. */
function left(server: GameServer, { role }: Player): number {
    // Payments of another day count as nothing. With 30 yuan paid and one draw from the first
    // group, 3000 - 600 = 2400 cents are left, too little for the second.
    const { day, today = 0, coinsToday = 0 } = role.paid ?? {};
    const paid = day === dayNumber(server.date) ? 100 * (today + coinsToday) : 0;
    return todayOf(server, role).counts.reduce((rest, count, at) => rest - count * (groups[at]?.[0]?.money ?? 0), paid);
}

export default feature({
    welcome: tell,
    /** What the day's money still pays is drawn for the player, from the best group that it reaches. */
    due(server, player) {
        // Works on local sums and leaves the counts alone. With 140 yuan and no draws so far it
        // takes one prize for 98, one for 30 and two for 6.
        const won: Due[] = [];
        let money = left(server, player);
        const drawn = todayOf(server, player.role).counts.reduce((sum, count) => sum + count, 0);
        while (drawn + won.length < MOST) {
            // Reversed on a copy, since `groups` is shared. The first row can speak for its group
            // because all its rows cost the same.
            const lots = [...groups].reverse().find(([lot]) => lot && lot.money <= money);
            const prize = lots && pick(server.random, lots);
            if (!prize) break;
            money -= prize.money;
            won.push({ name: `picked ${won.length}`, rewards: [prize], until: LAST_DAY });
        }
        return won;
    },
    newDay: tell,
    requests: {
        4226({ server, player }, id) {
            if (player && id === PICK) tell(server, player);
        },
        4227({ server, player }, id, group) {
            // The client counts groups from 1.
            const lots = groups[group - 1];
            if (!player?.session.understands(id === PICK && lots !== undefined) || !lots) return;
            const own = todayOf(server, player.role);
            // The limit covers the draws of all groups together.
            if (own.counts.reduce((sum, count) => sum + count, 0) >= MOST) return player.session.refuse('次数已达上限');
            if (left(server, player) < (lots[0]?.money ?? 0)) return player.session.refuse('抽奖次数不足');
            // No cost is passed, because the payment is settled by the count below. If nothing is
            // drawn, nothing is counted.
            const [won] = draw(server, player, { id, lots, cost: () => [] }, 1) ?? [];
            if (!won) return;
            own.counts[group - 1] = (own.counts[group - 1] ?? 0) + 1;
            own.drawn = [{ time: server.date, name: player.role.name, cfgId: won.id }, ...own.drawn].slice(0, SHOWN);
            player.session.send(4230, { activityId: id, cfgId: won.id });
            tell(server, player);
        },
        4228({ server, player }, id) {
            if (!player || id !== PICK) return;
            // Uses the kept draws directly, so those of earlier days are included. `flatMap`
            // builds a new list, and sorting it leaves the saved ones in their order.
            const all = server.saves.roles().flatMap(role => drawnBy(role).drawn);
            player.session.send(4231, { activityId: id, beans: sent(all.sort((a, b) => b.time - a.time)) });
        },
    },
});
