/*
 * Reads the level of a ring from the player and the matching row from the table, for the list
 * cells here and for the tempering page. Cost and condition of a step stand in the row of the
 * level from which it starts.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { PieceCell } from '../shared/PieceCell';

/**
 * A position without tempering info counts as level 0.
 */
export const levelOfRing = (position: number): number => gd.player.getCurCuiLianInfo(position)?.level ?? 0;

/** What the ring at a position has reached by tempering. */
export const rowOfRing = (position: number, above = 0): Row<'tejiecuilian'> | undefined =>
    cm.tejiecuilian[position]?.[levelOfRing(position) + above];

/**
 * A row without a cost can't be tempered. Otherwise the cost must be at hand and the condition
 * met.
 */
export function canTemper(position: number): boolean {
    const row = rowOfRing(position);
    return Boolean(row?.needItem) && Logic.checkCostItems(row?.needItem) && Logic.checkCondition(row?.condition);
}

/** A worn special ring, and how far it is tempered. */
export class TeJieCuiLianItem extends PieceCell {
    /**
     * `index` of a worn piece is its position, which is the key for the level.
     */
    protected override describe({ index }: BagEquipGridData): string {
        return Lang.get('淬炼{0}级', levelOfRing(index));
    }

    protected override hasHint({ index }: BagEquipGridData): boolean {
        return canTemper(index);
    }
}
