/*
 * Works out icons for pieces that grow step by step. `SIGNS` gives each position a sign and a
 * number of steps; the weapons are added to it when the module loads, and then every step becomes
 * one entry under the number from `treasureId`.
 */
import { TREASURE, treasureId, WEAPONS } from '../tables/items/treasures';
import type { ItemSign, Quality } from './icons';

/**
 * These colours are separate from the ones of the same names in the item table, so a change has to
 * be made in both.
 */
const STEEL = '#b8c8d8';
const GOLD = '#e0a840';
const WOOD = '#8a5a38';
const JADE = '#5ac0a0';
const CLOTH = '#d86a8a';
/**
 * Picked by step, counted from 0, side by side with `METALS`. The third step of the drum has index
 * 2: gold and jade, purple, no glow. Only a fourth step is orange and glows.
 */
const TIERS: readonly Quality[] = ['green', 'blue', 'purple', 'orange'];

/** What later steps of a piece are made of. */
const METALS = [
    [STEEL, WOOD],
    [JADE, STEEL],
    [GOLD, JADE],
    ['#ffe07a', '#e0602c'],
] as const;

/** Position -> sign, how many steps it has, and what lies across the icon. */
const SIGNS: Record<number, readonly [sign: string, steps: number, more?: Partial<ItemSign>]> = {
    [TREASURE.talisman]: ['pagoda', 4],
    [TREASURE.guardian]: ['spark-spirit', 4],
    [TREASURE.medal]: ['star-medal', 4],
    [TREASURE.seal]: ['stamper', 4],
    [TREASURE.drum]: ['drum', 4],
    [TREASURE.shield]: ['dragon-shield', 4],
    [TREASURE.veil]: ['domino-mask', 4, { colours: ['#ffd8e4', CLOTH] }],
    [TREASURE.imperialWeapon]: ['winged-sword', 1, { colours: ['#ffd070', '#e0401c'] }],
    [TREASURE.imperialArmour]: ['breastplate', 1, { colours: ['#8ac8ff', '#2f5aa8'] }],
    [TREASURE.crystal]: ['crystal-growth', 1, { colours: ['#ffb080', '#d8301c'] }],
    [TREASURE.crystal + 1]: ['crystal-growth', 1, { colours: ['#a8e8ff', '#2f74c8'] }],
    [TREASURE.crystal + 2]: ['crystal-growth', 1, { colours: ['#c8f0a0', '#3f9a4a'] }],
    [TREASURE.crystal + 3]: ['crystal-growth', 1, { colours: ['#f0f8ff', '#8aa8d8'] }],
};

/** Signs of the famous weapons in the order of their positions. */
const WEAPON_SIGNS = [
    ...['glaive', 'barbed-spear', 'halberd', 'crossed-swords', 'shining-sword', 'ancient-sword', 'broadsword'],
    ...['rune-sword', 'ice-spear', 'spear-hook', 'bow-arrow', 'crossbow', 'handheld-fan', 'secret-book'],
    ...['scroll-unfurled', 'spell-book', 'flail', 'trident', 'battle-axe', 'hook-swords', 'thrown-spear'],
    ...['striped-sword', 'sharp-halberd', 'sun-spear'],
];
// This must run before `treasureIcons` is built, or the weapons would be left out. Signs are
// matched by place alone, and whole-number keys are listed in rising order, however `WEAPONS` is
// written.
Object.keys(WEAPONS).forEach((slot, at) => {
    // A weapon beyond the 24 signs gets the broadsword. Three steps end at purple, without glow.
    SIGNS[Number(slot)] = [WEAPON_SIGNS[at] ?? 'broadsword', 3];
});

/** Icons of the pieces that grow step by step, by item. */
export const treasureIcons: Record<number, ItemSign> = Object.fromEntries(
    Object.entries(SIGNS).flatMap(([slot, [sign, steps, more]]) =>
        Array.from({ length: steps }, (_, at) => [
            treasureId(Number(slot), at + 1),
            { sign, colours: METALS[at] ?? METALS[0], quality: TIERS[at], glow: at > 2, ...more },
        ]),
    ),
);
