/** The picture of all small maps, below the built folder. */
export const ATLAS = 'assets/minimap/minimap';

/** Where a map's pictures lie below the built folder: the ground in pieces, and the whole of it. */
export const placesOf = (id: number): [tiles: string, whole: string] => [`assets/map/${id}`, `assets/mapimg/${id}`];
