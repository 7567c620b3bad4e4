/*
 * Builds two ladders, clothing and shields, of three ranks with five stars each, as rows chained
 * by nextId. A ladder is walked by a single running step from 0 to 15; rank and star are derived
 * from it for display, and idOf turns it into the row's key. The server uses the same idOf, so the
 * numbering must change in one place only.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { armour, byCareer, life, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';
import { ASCETIC } from '../rebirth/content';

const [RANKS, STARS] = [3, 5];
const { warrior1, mage2, warrior3 } = MODEL.clothes;

const LINES = [
    {
        type: 1,
        name: '战袍',
        desc: '锦绣战袍，三军瞩目',
        looks: [warrior1, mage2, warrior3],
        gain: (n: number) => byCareer(1.5 * n, ...life(20 * n)),
    },
    {
        type: 2,
        name: '宝盾',
        desc: '坚盾在手，百刃不侵',
        looks: [],
        // No looks are listed for shields, so their model comes out as 0.
        gain: (n: number) => byCareer(0, ...armour(1.5 * n), ...spellArmour(1.5 * n)),
    },
];
/**
 * Type 1 runs from 100001 at step 0 to 100016 at step 15.
 */
export const TYPES = LINES.map(({ type }) => type);
/** Steps through all ranks: the first row stands before the first star. */
export const idOf = (type: number, step: number): number => 100_000 * type + 1 + step;

export const ranks = table(
    'shengjie',
    Object.fromEntries(
        LINES.flatMap(({ type, name, desc, looks, gain }) =>
            Array.from({ length: RANKS * STARS + 1 }, (_, step) => {
                // Step 5 is rank 1 with star 5, and step 6 is rank 2 with star 1. Step 0 is set
                // apart, as the formula for stars would not give 0 there.
                const [level, star] = step ? [Math.ceil(step / STARS), ((step - 1) % STARS) + 1] : [0, 0];
                // Step 0 has no attribute, and step 15 has neither nextId nor cost. A row's cost
                // pays for the step after it: 2 yellowTurban and 200 boundGold at step 0, 16 and
                // 3000 at step 14. Rank 0 already shows the model of rank 1.
                const row = {
                    type,
                    level,
                    star,
                    name,
                    desc,
                    model: Number.parseInt(looks[Math.max(0, level - 1)] ?? '0', 10),
                    ...(step && { attribute: gain(step) }),
                    ...(step < RANKS * STARS && {
                        nextId: idOf(type, step + 1),
                        cost: price([ITEM.yellowTurban, 2 + step], [ITEM.boundGold, 200 * (step + 1)]),
                    }),
                };
                return [idOf(type, step), row];
            }),
        ),
    ),
);

/** Fashion and shields, which rise star by star. */
export default content(() => ({
    tables: { shengjie: ranks },
    opens: { 313: { 0: 4 }, 315: { 0: 4 } },
    services: { [ASCETIC]: { 时装升阶: '1#313', 盾牌升阶: '1#315' } },
}));
