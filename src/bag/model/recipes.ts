import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { secondSlot } from '#core/logic/slots';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import type { BagContents } from './BagContents';
import { ItemKind } from './kinds';

const BY_MATERIALS = 2;
/** "item#rate": whoever wears it pays less, by so many ten-thousandths, and the materials for which that holds. */
const DISCOUNT = 35602;
const DISCOUNTED = 35603;

/** Whether a recipe can be made now and brings something better than what is worn. */
export function canMake(bag: BagContents, recipe: Row<'compound'>): boolean {
    const product = cm.item[readNumbers(recipe.product)[0] ?? 0];
    if (recipe.prompt || !recipe.product || (product && isOutdone(product))) return false;
    const isAllowed =
        recipe.type4 === BY_MATERIALS
            ? Logic.checkCostItems(recipe.itemid1, true)
            : Logic.checkCondition(recipe.condition) && Logic.checkCondition(recipe.condition3);
    if (!isAllowed) return false;
    const rate = discountRate();
    const discounted = rate ? readNumbers(globalText(DISCOUNTED)) : [];
    const needed = new Map<number, number>();
    for (const { id, count } of readCost(recipe.itemid1)) {
        const price = discounted.includes(id) ? (count * (10_000 - rate)) / 10_000 : count;
        needed.set(id, (needed.get(id) ?? 0) + price);
    }
    return [...needed].every(([id, count]) => {
        const row = cm.item[id];
        return !row || bag.getCount(id, true, false, false) + wornMaterials(row) >= count;
    });
}

/** Whether the piece worn in a product's position, or the gem in it, is as good already. */
function isOutdone(product: Row<'item'>): boolean {
    const worn = product[ITEM.kind] === ItemKind.equipment && gd.player.getEquipByPos(product[ITEM.slot]);
    if (!worn) return false;
    const rankOf = (itemId = 0): number => cm.item[itemId]?.[ITEM.rank] ?? -1;
    return Math.max(rankOf(worn.itemId), rankOf(worn.gemId)) >= product[ITEM.rank];
}

function discountRate(): number {
    const [itemId = 0, rate = 0] = readNumbers(globalText(DISCOUNT));
    const position = cm.item[itemId]?.[ITEM.slot] ?? 0;
    return itemId && gd.player.getEquipByPos(position)?.itemId === itemId ? rate : 0;
}

/** How many pieces on the player's body can go into a recipe as this material. */
function wornMaterials(row: Row<'item'>): number {
    if (row[ITEM.kind] !== ItemKind.equipment) return 0;
    const id = row[ITEM.id];
    const position = row[ITEM.slot];
    const own = gd.player.getEquipByPos(position);
    const second = gd.player.getEquipByPos(secondSlot(position) ?? 0);
    const twin = row[ITEM.boundTwin];
    const isOwn = own !== undefined && (own.itemId === id || (twin !== 0 && own.itemId === twin) || own.gemId === id);
    return Number(isOwn) + Number(second !== undefined && (second.itemId === id || second.gemId === id));
}
