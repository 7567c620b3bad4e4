import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { EquipGridData } from '#core/grids/EquipGridData';
import { GridData } from '#core/grids/GridData';

/** A cell for something that another player wears; `record` is left as it is. */
export function viewedCell(position: number | null, record?: { itemId: number } | null): GridData {
    if (position === null) return Object.assign(new GridData(), { hideGrid: true });
    if (!record) return Object.assign(new GridData(), { showHint: false, index: position });
    const cell = Object.assign(new EquipGridData(), record, { index: position, config: cm.item[record.itemId] });
    cell.mohun = gd.bag.getMohunId(cell.extraType ?? null, cell.extraValue ?? null);
    return cell;
}
