import { shares } from '../../sample/items';
import { dayNumber } from '../activities/calendar';
import type { Due } from '../activities/due';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { kept } from '../role/kept';

interface DayScore {
    score: number;
    kills: number;
    /** Rewards for kills that were taken. */
    taken: number[];
}

interface Goal {
    readonly id: number;
    readonly needs: number;
    readonly reward: string | undefined;
}

interface Place {
    readonly ranking: number;
    readonly uid: number;
    readonly name: string;
    readonly score: number;
}

/** What players reach in a daily event, and how that ranks them. */
export class EventScores {
    private readonly daysOf: (role: Role) => Record<number, DayScore>;

    /** `name`: under which it is kept. */
    constructor(private readonly name: string) {
        this.daysOf = kept(name, () => ({}) as Record<number, DayScore>);
    }

    today(server: GameServer, role: Role): DayScore {
        const days = this.daysOf(role);
        const day = dayNumber(server.date);
        days[day] ??= { score: 0, kills: 0, taken: [] };
        return days[day];
    }

    /** Rewards that the role has reached on the server's day and not taken. */
    due({ date }: GameServer, { role }: Player, by: 'score' | 'kills', goals: readonly Goal[]): Due[] {
        const today = this.daysOf(role)[dayNumber(date)]; // `today` would begin a day of its own
        return goals
            .filter(({ id, needs }) => today && today[by] >= needs && !today.taken.includes(id))
            .map(({ id, reward }) => ({ name: `${this.name} ${id}`, rewards: shares(reward) }));
    }

    /** The best first. */
    ranked(server: GameServer, by: 'score' | 'kills', day = dayNumber(server.date)): Place[] {
        return server.saves
            .roles()
            .map(role => ({ uid: role.uid, name: role.name, score: this.daysOf(role)[day]?.[by] ?? 0 }))
            .filter(({ score }) => score > 0)
            .sort((a, b) => b.score - a.score)
            .map((place, at) => ({ ...place, ranking: at + 1 }));
    }

    /** On a new day: the places that the player reached on the last one on which he took part, and that day; told once. */
    settle(server: GameServer, { role }: Player): { day: number; score: number; kills: number } | undefined {
        const days = this.daysOf(role);
        const today = dayNumber(server.date);
        const past = Object.keys(days)
            .map(Number)
            .filter(day => day < today && !('isPaid' in (days[day] ?? {})));
        const last = Math.max(...past);
        if (!past.length) return undefined;
        const placeBy = (by: 'score' | 'kills'): number =>
            this.ranked(server, by, last).find(({ uid }) => uid === role.uid)?.ranking ?? 0;
        const places = { day: last, score: placeBy('score'), kills: placeBy('kills') };
        for (const day of past) Object.assign(days[day] ?? {}, { isPaid: true });
        for (const day of Object.keys(days).map(Number)) if (day < today - 7) delete days[day];
        return places;
    }
}
