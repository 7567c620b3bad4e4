/*
 * Gives the twelve animals the numbers 1561 to 1572 in the order of the list: the first six are
 * purple, and from the horse, 1567, on they are orange and glow.
 */
import type { ItemSign } from './icons';

const FIRST = 1561;
const ANIMALS = [
    ...['rat', 'bull', 'tiger-head', 'rabbit-head', 'dragon-head', 'snake'],
    ...['horse-head', 'ram-profile', 'monkey', 'rooster', 'sitting-dog', 'pig'],
];

/** The animals of the zodiac, whose destinies can be unlocked. */
export const zodiacIcons: Record<number, ItemSign> = Object.fromEntries(
    ANIMALS.map((sign, at) => [
        FIRST + at,
        at < 6
            ? { sign, colours: ['#f0e0ff', '#8a5ad8'], quality: 'purple' }
            : { sign, colours: ['#fff0b0', '#e07a20'], quality: 'orange', glow: true },
    ]),
);
