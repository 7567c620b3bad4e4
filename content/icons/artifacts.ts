/*
 * Gives the artifact's tokens their icons, with numbers that follow one another.
 */
import type { ItemSign } from './icons';

const FIRST = 1861;
/**
 * The order counts: 'crystal-ball' at index 4 becomes 1865, the first that is orange and glows.
 */
const SIGNS = [
    'scythe',
    'magic-lamp',
    'ringing-bell',
    'trident',
    'crystal-ball',
    'thor-hammer',
    'sun-spear',
    'winged-sword',
];

/** The tokens that unlock the levels of the artifact. */
export const artifactIcons: Record<number, ItemSign> = Object.fromEntries(
    SIGNS.map((sign, at) => [
        FIRST + at,
        { sign, colours: ['#fff0b0', '#d8741c'], quality: at < 4 ? 'purple' : 'orange', glow: at >= 4 },
    ]),
);
