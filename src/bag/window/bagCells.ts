import type { BagItem } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ITEM } from '#core/tables/item';
import { CELLS_OF_PAGE, Place } from '../places';

/** The cells of one page: what lies in them, the empty ones, and those that are still locked. */
export function listBagCells(page: number): BagEquipGridData[] {
    const { maxItemGridCount, handItemCount, recycleLids } = gd.bag;
    const open = maxItemGridCount - handItemCount;
    const items = arrange(open);
    return Array.from({ length: CELLS_OF_PAGE }, (_, at) => {
        const gridIndex = page * CELLS_OF_PAGE + at;
        const item = items[gridIndex];
        const cell = GridFactory.getEquipGrid(item, Place.bag) ?? new BagEquipGridData();
        const showRed = Boolean(cell.config?.[ITEM.quickUse]); // these give the bag's button its dot
        if (item) return Object.assign(cell, { gridIndex, selected: item.lid.toString() in recycleLids, showRed });
        return Object.assign(
            cell,
            gridIndex < open ? { gridIndex, isNull: true, iconBg: 'common_grid' } : { gridIndex, bagSuo: true },
        );
    });
}

/** Everything in its own cell; what has none that is open and free goes to the first free one, so that it can be reached. */
function arrange(open: number): (BagItem | undefined)[] {
    const { itemList, equipList, handItemGridStartIndex } = gd.bag;
    const cells: (BagItem | undefined)[] = [];
    const astray: BagItem[] = [];
    for (const item of [...itemList, ...equipList]) {
        const { gridIndex } = item;
        if (gridIndex >= handItemGridStartIndex) continue;
        if (gridIndex >= 0 && gridIndex < open && !cells[gridIndex]) cells[gridIndex] = item;
        else astray.push(item);
    }
    let free = 0;
    for (const item of astray) {
        while (cells[free]) free++;
        cells[free] = item;
    }
    return cells;
}
