import { quickRecipes } from '../../content/tables/synthesis';
import { tables } from '../../content/tables/tables';
import type { RandomRecipe, RecipeData } from '../game/data';
import { shares } from './items';

const rows = new Map(
    Object.values(tables.compound)
        .flatMap(groups => Object.values(groups).flat())
        .map(row => [row.id, row]),
);

/** How a thing is made, taken apart, or made in one go. */
export function recipeData(id: number): RecipeData | undefined {
    const row = rows.get(id);
    const [product] = shares(row?.product);
    if (!row || !product) return undefined;
    return {
        materials: shares(row.itemid1),
        product,
        chance: (row.probability ?? 0) / 10_000,
        rise: (row.probabilityUp ?? 0) / 10_000,
        charm: shares(row.baiFenbai)[0],
        quick: quick(id),
    };
}

function quick(id: number): RecipeData['quick'] {
    const own = quickRecipes[id];
    if (!own) return null;
    const cheaper = Object.values(quickRecipes).filter(
        ({ quickGrouping, page3 = 0 }) => quickGrouping === own.quickGrouping && page3 < (own.page3 ?? 0),
    );
    return {
        materials: shares(own.quickSynthesis),
        instead: cheaper.reverse().map(({ product, quickSynthesis }) => ({
            itemId: shares(product)[0]?.itemId ?? 0,
            worth: shares(quickSynthesis).map(({ count }) => count),
        })),
    };
}

/** How a thing is drawn from several. */
export function randomRecipe(id: number): RandomRecipe | undefined {
    const row = tables.compound2[id];
    return (
        row && {
            materials: shares(row.itemid1),
            pieces: shares(row.itemid2),
            products: shares(row.product1),
            box: shares(row.boxreward)[0],
            needed: row.bless ?? 0,
            each: row.timesreward ?? 0,
        }
    );
}
