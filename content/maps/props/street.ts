/*
 * Builds the furniture of streets and squares from simple solids and from surfaces given by a
 * function of u and v. Each builder works around the origin of its Site, with y upwards and the
 * front towards positive z, and adds its parts there without returning anything. Heights count
 * from the ground, so parts that stand on one another must be changed together. Shared materials
 * come from SURFACE, while patterns that belong to one prop are made inside its builder. Only the
 * table and the planter draw on `site.random`.
 */
import { material } from '../../art/render/Material';
import type { Vector } from '../../art/render/vector';
import { pick } from '../paint/noise';
import type { Site } from './Site';
import { SURFACE } from './surfaces';

const { stone, darkStone, plainStone, darkWood, wood, planks, red, gold } = SURFACE;
const TURN = Math.PI * 2;
/**
 * Made once on loading and shared by all stalls, unlike the stripes, which depend on the colour
 * passed in.
 */
const fruit = ['#d8402a', '#e8a03a', '#7aa84a', '#c87a9a'].map(colour => material(colour, { gloss: 0.5 }));

/** A striped cloth over a table of goods. */
export function stall(site: Site, colour: string): void {
    for (const x of [-26, 26]) for (const z of [-13, 13]) site.post(x, 0, z, z < 0 ? 46 : 38, 1.7, darkWood);
    site.block(0, 0, 5, 27, 15, 9, planks);
    const stripes = material(colour, {
        pattern: (u, v, _, paint) => {
            // Eight stripes across: at u = 0.2, u * 8 is 1.6, which floors to the odd 1, so this
            // stripe takes the plain cloth.
            if (Math.floor(u * 8) & 1) paint.material = SURFACE.cloth;
            if (v > 0.86) paint.light = -0.1;
        },
    });
    const cloth = (u: number, v: number): Vector => {
        // 25.1 is close to 8π, so the absolute sine makes eight scallops, one to a stripe. They
        // hang only from the front edge, where v passes 0.9.
        const scallop = v > 0.9 ? Math.abs(Math.sin(u * 25.1)) * 4 : 0;
        return [(u - 0.5) * 64, 50 - v * 13 - Math.sin(v * 3.14) * 3 - scallop, v * 38 - 17];
    };
    site.model.grid(32, 6, cloth, stripes, { open: true });
    for (let i = 0; i < 16; i++) {
        // The row number shifts the colours, so that the two rows of eight do not match: i = 0
        // gives index 0, while i = 8, its neighbour in the front row, gives 25 % 4 = 1.
        const look = fruit[(i * 3 + Math.floor(i / 8)) % 4] ?? red;
        site.ball((i % 8) * 6.3 - 22, 17, 1 + Math.floor(i / 8) * 7, 2.9, look, 8);
    }
}

export function crates(site: Site): void {
    site.block(0, 0, 0, 9, 15, 8, planks);
    site.block(17, 0, 4, 7, 11, 7, darkWood);
    site.block(3, 15, -1, 7, 10, 6, planks);
    barrel(site, -17, 5);
}

function barrel(site: Site, x: number, z: number): void {
    // Here u, v and w are positions in units, with v as the height: the hoops reach one unit
    // either side of 3 and 13, and atan2 recovers the angle around the barrel for the staves.
    const staves = wood.painted((u, v, w, paint) => {
        const hoop = Math.abs(v - 3) < 1 || Math.abs(v - 13) < 1;
        paint.light = hoop ? -0.28 : Math.sin(Math.atan2(u, w) * 10) * 0.08;
    });
    const rings = [
        [0, 6.4],
        [8, 7.8],
        [16, 6.4],
    ] as const;
    site.model.loft(site.place(x, 0, z), rings, staves);
}

/** Earthen jars, one with a red cover. */
export function jars(site: Site): void {
    for (const [x, z, size] of [
        [-12, 0, 1],
        [5, 4, 0.8],
        [16, -3, 1.1],
    ] as const) {
        const rings = [
            [0, 5 * size],
            [7 * size, 9 * size],
            [14 * size, 7.5 * size],
            [17 * size, 4.4 * size],
            [19 * size, 5 * size],
        ] as const;
        site.model.loft(site.place(x, 0, z), rings, SURFACE.clay, { columns: 12 });
        site.ball(x, 19 * size, z, [5 * size, 1.6, 5 * size], size > 1 ? red : SURFACE.dark, 10);
    }
}

