import { armour, attack, critical, gains, levels, life, mana, price, spellArmour } from './growing';
import { ITEM } from './items/ids';
import { MATERIAL } from './materials';
import { table } from './table';

const MOST = 10;

/** What each of the six stars gives with every level. */
const STARS = [life(12), attack(1), armour(1.2), spellArmour(1.2), mana(10), critical(20)];

const rowId = (type: number, level: number): number => type * 100 + level;

/** The six stars of a player's fate, level by level. */
export const fate = table(
    'fate',
    Object.fromEntries(
        STARS.flatMap((gain, at) =>
            levels(MOST).map(lv => {
                const type = at + 1;
                const row = {
                    type,
                    lv,
                    attribute: gains(...gain.map(([id, value]) => [id, value * lv] as const)),
                    ...(lv < MOST && {
                        nextId: rowId(type, lv + 1),
                        cost: price(
                            [MATERIAL.starSand, 1 + Math.floor(lv / 2)],
                            ...(lv > 2 ? [[ITEM.boundGold, 50 * lv] as const] : []),
                        ),
                    }),
                };
                return [rowId(type, lv), row];
            }),
        ),
    ),
);

const TOTALS = [0, 6, 15, 30, 45, 60];

/** What the levels of all stars bring together. */
export const fateTotals = table(
    'fatenum',
    Object.fromEntries(
        TOTALS.map((lv, at) => [
            at + 1,
            { lv, attribute: gains(...life(3 * lv), ...attack(lv / 8)), ...(TOTALS[at + 1] && { nextId: at + 2 }) },
        ]),
    ),
);

/** Grade of the stick, and what it brings; the better ones are rarer. */
const STICKS: readonly (readonly [grade: number, ...reward: (readonly [item: number, count: number])[]])[] = [
    [1, [ITEM.boundGold, 60]],
    [2, [ITEM.boundGold, 120]],
    [3, [ITEM.ironOre, 3], [ITEM.boundGold, 100]],
    [4, [ITEM.skillBook, 3], [ITEM.boundGold, 150]],
    [5, [MATERIAL.starSand, 5], [ITEM.boundGold, 200]],
    [6, [MATERIAL.starSand, 8], [ITEM.boundLingfu, 20]],
];

/** Fortune sticks; for a lesser one the player may have another, for a price. */
export const sticks = table(
    'chouqian',
    Object.fromEntries(
        STICKS.map(([type, ...reward]) => [
            type,
            {
                type,
                img: `chouqian_json.bg_extracting_${type + 1}`,
                award: price(...reward),
                cost: price([ITEM.boundGold, 50]),
            },
        ]),
    ),
);

/** How often each of them is drawn, compared with the others. */
export const stickWeights: Readonly<Record<number, number>> = { 1: 25, 2: 25, 3: 20, 4: 15, 5: 10, 6: 5 };
