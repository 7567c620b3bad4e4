import { fusions, OUTFIT_SUITS, outfitSuits } from '../../content/tables/outfits';
import type { OutfitData, OutfitGem } from '../game/data';
import { attributesIn, itemData, shares } from './items';

const gems = new Map(
    Object.values(fusions).map(({ itemId = 0, fuhuenType = 1, type = 0, level = 0, costR, costC }) => {
        const gem: OutfitGem = {
            kind: fuhuenType,
            type,
            level,
            fusion: shares(costR),
            split: shares(costC),
            attributes: itemData(itemId)?.attributes ?? [],
        };
        return [itemId, gem];
    }),
);
const ATTACK = [4, 5, 92, 93, 94, 95];

/** Outfits whose pieces take gems. */
export const outfits: OutfitData = {
    gem: id => gems.get(id),
    suit(kind, levels) {
        const row = Object.values(outfitSuits)
            .filter(({ type, allLevel = 0 }) => type === kind && allLevel <= levels)
            .at(-1);
        const gains = OUTFIT_SUITS[(row?.level ?? 0) - 1];
        if (!row?.id || !gains) return undefined;
        return {
            id: row.id,
            attributes: attributesIn([`1#${gains.hp}`, ...ATTACK.map(id => `${id}#${gains.attack}`)].join('|')),
        };
    },
};