export function well(site: Site): void {
    const masonry = plainStone.painted((u, v, _, paint) => {
        const course = Math.floor(v * 6);
        // Odd courses are shifted by half a stone: at u = 0 an even course gives 0, a joint, and
        // an odd one 0.5, plain stone.
        paint.light = (u * 12 + (course & 1) / 2) % 1 < 0.1 ? -0.2 : 0;
    });
    // Read in pairs, radius and height trace the wall: up the outside to y 14, inwards over the
    // rim, then down the inside to 3.
    const [radii, heights] = [
        [17, 17, 13, 13],
        [0, 14, 14, 3],
    ];
    const ring = (u: number, v: number): Vector => {
        // The grid has 3 rows, so v * 3 lands on the indexes 0 to 3; another number of rows would
        // need a matching number of profile points.
        const [radius = 0, y = 0] = [radii[Math.round(v * 3)], heights[Math.round(v * 3)]];
        return [Math.sin(u * TURN) * radius, y, Math.cos(u * TURN) * radius];
    };
    site.model.grid(24, 3, ring, masonry);
    site.ball(0, 4, 0, [13, 0.5, 13], SURFACE.water, 14);
    for (const x of [-16, 16]) site.post(x, 0, 0, 44, 2, red);
    site.roof(0, 44, 0, { width: 25, depth: 17, height: 13, tiles: SURFACE.redTiles, ridge: 0.6, lift: 3 });
    site.rod([-16, 36, 0], [16, 36, 0], 1.6, darkWood);
}

/** A stone lamp. */
export function lamp(site: Site): void {
    // Each part starts where the last one ends: at 4, then 4 + 20 = 24, 24 + 3 = 27, and 27 + 9 =
    // 36 for the roof.
    site.block(0, 0, 0, 7, 4, 7, stone);
    site.post(0, 4, 0, 20, 3, stone);
    site.block(0, 24, 0, 6.5, 3, 6.5, stone);
    site.block(0, 27, 0, 4.8, 9, 4.8, SURFACE.lantern);
    site.roof(0, 36, 0, { width: 9.5, depth: 9.5, height: 8, tiles: darkStone, ridge: 0.1, lift: 2.5 });
}

/** A wooden post with two hanging lanterns. */
export function lanternPost(site: Site): void {
    site.block(0, 0, 0, 5, 4, 5, stone);
    site.post(0, 3, 0, 62, 2, darkWood);
    site.rod([-16, 58, 0], [16, 58, 0], 1.4, red);
    for (const x of [-14, 14]) site.lantern(x, 46, 1, 1.1);
    site.ball(0, 67, 0, 2.4, gold, 8);
}

export function banner(site: Site, colour: string): void {
    site.flag(0, 0, 0, 84, colour, 22, 46, true);
}

/** A bronze cauldron on three legs, with incense. */
export function incense(site: Site): void {
    const bronze = material('#8a7a3e', { gloss: 0.9, shadow: '#2a2438' });
    site.block(0, 0, 0, 18, 5, 14, stone);
    // The legs lean inwards and end at y 17, inside the bowl that starts at 15, which hides their
    // tops.
    for (const [x, z] of [
        [-9, 5],
        [9, 5],
        [0, -7],
    ] as const)
        site.model.tube(
            [
                [x, 5, z],
                [x * 0.8, 17, z * 0.8],
            ],
            [2, 3],
            bronze,
            { columns: 8 },
        );
    const bowl = [
        [15, 7],
        [19, 13],
        [26, 14],
        [31, 12.5],
        [33, 14.5],
    ] as const;
    site.model.loft(site.place(0, 0, 0), bowl, bronze, { columns: 18 });
    for (const side of [-1, 1])
        site.model.tube(
            [
                [side * 13, 31, 0],
                [side * 16, 40, 0],
                [side * 10, 41, 0],
            ],
            [1.7, 1.7, 1.5],
            bronze,
            { columns: 7 },
        );
    for (let i = -2; i <= 2; i++) {
        site.rod([i * 3, 31, 1], [i * 3.4, 46, 1], 0.5, red);
        site.ball(i * 3.4, 46.4, 1, 0.9, SURFACE.lantern, 6);
    }
}

/** A stone lion on its base; `side` tells which way it looks. */
export function lion(site: Site, side: number): void {
    const marble = material('#c4bcae', { shadow: '#34304a' });
    site.block(0, 0, 0, 14, 12, 12, stone);
    // A `side` of -1 or 1 moves the body one way and the head the other, so the two values give
    // mirrored lions.
    site.ball(side * -2, 21, -2, [9, 11, 9], marble, 12);
    for (const x of [-6, 6])
        site.model.tube(
            [
                [x, 26, 5],
                [x, 13, 9],
            ],
            [3.6, 3],
            marble,
            { columns: 8 },
        );
    const [x, y, z] = [side * 3, 36, 4];
    for (let i = 0; i < 13; i++) {
        const around = (i / 13) * TURN;
        site.ball(x + Math.cos(around) * 8, y + Math.sin(around) * 8, z - 2, 3.4, marble, 8);
    }
    site.ball(x, y, z, [8, 8, 7.4], marble, 12);
    site.ball(x + side, y - 2, z + 6.5, [4.4, 3.6, 3], marble, 9);
    for (const eye of [-3, 3]) site.ball(x + eye + side, y + 2, z + 6.6, 1.2, SURFACE.dark, 6);
}

