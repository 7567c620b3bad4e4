import type { Ascent, AscentData, AscentStep, Attributes, PracticeData } from '../data';
import { ofFeatures } from '../features';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { partOf } from './partOf';

/** Those of features have names of their own. */
type Name = Ascent | (string & {});

let ladders: Readonly<Record<string, AscentData>> | undefined;
function dataOf({ ascents }: PracticeData, name: Name): AscentData | undefined {
    ladders ??= ofFeatures('ladders');
    return ascents[name as Ascent] ?? ladders[name];
}

const countsOf = (all: Record<string, Record<number, number>>, ascent: Name): Record<number, number> => {
    all[ascent] ??= {};
    return all[ascent];
};

export const levelsOf = ({ ascents }: Role, ascent: Name): Record<number, number> => countsOf(ascents, ascent);

/** How often the next step of a part has failed. */
export const setbacksOf = ({ setbacks }: Role, ascent: Name, part: number): number => setbacks[ascent]?.[part] ?? 0;

export const stepOf = ({ data }: GameServer, role: Role, ascent: Name, part: number): AscentStep | undefined =>
    dataOf(data, ascent)?.step(part, levelsOf(role, ascent)[part] ?? 0, role.career);

/** What came of an attempt to raise something; `null`: it was refused, and nothing was taken. */
export type Outcome = 'raised' | 'failed' | null;

/** Raises a part of something by a level, for its price. `terms`: what the player has chosen to change about it. */
export function ascend(
    server: GameServer,
    player: Player,
    ascent: Name,
    part = 0,
    terms: Partial<AscentStep> = {},
): Outcome {
    const { role, session } = player;
    const own = stepOf(server, role, ascent, part);
    if (!own?.cost.length) {
        session.refuse('当前已为最高等级');
        return null;
    }
    const { cost, level = 0, chance = 1, rise = 0 } = { ...own, ...terms };
    if (role.level < level) {
        session.refuse(`需要达到${level}级`);
        return null;
    }
    if (!server.chargeAll(player, cost)) return null;
    const setbacks = countsOf(role.setbacks, ascent);
    if (server.random() >= chance + rise * setbacksOf(role, ascent, part)) {
        setbacks[part] = setbacksOf(role, ascent, part) + 1;
        return 'failed';
    }
    delete setbacks[part];
    const levels = levelsOf(role, ascent);
    levels[part] = (levels[part] ?? 0) + 1;
    server.growth.shape(player);
    return 'raised';
}

/** What everything that was raised adds to a role. */
export const ascentGains = (data: PracticeData, role: Role): Attributes[] =>
    Object.entries(role.ascents).flatMap(([ascent, levels]) => {
        const ladder = dataOf(data, ascent);
        if (!ladder) return [];
        const parts = Object.entries(levels).flatMap(([position, level]) => {
            const part = Number(position);
            const worn = ladder.needsGear ? role.worn[part] : undefined;
            const step = ladder.step(part, level, role.career);
            if (!step || (ladder.needsGear && !worn)) return [];
            const gear = step.ofGear && worn ? (data.item(worn.itemId)?.attributes ?? []) : [];
            return [step.attributes, partOf(gear, step.ofGear ?? 0)];
        });
        return [...parts, ladder.total?.(levels).attributes ?? []];
    });
