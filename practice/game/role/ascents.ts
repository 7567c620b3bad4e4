import type { Ascent, Attributes, PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';

export const levelsOf = ({ ascents }: Role, ascent: Ascent): Record<number, number> => {
    ascents[ascent] ??= {};
    return ascents[ascent];
};

/** What came of an attempt to raise something; `null`: it was refused, and nothing was taken. */
export type Outcome = 'raised' | 'failed' | null;

/** Raises a part of something by a level, for its price. */
export function ascend(server: GameServer, player: Player, ascent: Ascent, part = 0): Outcome {
    const { role, session } = player;
    const levels = levelsOf(role, ascent);
    const level = levels[part] ?? 0;
    const step = server.data.ascents[ascent].step(part, level, role.career);
    if (!step?.cost.length) {
        session.refuse('当前已为最高等级');
        return null;
    }
    if (role.level < (step.level ?? 0)) {
        session.refuse(`需要达到${step.level}级`);
        return null;
    }
    if (!server.chargeAll(player, step.cost)) return null;
    if (server.random() >= (step.chance ?? 1)) return 'failed';
    levels[part] = level + 1;
    server.growth.shape(player);
    server.saves.changed();
    return 'raised';
}

/** What everything that was raised adds to a role. */
export const ascentGains = ({ ascents }: PracticeData, role: Role): Attributes[] =>
    Object.entries(role.ascents).flatMap(([ascent, levels]) => {
        const data = ascents[ascent as Ascent];
        const parts = Object.entries(levels).map(
            ([part, level]) => data.step(Number(part), level, role.career)?.attributes ?? [],
        );
        return [...parts, data.total?.(levels).attributes ?? []];
    });
