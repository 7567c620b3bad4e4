/*
 * Looks up what strengthening a piece costs, risks and gives, and what the suit bonus adds;
 * `ofCareer` picks the part of a text meant for one career, counted from 1.
 */
import { strengthening as levels, strengtheningSuits as suits } from '../../content/tables/strengthening';
import type { PracticeData } from '../game/data';
import { attributesIn, shares } from './items';

/** "…&…&…" for the three careers, or one text for all. */
const ofCareer = (text = '', career: number): string => text.split('&')[text.includes('&') ? career - 1 : 0] ?? '';

/** "?#item#count&…": what may stand for each thing of a cost. */
const substitutes = (text = '') =>
    text.split('&').map(entry => {
        // The first field is skipped, and a missing count means 1.
        const [, itemId, count = 1] = entry.split('#').map(Number);
        // An empty entry stays as undefined instead of being dropped, so the places still match
        // those of the cost.
        return itemId ? { itemId, count } : undefined;
    });

/** How equipment grows stronger. */
export const forging: Pick<PracticeData, 'strengthening' | 'strengtheningSuit'> = {
    strengthening(career, position, level) {
        const row = levels[position]?.[level];
        return (
            row && {
                attributes: attributesIn(ofCareer(row.attribute, career)),
                next: row.nextLevel ?? 0,
                chance: (row.successProbability ?? 0) / 10_000,
                cost: shares(row.consumeItem),
                substitutes: substitutes(row.conversion),
                charm: shares(row.lockItem)[0],
            }
        );
    },
    strengtheningSuit(career, level) {
        // The last suit reached wins, so suits must stand in rising order; below the first one
        // there are no attributes.
        const reached = Object.values(suits).filter(({ taozhuanglevel = 0 }) => taozhuanglevel <= level);
        return attributesIn(ofCareer(reached.at(-1)?.attribute, career));
    },
};
