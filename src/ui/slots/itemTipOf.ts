import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { secondSlot } from '#core/logic/slots';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { TipKind } from '../tips/TipsManager';

/** Equipment, books of beasts and fate equipment. */
const SHOWN_AS_EQUIPMENT: readonly number[] = [2, 7, 12];
const [WORN, SHOWN] = [2, 3];
/** Where a cell is shown -> what the tip of equipment offers there. */
const BY_PLACE: Dict<number> = { 1: 1, 29: 8, 37: 10, 44: 14 };

/** The kind of tip for a cell, and where it says that it comes from. */
export function itemTipOf(cell: GridData, row: Row<'item'>): [kind: number, from: number] {
    if (!SHOWN_AS_EQUIPMENT.includes(row[ITEM.kind])) return [TipKind.item, SHOWN];
    const position = row[ITEM.slot];
    const isWorn = [position, secondSlot(position)].some(at => {
        const lid = at && gd.player.equipInfo[at]?.lid;
        return lid && cell.lid?.equals(lid);
    });
    return [TipKind.equipment, BY_PLACE[cell.from] ?? (isWorn ? WORN : SHOWN)];
}
