import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import type { Piece } from './Piece';

/** Rings and bracelets are worn in pairs. */
const SECOND: Readonly<Record<number, number>> = { 2: 9, 3: 10 };

const powerOf = ({ itemId, bestAttBean, jiPinBean }: EquipGridData): number =>
    Logic.getAllPower(cm.item[itemId], bestAttBean, jiPinBean);

/** The worn piece whose place this one would take: of two, the weaker one; none while one place is empty. */
export function wornCounterpart({ slot }: Piece): EquipGridData | null {
    const { equipInfo } = gd.player;
    const worn = equipInfo[slot];
    const second = SECOND[slot];
    if (!slot || !worn || !second) return worn ?? null;
    const other = equipInfo[second];
    if (!other) return null;
    return powerOf(worn) > powerOf(other) ? other : worn;
}
