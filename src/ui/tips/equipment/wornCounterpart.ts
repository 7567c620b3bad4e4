import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { EquipGridData } from '#core/grids/EquipGridData';
import { Logic } from '#core/Logic';
import { secondSlot } from '#core/logic/slots';
import type { Piece } from './Piece';

const powerOf = ({ itemId, bestAttBean, jiPinBean }: EquipGridData): number =>
    Logic.getAllPower(cm.item[itemId], bestAttBean, jiPinBean);

/** The worn piece whose place this one would take: of two, the weaker one; none while one place is empty. */
export function wornCounterpart({ slot }: Piece): EquipGridData | null {
    const { equipInfo } = gd.player;
    const worn = equipInfo[slot];
    const second = secondSlot(slot);
    if (!slot || !worn || !second) return worn ?? null;
    const other = equipInfo[second];
    if (!other) return null;
    return powerOf(worn) > powerOf(other) ? other : worn;
}
