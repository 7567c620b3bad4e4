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
    /** Its places were told. */
    isPaid?: boolean;
}

interface Goal {
    readonly id: number;
    readonly needs: number;
    readonly reward: string | undefined;
}

/** A past day of somebody, and his places on it; 0: none. */
interface Outcome {
    readonly role: Role;
    readonly day: number;
    readonly score: number;
    readonly kills: number;
}

const WEEK = 7;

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
        const today = dayNumber(server.date);
        const known = days[today];
        if (known) return known;
        for (const day of Object.keys(days).map(Number)) if (day < today - WEEK) delete days[day];
        const fresh = { score: 0, kills: 0, taken: [] };
        days[today] = fresh;
        return fresh;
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

    /** At midnight: what everybody has reached on the days that are over; told once. */
    settle(server: GameServer): Outcome[] {
        const today = dayNumber(server.date);
        const past = server.saves.roles().flatMap(role =>
            Object.entries(this.daysOf(role)).flatMap(([key, own]) => {
                const day = Number(key);
                return day < today && !own.isPaid ? { role, own, day } : [];
            }),
        );
        const outcomes = past.map(({ role, day }): Outcome => {
            const placeBy = (by: 'score' | 'kills'): number =>
                this.ranked(server, by, day).find(({ uid }) => uid === role.uid)?.ranking ?? 0;
            return { role, day, score: placeBy('score'), kills: placeBy('kills') };
        });
        for (const { own } of past) own.isPaid = true;
        return outcomes;
    }
}
