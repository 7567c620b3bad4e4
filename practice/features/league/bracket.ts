import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import { DAYS, ROSTER, STAGES } from './content';

/** What clients call the fate of a guild. */
export const FATE = { fights: 0, first: 1, beaten: 2, out: 3, runnerUp: 4, champion: 5 } as const;

export interface Entrant {
    id: number;
    name: string;
    host: number;
    zone: number;
    index: number;
    power: number;
}

export interface Battle {
    id: number;
    stage: number;
    zone: number;
    sides: readonly Entrant[];
    /** `undefined`: it isn't over. */
    winner: Entrant | undefined;
}

const [ZONES, GUILDS] = [4, 16];
const PLACES = ['涿郡', '常山', '南阳', '江东', '西川', '陇右', '辽东', '荆襄'];
const BANDS = ['义勇', '铁骑', '豪杰', '水师', '白马', '青锋', '丹阳', '虎贲'];
const FIRST_ID = 900_000;
const isStranger = ({ id }: Entrant): boolean => id >= FIRST_ID && id < FIRST_ID + 100 * (ZONES + 1);

/** The date whose state of the season is wanted, and whose guilds take part. */
type When = Pick<GameServer, 'date' | 'guilds'>;

/** Each month is one: the months since the year 0. */
export function seasonOf({ date }: Pick<GameServer, 'date'>): number {
    const day = new Date(date);
    return 12 * day.getFullYear() + day.getMonth();
}
export const dayOf = ({ date }: Pick<GameServer, 'date'>): number => new Date(date).getDate();

/** The season's entry of a guild, if it has begun one. */
export const entryOf = ({ date }: Pick<GameServer, 'date'>, guild: GuildRecord | undefined) =>
    guild?.league?.season === seasonOf({ date }) ? guild.league : undefined;

/** A number from 0 to 999 that stays the same for a season. */
const chanceOf = (...parts: readonly number[]): number =>
    parts.reduce((sum, part) => (sum * 31 + part * 7919 + 17) % 1_000_003, 7) % 1000;

/** No two guilds of a season have the same one. */
function nameOf(zone: number, index: number): string {
    const round = Math.floor(index / PLACES.length);
    const band = BANDS[(3 * index + 2 * zone + 4 * round) % BANDS.length];
    return `${PLACES[(index + zone) % PLACES.length]}${band}`;
}

function entrants({ guilds, date }: When, zone: number): Entrant[] {
    const season = seasonOf({ date });
    const strangers = Array.from(
        { length: GUILDS },
        (_, index): Entrant => ({
            id: FIRST_ID + 100 * zone + index,
            zone,
            index,
            power: 100 + chanceOf(season, zone, index),
            host: 1000 * (1 + ((zone + index) % 5)) + 1,
            name: nameOf(zone, index),
        }),
    );
    if (zone !== 1) return strangers;
    // whoever has stayed away from the audition goes on by its name
    const own = guilds.all.filter(guild => {
        const entry = entryOf({ date }, guild);
        return entry && entry.members.length >= ROSTER.least && entry.audition !== false;
    });
    for (const [at, { id, name, members }] of own.slice(0, GUILDS).entries())
        strangers[at * 2] = { id, name, host: 1001, zone, index: at * 2, power: 300 + 40 * members.length };
    return strangers.filter(entrant => entrant !== undefined);
}

/** All battles that are known at a date, in the order of their stages; a stage is over at midnight. */
export function battlesOf(when: When): { battles: Battle[]; guilds: { entrant: Entrant; fate: number }[] } {
    const day = dayOf(when);
    const season = seasonOf(when);
    const battles: Battle[] = [];
    const fates = new Map<Entrant, number>();
    const won = ([first, second]: readonly Entrant[], stage: number): Entrant | undefined => {
        for (const [side, other] of [
            [first, second],
            [second, first],
        ]) {
            const own = when.guilds.all.find(({ id }) => id === side?.id);
            const result = entryOf(when, own)?.bouts[stage];
            if (result !== undefined) return result ? side : other;
        }
        return (first?.power ?? 0) >= (second?.power ?? 0) ? first : second;
    };
    const zones = Array.from({ length: ZONES }, (_, at) => {
        const upper = entrants(when, at + 1);
        for (const entrant of upper) fates.set(entrant, FATE.fights);
        return { zone: at + 1, upper, lower: [] as Entrant[] };
    });
    for (const [stage, { day: stageDay, kind }] of day > DAYS.audition ? STAGES.entries() : []) {
        const isOver = day > stageDay;
        const pools = kind === 'final' ? [finalists(zones)] : zones.map(poolOf(kind));
        for (const { zone, pool } of pools)
            for (let at = 0; at + 1 < pool.length; at += 2) {
                const sides = pool.slice(at, at + 2);
                const winner = isOver ? won(sides, stage) : undefined;
                const loser = sides.find(side => side !== winner);
                battles.push({ id: 100_000 * season + 1000 * stage + 100 * zone + at, stage, zone, sides, winner });
                if (!winner || !loser) continue;
                const own = zones.find(one => one.zone === zone);
                if (own) {
                    own.upper = own.upper.filter(one => one !== loser);
                    own.lower = own.lower.filter(one => one !== loser);
                    if (kind === 'knockout') own.lower.push(loser);
                }
                fates.set(
                    loser,
                    { knockout: FATE.beaten, revival: FATE.out, zone: FATE.out, final: FATE.runnerUp }[kind],
                );
                if (kind === 'final') fates.set(winner, FATE.champion);
            }
        if (!isOver) break;
    }
    return { battles, guilds: [...fates].map(([entrant, fate]) => ({ entrant, fate })) };
}

interface Zone {
    zone: number;
    upper: Entrant[];
    lower: Entrant[];
}

const poolOf =
    (kind: (typeof STAGES)[number]['kind']) =>
    ({ zone, upper, lower }: Zone) => ({
        zone,
        pool: { knockout: upper, revival: lower, zone: [...upper, ...lower], final: [] }[kind],
    });

/** Of those who have won their zones, the guild of players and the strongest of the others; 0 stands for all zones. */
const finalists = (zones: readonly Zone[]) => ({
    zone: 0,
    pool: zones
        .flatMap(({ upper, lower }) => [...upper, ...lower])
        .sort((a, b) => Number(isStranger(a)) - Number(isStranger(b)) || b.power - a.power)
        .slice(0, 2),
});
