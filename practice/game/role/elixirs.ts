/*
 * Turns swallowed elixirs into points that a player spreads over types and can take back by group.
 * The role keeps the day, the number used on it and the free points; the spread itself is a record
 * of levels by type. Requests go through `elixirsOf` where the daily number matters, since that
 * starts a new day when one has come. Spreading and resetting end in `changed`, because they alter
 * the player's attributes, while swallowing only tells the client.
 */
import { dayNumber } from '../activities/calendar';
import type { Attributes, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { rules } from '../rules';
import { levelsOf } from './ascents';
import { PLAIN } from './standing';

/**
 * Comes from the client: entries may be null, and a type may occur twice.
 */
type Points = readonly ({ type: number; count: number } | null)[];

/** Points by elixir, and how many were swallowed today. */
function elixirsOf({ date }: GameServer, { elixirs }: Role): Role['elixirs'] {
    const day = dayNumber(date);
    // Only the daily number starts anew; free points stay. It happens on access, so no request can
    // see yesterday's count.
    if (elixirs.day !== day) Object.assign(elixirs, { day, used: 0 });
    return elixirs;
}

export function tellElixirs(server: GameServer, { role, session }: Player): void {
    const { used, free } = elixirsOf(server, role);
    const spread = levelsOf(role, 'elixirs');
    session.send(232002, {
        usageCount: used,
        remainingPoints: free,
        bean: Object.entries(spread).map(([type, count]) => ({ type: Number(type), count })),
    });
}

/** Answers how many were swallowed; each brings a point. */
export function swallow(server: GameServer, player: Player, count: number): number {
    const elixirs = elixirsOf(server, player.role);
    // With 2 left for today and 5 asked for, 2 are taken and answered. A count of 0 is refused
    // like a used-up day.
    const taken = Math.min(count, rules.elixirs - elixirs.used);
    if (taken <= 0) {
        player.session.refuse('今日次数已用完，明日再来！');
        return 0;
    }
    elixirs.used += taken;
    elixirs.free += taken;
    tellElixirs(server, player);
    return taken;
}

export function spreadElixirs(server: GameServer, player: Player, points: Points): void {
    const { role, session } = player;
    const elixirs = elixirsOf(server, role);
    const spread = levelsOf(role, 'elixirs');
    const wanted = new Map<number, number>();
    // Adds up entries of one type first. Otherwise two entries of 3 would each pass a limit of 5
    // and make 6 together.
    for (const point of points) if (point) wanted.set(point.type, (wanted.get(point.type) ?? 0) + point.count);
    const total = [...wanted.values()].reduce((sum, count) => sum + count, 0);
    // A negative sum is refused, as it would take points off a type and raise the free ones
    // without the price of a reset.
    const fits = [...wanted].every(
        ([type, count]) => count >= 0 && (spread[type] ?? 0) + count <= server.data.elixirs.most(type),
    );
    if (!fits || total > elixirs.free) return session.refuse('可分配点数不足');
    // Zeros are skipped, so a type is in the record only when it has points; `resetElixirs` relies
    // on that to see whether there is anything to give back.
    for (const [type, count] of wanted) if (count) spread[type] = (spread[type] ?? 0) + count;
    elixirs.free -= total;
    changed(server, player);
}

/** Gives all points of a group back, for a price. */
export function resetElixirs(server: GameServer, player: Player, group: number): void {
    const { role, session } = player;
    const { elixirs } = server.data;
    const spread = levelsOf(role, 'elixirs');
    const types = Object.keys(spread).map(Number);
    const own = types.filter(type => elixirs.groupOf(type) === group);
    if (!own.length) return session.refuse('尚未分配点数');
    if (!server.chargeAll(player, elixirs.resetPrice)) return;
    for (const type of own) {
        // The points become free, but the number used today stays, so a reset doesn't allow more
        // elixirs.
        role.elixirs.free += spread[type] ?? 0;
        delete spread[type];
    }
    changed(server, player);
}

function changed(server: GameServer, player: Player): void {
    tellElixirs(server, player);
    server.growth.shape(player);
}

/** Enough points make the official rank worth more. */
export function elixirGains({ ascents, elixirs }: PracticeData, role: Role): Attributes {
    // The result is only the extra, not the rank's own worth: with a share of 0.05, a value of 130
    // brings 6, rounded down from 6.5.
    const share = elixirs.rankRaise(levelsOf(role, 'elixirs'));
    const rank = ascents.rank.step(PLAIN, levelsOf(role, 'rank')[PLAIN] ?? 0, role.career);
    return (rank?.attributes ?? []).map(([id, value]) => [id, Math.floor(value * share)]);
}
