/*
 * Decides whether a recipe is worth making and can be made from what the bag holds and the player
 * wears. The product is judged first, then the recipe's conditions, and last the materials are
 * counted.
 */
import { cm } from '#core/cm';
import { materialNeeded, wornMaterials } from '#core/costs/materials';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost, readNumbers } from '#core/text/lists';
import type { BagContents } from './BagContents';
import { ItemKind } from './kinds';

const BY_MATERIALS = 2;

/** Whether a recipe can be made now and brings something better than what is worn. */
export function canMake(bag: BagContents, recipe: Row<'compound'>): boolean {
    const product = cm.item[readNumbers(recipe.product)[0] ?? 0];
    if (recipe.prompt || !recipe.product || (product && isOutdone(product))) return false;
    const isAllowed =
        recipe.type4 === BY_MATERIALS
            ? Logic.checkCostItems(recipe.itemid1, true)
            : Logic.checkCondition(recipe.condition) && Logic.checkCondition(recipe.condition3);
    if (!isAllowed) return false;
    const needed = new Map<number, number>();
    // A cost may name a material twice, so needs are summed first: in `5#6&5#4`, holding 6 would
    // cover each part alone but not the 10.
    for (const material of readCost(recipe.itemid1))
        needed.set(material.id, (needed.get(material.id) ?? 0) + materialNeeded(material));
    return [...needed].every(([id, count]) => {
        const row = cm.item[id];
        // A material without a row in the item table does not block the recipe.
        return !row || bag.getCount(id, true, false, false) + wornMaterials(row) >= count;
    });
}

/** Whether the piece worn in a product's position, or the gem in it, is as good already. */
function isOutdone(product: Row<'item'>): boolean {
    const worn = product[ITEM.kind] === ItemKind.equipment && gd.player.getEquipByPos(product[ITEM.slot]);
    if (!worn) return false;
    const rankOf = (itemId = 0): number => cm.item[itemId]?.[ITEM.rank] ?? -1;
    // Equal rank counts as outdone: a worn piece of rank 3 with a gem of rank 5 rules out a
    // product of rank 5. A missing row ranks -1.
    return Math.max(rankOf(worn.itemId), rankOf(worn.gemId)) >= product[ITEM.rank];
}
