import { dayNumber, unusedOf } from '../activities/calendar';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';

/** What is kept of a player and the bosses. */
export interface BossNotes {
    /** The day since 1970 for which the counts stand. */
    day: number;
    /** Group of bosses -> drops that were taken, and those bought on top. */
    taken: Record<number, number>;
    bought: Record<number, number>;
    /** Challenges on boss maps that are used up, and when the next one comes back, in seconds since 1970. */
    spent: number;
    restoredAt: number;
    /** Rows of the lists that are pinned, and those whose return is announced. */
    pinned: number[];
    announced: number[];
    /** Boss maps with a reminder, and with double rewards. */
    reminded: number[];
    doubled: number[];
    /** Bounty -> monster -> kills, and the bounties that are paid. */
    kills: Record<number, Record<number, number>>;
    paid: number[];
}

const fresh = (): BossNotes => ({
    day: 0,
    taken: {},
    bought: {},
    spent: 0,
    restoredAt: 0,
    pinned: [],
    announced: [],
    reminded: [],
    doubled: [],
    kills: {},
    paid: [],
});

/** The player's notes; a new day begins its counts anew, but for what was bought and not used. */
export function notesOf(server: GameServer, { role }: Player): BossNotes {
    role.bosses ??= fresh();
    const day = dayNumber(server.date);
    const { taken, bought } = role.bosses;
    if (role.bosses.day !== day) {
        const unused = server.data.bossClaims.map(({ group, free }) => {
            const count = bought[group] ?? 0;
            return [group, unusedOf(count, free + count - (taken[group] ?? 0))];
        });
        Object.assign(role.bosses, { day, taken: {}, bought: Object.fromEntries(unused) });
    }
    return role.bosses;
}

/** Puts an entry on a list or takes it off. */
export function mark(list: number[], entry: number, isOn: boolean): void {
    const at = list.indexOf(entry);
    if (isOn && at < 0) list.push(entry);
    else if (!isOn && at >= 0) list.splice(at, 1);
}
