import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';

/** Where an item slot lies; it is part of what is dragged. */
export const Place = { bag: 1, warehouse: 2 } as const;
/** The quick slots of the screen for the mouse, and those of phones. */
export const QUICK_SLOTS: readonly number[] = [6, 33];

export const CELLS_OF_PAGE = 48;

/** For a single tap; a mouse shows tips by itself. */
export function showTip(cell: BagEquipGridData, x: number, y: number): void {
    if (Capability.mobileUI) gd.bag.clickHandler(cell, x, y);
}
