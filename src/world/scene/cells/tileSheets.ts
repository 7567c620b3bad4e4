import { constants } from '#core/constants';
import type { MapCell } from '#core/loading/mapFiles';

/** The sheet that a cell's picture lies on, and its name there. */
export type TileSource = readonly [sheet: string, frame: string];

/** The three pictures that a cell may have, from the ground up. */
export const TILE_KINDS = [
    { folder: 'Tiles', number: 'BkImg', area: 'TilesArea' },
    { folder: 'smtiles', number: 'MidImg', area: 'SmTilesArea' },
    { folder: 'Objects', number: 'FrImg', area: 'Area' },
] as const;
export type TileKind = (typeof TILE_KINDS)[number];

/** `null`: the cell has no such picture, or no sheet is known for its area. */
export function tileSource(cell: MapCell | undefined, { folder, number, area }: TileKind): TileSource | null {
    const picture = cell?.[number] ?? -1;
    if (!cell || picture < 0) return null;
    const suffix = cell[area] === 0 ? '' : String(cell[area] + 1);
    const split = constants.AtlasSplitConfigs[folder][suffix];
    if (!split) return null;
    const sheet = `${folder}/${folder}${suffix}_${Math.floor(picture / split) + 1}`;
    return [sheet, `${String(picture).padStart(6, '0')}.png`];
}
