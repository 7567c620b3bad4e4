import type { PracticeData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';

/** The positions that are strengthened, by their own numbers. */
export const POSITIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

export const levelOf = ({ strength }: Role, position: number): number => strength[position]?.level ?? 0;

/** What the strengthening of all positions adds. */
export function strengthened(data: PracticeData, role: Role) {
    const { career } = role;
    const levels = POSITIONS.map(position => levelOf(role, position));
    return [
        ...POSITIONS.map((position, at) => data.strengthening(career, position, levels[at] ?? 0)),
        { attributes: data.strengtheningSuit(career, Math.min(...levels)) },
    ];
}

/** Sets the level of a position and tells what has come of it. */
export function setStrength(
    { growth }: GameServer,
    player: Player,
    position: number,
    level: number,
    blessing = 0,
): void {
    const success = level > levelOf(player.role, position);
    player.role.strength[position] = { level, blessing };
    player.session.send(13050, { index: position, level, blessing, success });
    if (success) growth.shape(player);
}

/** A stone brings a position to its level; false: it would gain nothing. */
export function strengthenTo(server: GameServer, player: Player, position: number, level: number): boolean {
    if (!server.data.strengthening(player.role.career, position, level)) return false;
    if (levelOf(player.role, position) >= level) {
        player.session.refuse('该部位的强化等级已不低于此玄铁');
        return false;
    }
    setStrength(server, player, position, level);
    return true;
}
