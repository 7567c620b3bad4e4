/*
 * Turns a list of colours, each with its style numbers, into one row per style. A number must
 * stand under one colour only, since a later entry would replace the earlier.
 */
import { table } from './table';

const [WHITE, CREAM, GREY] = ['fff8e8', 'e1dac0', 'a6a6a6'];
const [GOLD, YELLOW, ORANGE, RED] = ['e8bc62', 'ffe440', 'ff9a3c', 'ff5648'];
const [GREEN, BLUE, PURPLE] = ['4ce05a', '6cb8ff', 'd08cff'];

/** Colour -> the numbers of the styles that have it. */
const COLOURS: Record<string, readonly number[]> = {
    [WHITE]: [2, 46, 150, 193, 4002, 4053, 4056],
    [CREAM]: [3, 9, 20, 31, 43, 65, 80, 138, 249, 4007, 4009, 4039, 4055],
    [GREY]: [6, 174, 4014, 4416, 40071],
    [GOLD]: [13, 57, 106, 175, 190, 4003, 4033, 4063],
    [YELLOW]: [15, 32, 48, 90, 194, 240, 246, 4068],
    [ORANGE]: [25, 201, 4004, 4428],
    [RED]: [29, 49, 82, 177, 4012],
    [GREEN]: [28, 50, 79, 2012, 4013, 4047, 4061],
    [BLUE]: [130, 4000, 4058, 4150],
    [PURPLE]: [4001, 4046],
};

const LARGE = new Set([57, 106, 4063]);
/**
 * Size is separate from colour: style 57 is gold at 22, 193 white at 14, and a style in neither
 * set gets 18.
 */
const SMALL = new Set([193, 4002, 4150]);

/** Numbered text styles. */
export const textstyle = table(
    'textstyle',
    Object.fromEntries(
        Object.entries(COLOURS).flatMap(([textColor, styles]) =>
            styles.map(style => [style, { textColor, size: LARGE.has(style) ? 22 : SMALL.has(style) ? 14 : 18 }]),
        ),
    ),
);

/** How precious a thing is -> the style of its name. */
export const QUALITY = { white: 4053, green: 4013, blue: 130, purple: 4046, orange: 201 };

/**
 * Derived from the keys, so a new quality needs only its entry above, with a style listed in
 * `COLOURS`.
 */
export type Quality = keyof typeof QUALITY;
