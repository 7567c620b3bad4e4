/** What the tables of everything that grows level by level have in common. */

/** "attribute#value|…"; what rounds to nothing is left out. */
export const gains = (...pairs: readonly (readonly [attribute: number, value: number])[]): string =>
    pairs.flatMap(([id, value]) => (Math.round(value) ? [`${id}#${Math.round(value)}`] : [])).join('|');

/** "item#count&…" */
export const price = (...things: readonly (readonly [item: number, count: number])[]): string =>
    things.map(([item, count]) => `${item}#${count}`).join('&');

export const levels = (most: number, first = 0): number[] =>
    Array.from({ length: most - first + 1 }, (_, at) => first + at);

type Gains = [attribute: number, value: number][];

export const life = (value: number): Gains => [[1, value]];
export const mana = (value: number): Gains => [[2, value]];
export const critical = (value: number): Gains => [[10, value]];
export const armour = (value: number): Gains => [
    [6, value * 0.6],
    [7, value],
];
export const spellArmour = (value: number): Gains => [
    [20, value * 0.6],
    [21, value],
];

/** The least and the greatest attack of each career, in their order. */
const ATTACK = [
    [4, 5],
    [92, 93],
    [94, 95],
] as const;
const attackOf = ([least, greatest]: readonly [number, number], value: number): Gains => [
    [least, value * 0.6],
    [greatest, value],
];

/** One text for each career, joined by "&". */
export const byCareer = (attack: number, ...more: Gains): string =>
    ATTACK.map(own => gains(...attackOf(own, attack), ...more)).join('&');

/** For texts that serve all careers. */
export const attack = (value: number): Gains => ATTACK.flatMap(own => attackOf(own, value));
