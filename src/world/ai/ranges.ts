import { gd } from '#core/gd';

/** The thrust, which reaches two cells straight ahead. */
export const THRUST = 11031;
const FAR = 7;
const NEAR = 1;

interface Cell {
    gridX: number;
    gridY: number;
}

/** Whether two cells lie within so many columns and rows of each other. */
export const isClose = (x1: number, y1: number, x2: number, y2: number, rangeX: number, rangeY = rangeX): boolean =>
    Math.abs(x1 - x2) <= rangeX && Math.abs(y1 - y2) <= rangeY;

export const cellsBetween = (from: Cell, to: Cell): number =>
    Math.max(Math.abs(from.gridX - to.gridX), Math.abs(from.gridY - to.gridY));

/** Blades reach the next cell, spells of mages (12…) and Taoists (13…) far. */
const reachOf = (skillId: number): number => (Math.floor(skillId / 1000) > 11 ? FAR : NEAR);

/** Whether a skill reaches from one cell to another. */
export function isInReach(skillId: number, from: Cell, to: Cell): boolean {
    const cells = cellsBetween(from, to);
    if (skillId === THRUST && cells > 0) return gd.map.isCSPos(from.gridX, from.gridY, to.gridX, to.gridY);
    return cells <= reachOf(skillId);
}
