/*
 * Derives fusion rows, suit rows and upgrade recipes for outfit gems. Fusions and recipes both
 * read `outfitGems` and split it by `kindOf`; the suits come from `OUTFIT_SUITS`, repeated for
 * each kind.
 */
import { price } from './growing';
import { ITEM } from './items/ids';
import { outfitGems } from './materials';
import { table } from './table';

/** Gems that are fused into the outfits of war souls (kind 1) and of the zodiac (kind 2). */

const SOCKETS = 3;
/**
 * Types 1 to 3 give kind 1, type 4 and above kind 2.
 */
export const kindOf = (type: number): number => (type > SOCKETS ? 2 : 1);

/**
 * Rows are numbered by place in `outfitGems`, so a gem inserted midway renumbers those after it.
 */
export const fusions = table(
    'longhunronghe',
    Object.fromEntries(
        outfitGems.map(({ type, level, material: { id } }, at) => [
            at + 1,
            {
                itemId: id,
                fuhuenType: kindOf(type),
                type,
                level,
                costR: price([ITEM.boundGold, 120]),
                costC: price([ITEM.boundGold, 60]),
            },
        ]),
    ),
);

const NAMES = ['战魂', '生肖'];
/**
 * War suits take 1001 to 1004, zodiac suits 1008 to 1011. An eighth step would make 1008 twice,
 * and the zodiac row would replace the war row.
 */
const [FIRST_WAR, FIRST_ZODIAC] = [1001, 1008];
/** Levels of all gems together, and what they bring. */
export const OUTFIT_SUITS = [
    { needed: 6, hp: 80, attack: 4 },
    { needed: 15, hp: 200, attack: 10 },
    { needed: 30, hp: 420, attack: 20 },
    { needed: 50, hp: 720, attack: 34 },
] as const;

export const outfitSuits = table(
    'longhunsuit',
    Object.fromEntries(
        [FIRST_WAR, FIRST_ZODIAC].flatMap((first, kind) =>
            OUTFIT_SUITS.map(({ needed, hp, attack }, at) => [
                first + at,
                {
                    id: first + at,
                    type: kind + 1,
                    level: at + 1,
                    allLevel: needed,
                    text: `${NAMES[kind]}之力：生命+${hp}，攻击+${attack}`,
                },
            ]),
        ),
    ),
);

/** Three gems make one of the next grade; group by group. */
export const outfitRecipes = (kind: number): Record<string, { materials: string; product: string; many: true }[]> =>
    Object.fromEntries(
        [...new Set(outfitGems.filter(({ type }) => kindOf(type) === kind).map(({ series }) => series))].map(name => {
            const gems = outfitGems.filter(({ series }) => series === name);
            // Gems of a series must run from low to high. `below` indexes the grade beneath: the
            // second gem costs three of the first and 100 gold, the third three of the second and
            // 200.
            const recipes = gems.slice(1).map(({ material }, below) => ({
                materials: price([gems[below]?.material.id ?? 0, 3], [ITEM.boundGold, 100 * (below + 1)]),
                product: price([material.id, 1]),
                many: true as const,
            }));
            return [name, recipes];
        }),
    );
