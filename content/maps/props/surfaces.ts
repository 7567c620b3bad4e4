/*
 * Makes the palette of materials that props share, once on loading. Small factories turn a colour
 * and a few sizes into a patterned material: they hand `material` a function that shifts
 * `paint.light`, or swaps `paint.material`, for the point asked about. These patterns are plain
 * arithmetic on the position and keep no state, so the same point looks the same each time.
 */
import { type Material, type MaterialOptions, material, type Pattern } from '../../art/render/Material';

/**
 * Flooring instead of `% 1` keeps the result from 0 up to 1 for negative values too: -0.25 gives
 * 0.75, so patterns run on evenly across zero.
 */
const fraction = (value: number): number => value - Math.floor(value);
/** A number from 0 to 1 that looks random, the same for the same place. */
const chance = (a: number, b: number): number => fraction(Math.abs(Math.sin(a * 12.99 + b * 78.23) * 43758.5));

function painted(colour: string, options: MaterialOptions, pattern: Pattern): Material {
    // Options come after the default rim and can replace it, while the pattern is written last and
    // wins over one in the options.
    return material(colour, { rim: 0.3, ...options, pattern });
}

/** Courses of cut stone; `u` and `v` are lengths. */
function masonry(colour: string, lift: number, width = 13, height = 6): Material {
    return painted(colour, { shadow: '#3a3450', lift }, (u, v, _, paint) => {
        const course = Math.floor(v / height);
        // Counted in stones, with odd courses moved by half: with a width of 13, u = 13 in course
        // 1 gives 1.5, the middle of a stone.
        const along = u / width + (course & 1) / 2;
        const joint = fraction(along) < 0.08 || fraction(v / height) < 0.15;
        const lit = fraction(v / height) > 0.82 ? 0.07 : 0;
        // Course and stone number feed `chance`, so one stone keeps one tone throughout, within
        // 0.065 either way.
        paint.light = (joint ? -0.2 : lit) + (chance(course, Math.floor(along)) - 0.5) * 0.13;
    });
}

/** Boards side by side, with their grain. */
function boards(colour: string, width = 7): Material {
    return painted(colour, {}, (u, v, _, paint) => {
        const board = Math.floor(u / width);
        const grain = Math.sin(v * 0.7 + board * 5) * 0.03 + Math.sin(u * 2.1 + Math.sin(v * 0.12) * 3) * 0.04;
        paint.light = (fraction(u / width) < 0.1 ? -0.22 : 0) + grain;
    });
}

/** Rows of round roof tiles. */
function tiles(colour: string, shadow: string): Material {
    return painted(colour, { rim: 0.35, gloss: 0.35, shadow }, (u, v, _, paint) => {
        const across = fraction(u / 5.5);
        // Each tile is 5.5 wide: the first 22 percent is a dark groove, while u = 3.3 gives 0.6
        // and falls on the bright back.
        const ridge = across < 0.22 ? -0.24 : across > 0.45 && across < 0.75 ? 0.13 : 0;
        paint.light = ridge + (fraction(v / 6) < 0.16 ? -0.1 : 0);
    });
}

const thatch = painted('#b8924e', { shadow: '#3a2434' }, (u, v, _, paint) => {
    paint.light = Math.sin(u * 2.3 + Math.sin(v * 0.3) * 2) * 0.09 + (fraction(v / 9) < 0.14 ? -0.16 : 0);
});

const gold = material('#e8b84a', { gloss: 1, shadow: '#5a2a20' });
const lattice = painted('#7a3424', { rim: 1 }, (u, v, _, paint) => {
    // `paper` is declared further down, so this body must not run before the module has got there;
    // it reads the name only when a point is painted.
    if (fraction(u / 3.6) < 0.25 || fraction(v / 4) < 0.22) paint.material = paper;
});
const paper = material('#e8c070');

/** What things on maps are made of. */
export const SURFACE = {
    gold,
    stone: masonry('#b8ad9c', 0.13),
    darkStone: masonry('#9a9088', 0.08, 16, 7),
    plainStone: material('#aaa196', { shadow: '#2a2844' }),
    rock: material('#8f8a88', { shadow: '#2a2844', rim: 0.5 }),
    moss: material('#7a9048', { rim: 0.2 }),
    steel: material('#a8b4c4', { gloss: 1, shadow: '#242848' }),
    iron: material('#4a4a58', { gloss: 0.6, shadow: '#141428' }),
    red: material('#a8382c', { gloss: 0.3 }),
    blue: material('#2c3f6a', { gloss: 0.4 }),
    teal: material('#3f7a86', { gloss: 0.2 }),
    plaster: material('#e6dcc6', { shadow: '#4a4060' }),
    bark: material('#6f5240', { shadow: '#24182c' }),
    wood: boards('#8a5f3c'),
    darkWood: boards('#5f3f2c'),
    planks: boards('#a67a4c', 5),
    bamboo: material('#c0a45a', { gloss: 0.3 }),
    blueTiles: tiles('#5a6e86', '#1c1c3c'),
    greenTiles: tiles('#3f7a6a', '#14283c'),
    redTiles: tiles('#9a5a42', '#38142a'),
    thatch,
    lattice,
    dark: material('#1c161e', { rim: 0, lift: -0.35 }),
    lantern: material('#f06a2a', { glow: true, shadow: '#a01818', light: '#ffe890' }),
    flame: material('#ff9a2a', { glow: true, shadow: '#c02a10', light: '#fff4b0', bare: true }),
    water: material('#3f7a9a', { gloss: 1 }),
    straw: material('#d8b45a', { rim: 0.4, shadow: '#5a3420' }),
    cloth: material('#e8dcc0', { shadow: '#4a4060' }),
    bone: material('#e8dfc8', { shadow: '#4a3a50' }),
    clay: material('#8a5238', { gloss: 0.5 }),
    leather: material('#7a5236', { gloss: 0.3 }),
};
