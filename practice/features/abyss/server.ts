/*
 * Runs the abyss on the server: a request names a door, enter charges the leader and seats the
 * party, and one RunKind serves the runs of both doors. While a run lasts, tell reports its wave,
 * the time limit of the last wave and the ranks by damage. When it is won, the first member to be
 * handled has the cards drawn for all, and the others find the same draw by their run. Both maps
 * are keyed weakly by run, so a finished run can be collected along with its entries.
 */
import type { In } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Run } from '../../game/instances/Run';
import type { RunKind } from '../../game/instances/RunKind';
import { shares } from '../../sample/items';
import { COIN, cardAt, cardsOf, DOORS } from './content';

const PLACE = { x: 22, y: 24 };
const PARTY = 5;
/** The last wave must fall within so many seconds, or the abyss closes in; 0: it runs, 1: too late, 2: done. */
const ELITE = { within: 60, runs: 0, late: 1, done: 2 };
const MOST_RUNS = 20;
const long = Long.createLongFromNumber;

type Past = NonNullable<In<71082>[number]>;
/**
 * Newest first and at most MOST_RUNS long; kept in memory only.
 */
const past: Past[] = [];
/** Run -> when its last wave has come, in seconds. */
const eliteSince = new WeakMap<Run, number>();
/** Run -> each member's card. */
const drawn = new WeakMap<Run, NonNullable<In<83016>[number]>[]>();

/**
 * The cast hides that an unknown id gives undefined, so callers have to reckon with that
 * themselves.
 */
const doorAt = (id: number) => DOORS[id as keyof typeof DOORS];

/**
 * Waves count from 1. With 6 foes planned and 4 left, killCount is 2; it stays at 0 if there are
 * more foes than planned.
 */
function tell(run: Run, { session }: Player): void {
    const { waves } = run.plan;
    const totalCount = waves[run.wave - 1]?.count ?? 0;
    session.send(83017, {
        wave: run.wave,
        totalWave: waves.length,
        totalCount,
        killCount: Math.max(0, totalCount - run.foes.size),
    });
    // Unset until everySecond has seen the last wave, so no time limit is sent before.
    const since = eliteSince.get(run);
    if (since) {
        const endTime = since + ELITE.within;
        // An empty field counts as done whatever the time. With foes left and a start at second
        // 1000, second 1059 still runs and 1060 is late.
        const result = run.foes.size ? (run.server.seconds < endTime ? ELITE.runs : ELITE.late) : ELITE.done;
        session.send(71076, { result, endTime });
    }
    const ranks = [...run.seats.values()].sort((a, b) => b.damage - a.damage);
    session.send(71071, { ranks: ranks.map(({ name, damage }, at) => ({ rank: at + 1, name, hurt: long(damage) })) });
}

/** Everybody's card is drawn at the end; each is told of all of them. */
function cards(run: Run): NonNullable<In<83016>[number]>[] {
    const known = drawn.get(run);
    if (known) return known;
    const { random, date } = run.server;
    const own = cardsOf(run.id);
    // Each row is equally likely: of six cards, a random 0.5 gives floor(3) = 3, the fourth row.
    const all = run.members.map(({ lid, name }) => ({
        uid: long(lid),
        roleName: name,
        cfgId: own[Math.floor(own.length * random())] ?? 0,
    }));
    // Kept before anyone is paid, so that the next member's ending neither draws again nor adds
    // the run to the list twice.
    drawn.set(run, all);
    const names = run.members.map(({ name }) => name);
    past.unshift({ time: long(date), roleName: names[0] ?? '', groupTeamName: names });
    // Math.min matters while the list is short: setting a greater length would fill it with holes.
    past.length = Math.min(past.length, MOST_RUNS);
    return all;
}

const door: RunKind = {
    sides: [{ seats: PARTY }],
    wavesFrom: PLACE,
    tell,
    everySecond(run) {
        // Only the first second of the last wave is noted; without the check the deadline would
        // move on each second.
        if (run.wave === run.plan.waves.length && !eliteSince.has(run)) eliteSince.set(run, run.server.seconds);
    },
    ended(run, player, hasWon) {
        if (!hasWon) return run.tellOutcome(player, hasWon);
        const all = cards(run);
        // The uid is a Long for the message and must become a number to be compared with lid.
        const own = all.find(({ uid }) => uid.toNumber() === player.lid);
        const { coins = 0 } = doorAt(run.id) ?? {};
        run.server.instances.pay(player, [...shares(cardAt(own?.cfgId ?? 0)), { itemId: COIN, count: coins }]);
        // Moves on the achievements that count wins of this very door.
        run.server.tasks.count(player, 'win', run.id);
        run.tellResult(player, 83016, all);
    },
};

/** The leader takes along who is in the party, near enough in level, and pays for all. */
function enter(server: GameServer, player: Player, id: number): void {
    const [itemId = 0, count = 0] = doorAt(id)?.price ?? [];
    if (player.bag.total(itemId) < count) return void server.charge(player, itemId, count); // says what is short
    // The price is checked before and taken only after the run has opened, so a refused entry
    // costs nothing.
    const run = server.instances.enter(player, id);
    if (!run) return;
    server.charge(player, itemId, count);
    for (const member of server.players()) {
        // Without the first check, a leader who has no team would take along everybody else who
        // has none.
        if (!player.teamId || member.teamId !== player.teamId || member === player || member.field) continue;
        if (member.hp > 0 && run.freeSide()) server.instances.join(member, run, 1);
    }
}

export default feature({
    runs: Object.fromEntries(Object.keys(DOORS).map(id => [id, door])),
    requests: {
        71077({ server, player }, entry) {
            // Entries count from 1: entry 1 is 160190 and 2 is 160191. Any other gives NaN, for
            // which doorAt finds no door, and nobody enters.
            const id = Number(Object.keys(DOORS)[entry - 1]);
            if (player?.session.understands(doorAt(id) !== undefined)) enter(server, player, id);
        },
        71081: session => session.send(71082, past),
    },
});
