import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { secondSlot } from '#core/logic/slots';
import { ITEM } from '#core/tables/item';

const [CURRENCY, EQUIPMENT] = [1, 2];

/** Whether one of the pieces that a recipe takes can only be one with a soul in it. */
export function comesFromSouls(materials: readonly number[]): boolean {
    for (const itemId of materials) {
        const row = cm.item[itemId];
        if (row?.[ITEM.kind] === CURRENCY) continue;
        if (row?.[ITEM.kind] !== EQUIPMENT) return false;
        const inBag = gd.bag.equipList.filter(piece => piece.itemId === itemId);
        const worn = [row[ITEM.slot], secondSlot(row[ITEM.slot])].flatMap(at => gd.player.getEquipByPos(at ?? 0) ?? []);
        const pieces = [...inBag, ...worn.filter(piece => piece.itemId === itemId)];
        if (!pieces.length) return false;
        if (pieces.every(({ gemId }) => gemId)) return true;
    }
    return false;
}
