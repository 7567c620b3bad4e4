import { cm } from '../cm';
import { gd } from '../gd';
import { globalText } from '../globalValue';
import { secondSlot } from '../logic/slots';
import { ITEM } from '../tables/item';
import type { Row } from '../tables/Row';
import { type Amount, readNumbers } from '../text/lists';

const EQUIPMENT = 2;
/** "item#rate": whoever wears it pays less, by so many ten-thousandths, and the materials for which that holds. */
const DISCOUNT = 35602;
const DISCOUNTED = 35603;

/** How many of a material a recipe asks of the player. */
export function materialNeeded({ id, count }: Amount): number {
    const [itemId = 0, rate = 0] = readNumbers(globalText(DISCOUNT));
    const position = cm.item[itemId]?.[ITEM.slot] ?? 0;
    if (!itemId || gd.player.getEquipByPos(position)?.itemId !== itemId) return count;
    return readNumbers(globalText(DISCOUNTED)).includes(id) ? (count * (10_000 - rate)) / 10_000 : count;
}

/** How many pieces on the player's body can go into a recipe as this material. */
export function wornMaterials(row: Row<'item'>): number {
    if (row[ITEM.kind] !== EQUIPMENT) return 0;
    const id = row[ITEM.id];
    const position = row[ITEM.slot];
    const own = gd.player.getEquipByPos(position);
    const second = gd.player.getEquipByPos(secondSlot(position) ?? 0);
    const twin = row[ITEM.boundTwin];
    const isOwn = own !== undefined && (own.itemId === id || (twin !== 0 && own.itemId === twin) || own.gemId === id);
    return Number(isOwn) + Number(second !== undefined && (second.itemId === id || second.gemId === id));
}
