import type { Player } from '../field/Player';
import type { Role } from '../Role';
import { kept } from './kept';

/** The kind of looks that are ridden. */
export const MOUNT = 5;

const stableOf = kept('mounts', () => ({ chosen: 0 }));

export function tellMount({ role, session }: Player): void {
    session.send(224002, { cfgId: 0, titleId: stableOf(role).chosen, exp: 0, suitLevel: 0 });
}

/** The mount that the player gets on; 0: none. */
export function chooseMount(player: Player, id: number): void {
    stableOf(player.role).chosen = id;
    tellMount(player);
}

export const isRiding = ({ wornLooks }: Role): boolean => MOUNT in wornLooks;
