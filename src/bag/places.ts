import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';

/** Where an item slot lies; it is part of what is dragged. */
export const Place = { bag: 1, warehouse: 2, quickSlot: 33 } as const;

export const CELLS_OF_PAGE = 48;

/** For a single tap; a mouse shows tips by itself. */
export function showTip(cell: BagEquipGridData, x: number, y: number): void {
    if (Capability.mobileUI) gd.bag.clickHandler(cell, x, y);
}
