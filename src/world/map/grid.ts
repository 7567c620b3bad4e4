import { GameDefine } from './GameDefine';

/** Pixels of the scene and walking cells; entities stand in the middle of their cell. */
export const centreX = (column: number): number => (column + 0.5) * GameDefine.MAP_GRID_WIDTH;
export const centreY = (row: number): number => (row + 0.5) * GameDefine.MAP_GRID_HEIGHT;
export const columnAt = (x: number): number => Math.floor(x / GameDefine.MAP_GRID_WIDTH);
export const rowAt = (y: number): number => Math.floor(y / GameDefine.MAP_GRID_HEIGHT);
