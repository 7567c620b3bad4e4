/*
 * Builds two tables from short lists: a row for each elixir with its limit and gain, and a row for
 * each tier of points within a group. The group number ties them together, as type2 in the first
 * table and as type in the second.
 */
import { armour, attack, byCareer, critical, gains, life, mana, spellArmour } from './growing';
import { table } from './table';

/** Points that elixirs bring: what they can be spent on, and what the points of a group bring together. */

const [TALENT, MASTERY] = [1, 2];
/**
 * Position decides the id: 健骨 is 1 and 易筋 is 7. A row inserted in the middle renumbers those after
 * it.
 */
const ELIXIRS: readonly (readonly [group: number, name: string, most: number, attribute: string])[] = [
    [TALENT, '健骨', 20, gains(...life(6))],
    [TALENT, '强筋', 20, byCareer(1)],
    [TALENT, '固肤', 20, gains([7, 1])],
    [TALENT, '凝神', 20, gains([21, 1])],
    [TALENT, '活血', 20, gains(...mana(5))],
    [TALENT, '通脉', 20, gains(...critical(15))],
    [MASTERY, '易筋', 15, byCareer(2)],
    [MASTERY, '洗髓', 15, gains(...life(12))],
    [MASTERY, '伐毛', 15, gains([7, 2])],
];

export const elixirs = table(
    'cuitiPoint',
    Object.fromEntries(
        ELIXIRS.map(([type2, name, max, attribute], at) => [
            at + 1,
            { type: at + 1, type2, name, max, attribute, proportion: 1 },
        ]),
    ),
);

const FIRST = { [TALENT]: 1, [MASTERY]: 101 };
/** Points of a group, and the raise of what the official rank brings, in 1/100 %. */
const TIERS = [
    [5, 500],
    [15, 1000],
    [30, 2000],
    [60, 3500],
] as const;

export const elixirTiers = table(
    'cuitiDanYaocfgs',
    Object.fromEntries(
        [TALENT, MASTERY].flatMap(group =>
            TIERS.map(([count, spAttribute], at) => {
                // Talent tiers get ids 1 to 4, mastery tiers 101 to 104, so the groups never
                // collide.
                const id = (FIRST[group] ?? 1) + at;
                // At 60 points talent asks for life(120) and 12 of each armour, mastery for
                // attack(15).
                const attribute =
                    group === TALENT
                        ? gains(...life(2 * count), ...armour(count / 5), ...spellArmour(count / 5))
                        : gains(...attack(count / 4));
                return [id, { id, type: group, count, attribute, spAttribute: group === TALENT ? spAttribute : 0 }];
            }),
        ),
    ),
);
