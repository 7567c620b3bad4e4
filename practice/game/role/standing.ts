import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { levelsOf } from './ascents';

/** What has no parts is its own first one. */
export const PLAIN = 0;

/** The row of the fighting spirit; it begins with the first one. */
export const spiritOf = (role: Role): number => (levelsOf(role, 'spirit')[PLAIN] ?? 0) + 1;

/** Tells everybody near of a new rank (67116) or realm (67115). */
export function riseTo({ world }: GameServer, player: Player, message: 67115 | 67116, newValue: number): void {
    world.tell(world.fieldOf(player), player, message, { addPlayers: [], lid: player.lid, newValue });
}