/** A board with notices under a small roof. */
export function noticeBoard(site: Site): void {
    for (const x of [-24, 24]) site.post(x, 0, 0, 46, 2.2, darkWood);
    site.block(0, 14, 0, 24, 26, 1.4, planks);
    const sheet = material('#ead8ae', {
        pattern: (u, v, _, paint) => {
            // Measured in lengths, not fractions: columns of writing one unit wide, 3 apart, in
            // strokes of 1.5 every 2.4. The first column starts at u = 3.
            if (u > 1.6 && u % 3 < 1 && v > 2 && v % 2.4 < 1.5) paint.light = -0.4;
        },
    });
    for (const [x, y, wide, high] of [
        [-14, 20, 7, 15],
        [2, 17, 7, 19],
        [16, 22, 5, 12],
    ] as const)
        site.block(x, y, 1.6, wide, high, 0.4, sheet);
    site.block(2, 17, 2.2, 2, 2, 0.2, red);
    site.roof(0, 44, 0, { width: 32, depth: 11, height: 10, tiles: SURFACE.redTiles, ridge: 0.75, lift: 3 });
}

/** A table with cups and stools around it. */
export function table(site: Site): void {
    site.post(0, 0, 0, 12, 4, darkWood);
    site.post(0, 12, 0, 2.4, 16, planks, 18);
    for (let i = 0; i < 4; i++) {
        const around = (i / 4) * TURN + 0.8;
        site.post(Math.cos(around) * 25, 0, Math.sin(around) * 21, 9, 4.6, wood, 10);
        site.post(Math.cos(around) * 9, 14.4, Math.sin(around) * 9, 2.6, 1.7, SURFACE.clay, 8);
    }
    site.model.loft(
        site.place(0, 0, 0),
        [
            [14.4, 2.6],
            [18, 3.8],
            [21, 1.6],
            [23, 2],
        ],
        pick(site.random, [SURFACE.clay, SURFACE.teal]),
        { columns: 10 },
    );
}

/** A round pavement of carved stone: rings, clouds and a sun. */
export function medallion(site: Site): void {
    const [light, dark] = [material('#cfc4ae', { shadow: '#4a4458' }), material('#8f8478', { shadow: '#3a3450' })];
    const carved = light.painted((u, v, _, paint) => {
        const ring = v * 12;
        const petals = Math.cos(u * TURN * 16) * 0.5 + 0.5;
        // v is the distance from the centre as a fraction of the radius. The outline of the petals
        // swings with `petals`: at 1 it lies between v 0.52 and 0.6, at 0 between 0.32 and 0.36,
        // sixteen times around.
        const isDark =
            (v > 0.94 && v < 0.98) ||
            (v > 0.66 && v < 0.69) ||
            (v > 0.7 && v < 0.92 && Math.sin(u * TURN * 24 + Math.sin(v * 40) * 1.4) > 0.55) ||
            (v > 0.3 && v < 0.62 && v < 0.36 + petals * 0.24 && v > 0.32 + petals * 0.2) ||
            (v > 0.2 && v < 0.23);
        if (isDark) paint.material = dark;
        paint.light = (ring % 1 < 0.06 ? -0.1 : 0) + (v < 0.2 ? 0.08 : 0) + Math.sin(u * 90) * Math.sin(v * 60) * 0.02;
    });
    site.model.grid(64, 12, (u, v) => [Math.sin(u * TURN) * v * 62, 0.6, Math.cos(u * TURN) * v * 62], carved);
}

/** A bed of stone for a tree on a paved place. */
export function planter(site: Site): void {
    for (const side of [-1, 1]) {
        site.block(0, 0, side * 19, 22, 8, 2.6, stone, plainStone);
        site.block(side * 20, 0, 0, 2.6, 8, 19, stone, plainStone);
    }
    // The bed is 5 high within walls of 8, and wide enough to reach into them, so that no gap
    // shows at its edges.
    site.block(0, 0, 0, 19, 5, 17, SURFACE.moss);
    for (let i = 0; i < 26; i++) {
        const [x, z] = [(site.random() - 0.5) * 34, (site.random() - 0.5) * 30];
        site.ball(x, 6, z, 1.9, pick(site.random, [red, SURFACE.cloth, SURFACE.moss, SURFACE.moss]), 6);
    }
}

export function bench(site: Site): void {
    for (const x of [-15, 15]) site.block(x, 0, 0, 3, 8, 5, stone);
    // The seat lies on legs 8 high, so its y must follow their height.
    site.block(0, 8, 0, 21, 3, 7, plainStone);
}
