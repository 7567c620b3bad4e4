import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { suitText } from '../shared/suitText';

const PLACES: readonly (readonly [position: number, name: string])[] = [
    [311, '马鞍'],
    [312, '马鞭'],
    [313, '马镫'],
    [314, '马蹄铁'],
];
const [RECIPES, PAGE] = [415, 1];

/** A position of the mount's equipment: what is there, and what can be made for it. */
export interface Place {
    /** The grade of the best piece; 0: there is none. */
    grade: number;
    current: Row<'item'> | undefined;
    next: Row<'item'> | undefined;
    /** What the cell shows. */
    shown: Row<'item'> | undefined;
    recipe: Row<'compound'> | undefined;
}

const gradeAt = (position: number): number => Number(gd.player.getEquipByPos(position)?.config?.[ITEM.rank] ?? 0);

export const mountPlaces = (): Place[] => PLACES.map(([position]) => placeAt(position));

/** Pieces in the bag count as well: the best one wins. */
function placeAt(position: number): Place {
    let best = gd.player.getEquipByPos(position)?.config;
    for (const { itemId } of gd.bag.equipList) {
        const row = cm.item[itemId];
        if (row?.[ITEM.slot] === position && row[ITEM.rank] > (best?.[ITEM.rank] ?? 0)) best = row;
    }
    const grade = Number(best?.[ITEM.rank] ?? 0);
    const recipe = cm.compound[RECIPES]?.[PAGE]?.find(({ type2, page3 }) => type2 === position && page3 > grade);
    if (!recipe) return { grade, current: best, next: undefined, shown: best, recipe };
    const next = cm.item[readCost(recipe.product)[0]?.id ?? 0];
    const used = cm.item[readCost(recipe.itemid1)[0]?.id ?? 0];
    return { grade, current: grade ? used : undefined, next, shown: next, recipe };
}

/** The grade that all four worn pieces have. */
export const mountSuitLevel = (): number => Math.min(...PLACES.map(([position]) => gradeAt(position)));

/** The suit that is reached, and the next one. */
export function mountSuitText(): string {
    const reached = mountSuitLevel();
    return [reached, reached + 1]
        .flatMap(level => {
            const row = cm.zuoqiSuit[level];
            if (!level || !row) return [];
            const parts = PLACES.map(([position, name]) => ({
                name: `${Lang.get(name)}(${level}${Lang.get('级')}) `,
                isMet: gradeAt(position) >= level,
            }));
            return [suitText([{ name: row.name, isActive: reached >= level, parts, words: row.desc }], { perLine: 2 })];
        })
        .join('<br><br>');
}
