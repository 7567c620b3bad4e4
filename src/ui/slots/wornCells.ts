import { gd } from '#core/gd';
import { GridData } from '#core/grids/GridData';

/** Where the player's own worn pieces lie; it is part of what is dragged. */
export const WORN = 7;

/** What the slot of a position shows: the piece that is worn there, an empty slot, or with `null` nothing at all. */
export function wornCell(position: number | null): GridData {
    if (position === null) return Object.assign(new GridData(), { hideGrid: true });
    const piece = gd.player.equipInfo[position];
    if (!piece) return Object.assign(new GridData(), { showHint: false, index: position, from: WORN });
    const mohun = gd.bag.getMohunId(piece.extraType ?? null, piece.extraValue ?? null);
    return Object.assign(piece, { showHint: false, from: WORN, mohun });
}
