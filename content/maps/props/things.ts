/*
 * Builds props for camps, streets and the countryside, each as a function that adds parts around
 * the origin of the Site passed in. Straight parts use the site's own helpers for blocks, posts,
 * rods and balls; bent or tapering ones use tubes and lofts; cloth, rock and hulls are grids whose
 * points come from a function of u and v. Patterns on those grids read the same u and v as
 * fractions from 0 to 1. Copies of a prop differ where the builder asks `site.random` or
 * `site.between`.
 */
import { material } from '../../art/render/Material';
import type { Vector } from '../../art/render/vector';
import { pick } from '../paint/noise';
import type { Site } from './Site';
import { SURFACE } from './surfaces';

const { stone, darkStone, plainStone, darkWood, wood, planks, red, gold, steel, iron } = SURFACE;
const TURN = Math.PI * 2;

const fruit = ['#d8402a', '#e8a03a', '#7aa84a', '#c87a9a'].map(colour => material(colour, { gloss: 0.5 }));

/** A striped cloth over a table of goods. */
export function stall(site: Site, colour: string): void {
    // The back posts are 46 high and the front ones 38, to follow the slope of the cloth.
    for (const x of [-26, 26]) for (const z of [-13, 13]) site.post(x, 0, z, z < 0 ? 46 : 38, 1.7, darkWood);
    site.block(0, 0, 5, 27, 15, 9, planks);
    const stripes = material(colour, {
        pattern: (u, v, _, paint) => {
            if (Math.floor(u * 8) & 1) paint.material = SURFACE.cloth;
            if (v > 0.86) paint.light = -0.1;
        },
    });
    const cloth = (u: number, v: number): Vector => {
        const scallop = v > 0.9 ? Math.abs(Math.sin(u * 25.1)) * 4 : 0;
        // From back to front the cloth falls from y 50 to about 37, with a sag of 3 halfway, while
        // z runs from -17 to 21.
        return [(u - 0.5) * 64, 50 - v * 13 - Math.sin(v * 3.14) * 3 - scallop, v * 38 - 17];
    };
    site.model.grid(32, 6, cloth, stripes, { open: true });
    for (let i = 0; i < 16; i++) {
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
    const staves = wood.painted((u, v, w, paint) => {
        const hoop = Math.abs(v - 3) < 1 || Math.abs(v - 13) < 1;
        paint.light = hoop ? -0.28 : Math.sin(Math.atan2(u, w) * 10) * 0.08;
    });
    // Pairs of height and radius: 7.8 at half height against 6.4 at the ends gives the barrel its
    // belly.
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
        // Height and radius are both multiplied by the size, which keeps the shape; the largest
        // jar ends at 19 * 1.1 = 20.9, and its cover has to use the same product.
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
        paint.light = (u * 12 + (course & 1) / 2) % 1 < 0.1 ? -0.2 : 0;
    });
    const [radii, heights] = [
        [17, 17, 13, 13],
        [0, 14, 14, 3],
    ];
    const ring = (u: number, v: number): Vector => {
        const [radius = 0, y = 0] = [radii[Math.round(v * 3)], heights[Math.round(v * 3)]];
        return [Math.sin(u * TURN) * radius, y, Math.cos(u * TURN) * radius];
    };
    site.model.grid(24, 3, ring, masonry);
    // The water fills the inner radius of 13 and lies at y 4, just above the open lower edge of
    // the inner wall at 3.
    site.ball(0, 4, 0, [13, 0.5, 13], SURFACE.water, 14);
    for (const x of [-16, 16]) site.post(x, 0, 0, 44, 2, red);
    site.roof(0, 44, 0, { width: 25, depth: 17, height: 13, tiles: SURFACE.redTiles, ridge: 0.6, lift: 3 });
    site.rod([-16, 36, 0], [16, 36, 0], 1.6, darkWood);
}

/** A stone lamp. */
export function lamp(site: Site): void {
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

/** Round stakes and two rails. */
export function fence(site: Site, length: number): void {
    // Stakes stand 10 apart from one end to the other, so a length of 100 gives 11. A length that
    // is a multiple of 10 puts a stake on both ends.
    for (let x = -length / 2; x <= length / 2; x += 10) {
        const height = site.between(26, 31);
        site.model.tube(
            [
                [x, 0, 0],
                [x, height, 0],
            ],
            [2.4, 2],
            wood,
            { columns: 7 },
        );
    }
    // The rails run 2 beyond the ends and stay below 26, the height of the lowest stake, while z
    // 2.4 puts them on the front.
    for (const y of [11, 22]) site.rod([-length / 2 - 2, y, 2.4], [length / 2 + 2, y, 2.4], 1.5, darkWood);
}

/** Sharpened logs, tied together. */
export function palisade(site: Site, length: number): void {
    // The logs have a radius of 4.4 at the foot but stand only 8.4 apart, so that neighbours
    // overlap and leave no gap. Starting 4 inside keeps the first one within half a unit of the
    // end.
    for (let x = 4 - length / 2; x < length / 2; x += 8.4) {
        const height = site.between(44, 50);
        site.model.tube(
            [
                [x, 0, 0],
                [x, height, 0],
                [x, height + 8, 0],
            ],
            [4.4, 4.2, 0.4],
            wood,
            { columns: 8 },
        );
    }
    for (const y of [15, 34]) site.rod([-length / 2, y, 4], [length / 2, y, 4], 1.6, SURFACE.straw);
}

/**
 * Draws the round tent as one skin from tip to ground, then sets doorway, flaps, ball and flag on
 * it. `colour` is for the cloth, `trimColour` for hems, patches, flaps and flag.
 */
export function tent(site: Site, colour: string, trimColour: string): void {
    const [radius, height] = [44, 62];
    const trim = material(trimColour);
    const cloth = material(colour, {
        shadow: '#3a2c4a',
        pattern: (u, v, _, paint) => {
            const seam = (u * 12) % 1;
            // v is 0 at the tip and 1 at the ground, so this trims both ends; leaving early keeps
            // seams and folds out of the trim.
            if (v > 0.93 || v < 0.12) {
                paint.material = trim;
                return;
            }
            paint.light = (seam < 0.06 ? -0.2 : 0) + Math.sin(u * TURN * 12) * 0.05;
            // Adding and taking away a half measures the distance to the nearest seam: at u * 12 =
            // 3.95 the remainder is 0.45 and the distance 0.05, so a patch covers both sides of
            // its seam.
            if (Math.abs(((u * 12 + 0.5) % 1) - 0.5) < 0.1 && v > 0.6 && v < 0.78) paint.material = trim;
        },
    });
    const skin = (u: number, v: number): Vector => {
        // Twelve folds with their crests on the seams; the factor v leaves the tip smooth and lets
        // them grow downwards.
        const ripple = 1 + 0.02 * Math.cos(u * TURN * 12) * v;
        const high = v < 0.55;
        const part = high ? v / 0.55 : (v - 0.55) / 0.45;
        // The roof ends at 1.06 of the radius and the wall begins at 1, which makes the eaves
        // stick out; the wall then draws in by 3 percent down to the ground.
        const wide = radius * ripple * (high ? 1.06 * part : 1 - 0.03 * part);
        return [
            Math.sin(u * TURN) * wide,
            high ? height - part ** 1.25 * (height - 28) : 28 * (1 - part),
            Math.cos(u * TURN) * wide,
        ];
    };
    site.model.grid(48, 8, skin, cloth);
    // One unit outside the radius, so that the doorway lies in front of the rippling wall instead
    // of vanishing in it.
    const z = radius + 1;
    site.model.quad([-9, 0, z], [9, 0, z], [5, 26, z], [-5, 26, z], SURFACE.dark);
    for (const side of [-1, 1]) {
        const [near, far] = [z + 0.6, radius - 1.5];
        site.model.quad([side * 9, 0, near], [side * 17, 0, far], [side * 12, 26, far], [side * 4, 27, near], trim);
    }
    site.ball(0, height + 2, 0, 3, gold, 8);
    site.flag(0, height, 0, 22, trimColour, 13, 9);
}

/** The general's tent: a long roof of cloth, a carpet and two banners. */
export function commandTent(site: Site): void {
    const cloth = material('#a8483a', {
        shadow: '#3a1430',
        pattern: (u, v, _, paint) => {
            if (v > 0.88) paint.material = gold;
            else paint.light = (u * 10) % 1 < 0.07 ? -0.2 : Math.sin(u * TURN * 5) * 0.05;
        },
    });
    for (const side of [-1, 1]) {
        // One half of the roof: from a ridge 96 long at y 74 to eaves 120 long at y 38. The sine
        // adds a sag of 4 halfway, so v = 0.5 gives about 74 - 18 - 4 = 52. `side` mirrors it
        // across the ridge.
        const slope = (u: number, v: number): Vector => [
            (u - 0.5) * (96 + v * 24),
            74 - v * 36 - Math.sin(v * 3.14) * 4,
            side * v * 38,
        ];
        site.model.grid(20, 6, slope, cloth, { open: true });
    }
    site.block(0, 0, -6, 52, 40, 28, SURFACE.cloth);
    for (const side of [-1, 1]) {
        site.model.quad([side * 54, 0, 34], [side * 18, 0, 36], [side * 12, 40, 36], [side * 56, 38, 34], cloth);
        site.flag(side * 74, 0, 36, 88, '#c8962a', 20, 44, true);
    }
    site.block(0, 0, 24, 15, 34, 0.8, SURFACE.dark);
    site.block(0, 0, 44, 14, 0.8, 20, red, red);
    site.ball(0, 77, 0, 4, gold, 9);
}

/** Boulders with moss on them. */
export function rocks(site: Site, count: number): void {
    for (let i = 0; i < count; i++) {
        const x = i * 16 - 6;
        // Each boulder is 4 smaller than the one before, with a random part on top: from 13, then
        // from 9, then from 5. At i = 4 the fixed part is already -3, so the count has to stay
        // small for sizes above zero.
        const size = 13 - i * 4 + site.random() * 4;
        // Drawn once for each boulder and held by `bulge`, so that the bumps agree between all
        // points of its surface.
        const seed = site.random() * 9;
        const bulge = (a: number, b: number): number =>
            Math.sin(a * 2.1 + seed) * 0.16 +
            Math.sin(b * 3.3 + seed * 2) * 0.13 +
            Math.sin(a * 5 + b * 4 + seed) * 0.07;
        const boulder = SURFACE.rock.painted((u, v, _, paint) => {
            if (v < 0.24 + Math.sin(u * 30) * 0.05) paint.material = SURFACE.moss;
            paint.light = Math.sin(u * 23 + v * 9) * Math.sin(v * 17) * 0.07;
        });
        const surface = (u: number, v: number): Vector => {
            const [around, down] = [u * TURN, v * Math.PI];
            // Passing the sine of the angle gives u = 0 and u = 1 the same bulge, so the surface
            // closes without a step.
            const far = size * (1 + bulge(Math.sin(around) * 2, down));
            return [
                x + Math.sin(around) * Math.sin(down) * far * 1.2,
                size * 0.35 + Math.cos(down) * far * 0.85,
                i * 5 + Math.cos(around) * Math.sin(down) * far,
            ];
        };
        site.model.grid(11, 7, surface, boulder);
    }
}

/** A bridge whose way runs along x; with `width` as half of it. */
export function bridge(site: Site, length: number, width: number): void {
    // Height of the way: 3 at both ends and 11 in the middle. Deck, rails, posts and side boards
    // all use it, and so stay together.
    const arch = (u: number): number => 3 + Math.sin(u * Math.PI) * 8;
    const deck = planks.painted((u, _v, _w, paint) => {
        // Boards are 6 wide whatever the length: 132 gives 22 of them, and the whole part of the
        // number picks a tone for each.
        const board = u * (length / 6);
        paint.light = (board % 1 < 0.12 ? -0.25 : 0) + Math.sin(Math.floor(board) * 7) * 0.05;
    });
    site.model.grid(20, 1, (u, v) => [(u - 0.5) * length, arch(u), (v - 0.5) * 2 * width], deck, { open: true });
    // This counts the gaps, so one more post is set on each side: 132 gives 6 gaps and 7 posts. A
    // length under 11 would round to 0 and turn i / posts into NaN.
    const posts = Math.round(length / 22);
    for (const side of [-1, 1]) {
        const z = side * width;
        const rail = Array.from({ length: 11 }, (_, i): Vector => [(i / 10 - 0.5) * length, arch(i / 10) + 15, z]);
        site.model.tube(rail, new Array(11).fill(1.9), red, { columns: 7 });
        for (let i = 0; i <= posts; i++) {
            const x = (i / posts - 0.5) * length;
            site.post(x, arch(i / posts) - 2, z, 19, 2.2, red);
            site.ball(x, arch(i / posts) + 18.5, z, 2.5, gold, 8);
        }
        // The side boards hang 6 down from the arch, which takes them to y -3 at the ends, under
        // the ground, and leaves an opening below 5 in the middle.
        site.model.grid(20, 1, (u, v) => [(u - 0.5) * length, arch(u) - v * 6, z], darkWood, { open: true });
    }
}

/** Spears, halberds and swords on a stand. */
export function weaponRack(site: Site): void {
    for (const x of [-24, 24]) {
        site.rod([x, 0, 7], [x, 40, 0], 1.8, darkWood);
        site.rod([x, 0, -7], [x, 40, 0], 1.8, darkWood);
    }
    for (const y of [14, 34]) site.rod([-26, y, 3], [26, y, 3], 1.5, red);
    for (let i = 0; i < 6; i++) {
        const x = i * 8 - 20;
        // Shaft, blade and tassel share this height, so it has to be drawn once and kept.
        const top = site.between(58, 70);
        site.rod([x, 0, 6], [x, top, 3], 1, i % 2 ? red : darkWood);
        site.model.tube(
            [
                [x, top, 3],
                [x, top + 12, 3],
            ],
            [2.6, 0.3],
            steel,
            { columns: 6, flatten: 0.4 },
        );
        site.ball(x, top - 1, 3, [2, 3.4, 2], red, 7);
    }
}

/** A furnace with fire, an anvil and a trough. */
export function forge(site: Site): void {
    site.block(-22, 0, -4, 18, 26, 14, darkStone);
    site.block(-22, 6, 10.4, 9, 12, 0.6, SURFACE.lantern);
    site.block(-22, 26, -6, 11, 30, 9, stone);
    site.ball(-22, 57, -6, [7, 2, 6], SURFACE.dark, 8);
    site.post(14, 0, 8, 11, 7, wood);
    site.block(14, 11, 8, 8, 6, 4, iron);
    site.model.tube(
        [
            [21, 15, 8],
            [29, 16, 8],
        ],
        [3, 0.6],
        iron,
        { columns: 7 },
    );
    site.rod([8, 19, 10], [22, 20, 6], 0.9, wood);
    site.block(8, 18, 10, 3, 3.4, 2, steel);
    site.block(36, 0, -8, 12, 9, 7, planks);
    site.block(36, 8, -8, 10.5, 0.8, 5.6, SURFACE.water);
}

/** A two-wheeled cart full of sacks. */
export function cart(site: Site): void {
    for (const z of [-15, 15]) {
        // Seventeen points with i / 16 repeat the first as the last, which closes the rim. The
        // radius and the height of the centre are both 13, so the wheel stands on the ground.
        const rim = Array.from(
            { length: 17 },
            (_, i): Vector => [Math.cos((i / 16) * TURN) * 13, 13 + Math.sin((i / 16) * TURN) * 13, z],
        );
        site.model.tube(rim, new Array(17).fill(1.7), darkWood, { columns: 6 });
        // Each rod goes right through the hub, so four of them, an eighth of a turn apart, make
        // eight spokes.
        for (let i = 0; i < 4; i++) {
            const [x, y] = [Math.cos((i / 8) * TURN) * 12, Math.sin((i / 8) * TURN) * 12];
            site.rod([-x, 13 - y, z], [x, 13 + y, z], 0.9, wood);
        }
    }
    site.block(0, 16, 0, 25, 3, 12, planks);
    for (const z of [-12, 12]) site.block(0, 19, z, 25, 8, 1, planks);
    site.block(-25, 19, 0, 1, 8, 12, planks);
    for (const z of [-9, 9]) site.rod([20, 17, z], [54, 9, z], 1.4, darkWood);
    const sack = material('#c8b088', { shadow: '#4a3450' });
    for (const [x, z] of [
        [-14, -4],
        [0, 4],
        [12, -3],
        [-4, -5],
    ] as const)
        site.ball(x, 27, z, [9, 7, 7], sack, 11);
}

export function campfire(site: Site): void {
    for (let i = 0; i < 9; i++) {
        const around = (i / 9) * TURN;
        site.ball(Math.cos(around) * 15, 2, Math.sin(around) * 15, [4.4, 3.2, 3.8], plainStone, 8);
    }
    for (let i = 0; i < 5; i++) {
        const around = (i / 5) * TURN + 0.3;
        site.rod([Math.cos(around) * 12, 2, Math.sin(around) * 12], [0, 11, 0], 2, darkWood);
    }
    for (const [x, z, height] of [
        [0, 0, 31],
        [-5, 2, 21],
        [5, 3, 23],
        [1, -4, 25],
    ] as const) {
        // The factors 1.2 and 0.6 bend a flame outwards and then in: x = 5 goes to 6 and ends at
        // 3. The last radius of 0.4 makes the tip.
        site.model.tube(
            [
                [x, 5, z],
                [x * 1.2, 12, z],
                [x * 0.6, height, z],
            ],
            [4.6, 5, 0.4],
            SURFACE.flame,
            { columns: 8 },
        );
    }
}

/** A bronze cauldron on three legs, with incense. */
export function incense(site: Site): void {
    const bronze = material('#8a7a3e', { gloss: 0.9, shadow: '#2a2438' });
    site.block(0, 0, 0, 18, 5, 14, stone);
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
        // The mane is a ring of balls set 2 behind the centre of the head, so that the face stands
        // out from it.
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
            if (u > 1.6 && u % 3 < 1 && v > 2 && v % 2.4 < 1.5) paint.light = -0.4;
        },
    });
    for (const [x, y, wide, high] of [
        [-14, 20, 7, 15],
        [2, 17, 7, 19],
        [16, 22, 5, 12],
    ] as const)
        site.block(x, y, 1.6, wide, high, 0.4, sheet);
    // The red seal sits on the middle sheet, further out at z 2.2, so that it is not buried in the
    // paper.
    site.block(2, 17, 2.2, 2, 2, 0.2, red);
    site.roof(0, 44, 0, { width: 32, depth: 11, height: 10, tiles: SURFACE.redTiles, ridge: 0.75, lift: 3 });
}

/** A war drum on its stand. */
export function drum(site: Site): void {
    for (const x of [-15, 15]) site.rod([x, 0, 9], [x * 0.7, 22, 0], 2.2, darkWood);
    for (const x of [-15, 15]) site.rod([x, 0, -9], [x * 0.7, 22, 0], 2.2, darkWood);
    const shell = [
        [-9, 15],
        [0, 18],
        [9, 15],
    ] as const;
    // The frame has its origin in the middle of the drum, 33 above the ground, and is tilted
    // around that point; the shell runs from -9 to 9 to match. Shell, skin and nails are all
    // placed in it.
    const side = site.place(0, 33, 0).child([0, 0, 0], 0, 78);
    site.model.loft(side, shell, red, { columns: 20 });
    site.model.loft(
        side,
        [
            [9, 15.4],
            [10.4, 15.4],
        ],
        SURFACE.cloth,
        { columns: 20 },
    );
    for (let i = 0; i < 14; i++) {
        const around = (i / 14) * TURN;
        // Drawn through the model and not with `site.ball`, because the nails need the tilted
        // frame. At 8 they sit just under the skin, which starts at 9.
        site.model.ball(side, [Math.cos(around) * 15.6, 8, Math.sin(around) * 15.6], 1.2, gold, {
            columns: 6,
            rows: 5,
        });
    }
}

/** A straw figure to strike at. */
export function dummy(site: Site): void {
    site.post(0, 0, 0, 34, 2.2, darkWood);
    site.rod([-18, 35, 0], [18, 35, 0], 2.4, darkWood);
    site.ball(0, 31, 0, [9, 14, 7.5], SURFACE.straw, 12);
    site.ball(0, 51, 0, 7, SURFACE.straw, 11);
    for (const y of [25, 36]) site.post(0, y, 0, 2, 9.4, red, 14);
}

export function haystack(site: Site): void {
    const hay = SURFACE.straw.painted((u, v, _, paint) => {
        paint.light = Math.sin(u * 90) * 0.07 + Math.sin(v * 40 + u * 20) * 0.06;
    });
    const heap = (u: number, v: number): Vector => {
        // The heap is at full width from about v 0.87 on, where min holds the value at 1; beyond
        // that the sine would fall again. The last factor adds five shallow bulges around it.
        const wide = 27 * Math.sin(Math.min(1, v * 1.15) * 1.57) * (1 + Math.sin(u * TURN * 5) * 0.03);
        return [Math.sin(u * TURN) * wide, 44 * (1 - v ** 1.7), Math.cos(u * TURN) * wide * 0.86];
    };
    site.model.grid(22, 9, heap, hay);
    site.rod([22, 0, 20], [9, 40, 14], 1.1, darkWood);
}

export function scarecrow(site: Site): void {
    site.post(0, 0, 0, 50, 1.7, darkWood);
    site.rod([-20, 38, 0], [20, 36, 0], 1.5, darkWood);
    const coat = material('#6f8a8c', { shadow: '#2a2844' });
    site.model.loft(
        site.place(0, 0, 0),
        [
            [17, 10, 6],
            [38, 7, 5],
        ],
        coat,
        { columns: 12 },
    );
    for (const side of [-1, 1])
        site.model.tube(
            [
                [side * 5, 37, 0],
                [side * 17, 35, 0],
            ],
            [3.6, 4.6],
            coat,
            { columns: 8 },
        );
    site.ball(0, 47, 0, 6, SURFACE.cloth, 10);
    // The hat's heights count from the ground as the coat's do: its brim at 49 comes down over the
    // head, whose top is at 53.
    site.model.loft(
        site.place(0, 0, 0),
        [
            [49, 14],
            [51, 9],
            [58, 1],
        ],
        SURFACE.straw,
        { columns: 14 },
    );
}

/** An old grave: a mound, a stone and a wooden tablet. */
export function grave(site: Site): void {
    // With its centre at y 1, nearly half of the ball is below the ground and the rest shows as a
    // mound.
    site.ball(0, 1, -6, [17, 12, 13], material('#6a6048', { shadow: '#1c1830' }), 12);
    site.block(0, 0, 7, 8, 26, 2.4, plainStone, SURFACE.moss);
    site.block(0, 5, 9.6, 1.4, 16, 0.3, SURFACE.dark);
    site.block(0, 0, 10, 11, 3, 4, darkStone);
}

/** Skulls on stakes around a pole with horns. */
export function totem(site: Site): void {
    site.post(0, 0, 0, 52, 3.4, darkWood);
    for (const side of [-1, 1])
        site.model.tube(
            [
                [side * 3, 50, 0],
                [side * 14, 54, 2],
                [side * 18, 66, 2],
            ],
            [2.6, 2, 0.5],
            SURFACE.bone,
            { columns: 8 },
        );
    skull(site, 0, 47, 5, 1.3);
    for (const x of [-17, 17]) {
        // The stakes end at y 26, within the skull centred on 29, so that no gap shows.
        site.post(x, 0, 4, 26, 1.7, darkWood);
        skull(site, x, 29, 6, 0.9);
    }
    site.model.quad([-6, 40, 4], [6, 40, 4], [5, 20, 6], [-5, 22, 6], material('#8a2f28'));
}

/**
 * Draws head, jaw and two eyes around the centre given. The offsets grow with `size`, except for
 * the 1.4 that sets the jaw forward.
 */
function skull(site: Site, x: number, y: number, z: number, size: number): void {
    site.ball(x, y, z, [5 * size, 5.4 * size, 5 * size], SURFACE.bone, 10);
    site.block(x, y - 7 * size, z + 1.4, 2.8 * size, 4 * size, 2.4 * size, SURFACE.bone);
    for (const eye of [-2, 2]) site.ball(x + eye * size, y - 0.6 * size, z + 4.2 * size, 1.4 * size, SURFACE.dark, 7);
}

/** A fallen pillar and broken stones. */
export function ruin(site: Site): void {
    site.post(-24, 0, -6, 34, 7, plainStone, 14);
    site.block(-24, 0, -6, 10, 5, 10, darkStone);
    site.ball(-24, 34, -6, [6.5, 3, 6.5], SURFACE.rock, 9);
    site.model.tube(
        [
            [-4, 7, 8],
            [38, 7, 2],
        ],
        [7, 7],
        plainStone,
        { columns: 14 },
    );
    site.block(16, 0, -12, 15, 16, 5, darkStone, SURFACE.moss);
    site.block(34, 0, -12, 6, 9, 5, darkStone, SURFACE.moss);
}

export function boat(site: Site): void {
    const hull = planks.painted((_u, v, _w, paint) => {
        paint.light = (v * 7) % 1 < 0.14 ? -0.24 : 0;
    });
    for (const side of [-1, 1]) {
        const plank = (u: number, v: number): Vector => {
            // The added 0.06 and the factor 0.88 keep the sine above zero. So the ends stay blunt,
            // about 4.8 from the middle line against 13 amidships, and the power of 0.6 does not
            // meet a negative base, which would give NaN.
            const wide = 13 * Math.sin(Math.PI * (0.06 + u * 0.88)) ** 0.6;
            // The fourth power keeps the middle level and lifts the ends: the upper edge is at 10
            // amidships and at 19 at bow and stern. Towards the bottom the hull narrows to 65
            // percent.
            return [(u - 0.5) * 96, 10 + ((u - 0.5) * 2) ** 4 * 9 - v * 11, side * wide * (1 - v * 0.35)];
        };
        site.model.grid(18, 4, plank, hull, { open: true });
    }
    const floor = (u: number, v: number): Vector => [
        (u - 0.5) * 88,
        2.4,
        (v - 0.5) * 22 * Math.sin(Math.PI * (0.05 + u * 0.9)) ** 0.6,
    ];
    site.model.grid(14, 1, floor, darkWood, { open: true });
    for (const x of [-18, 16]) site.block(x, 8, 0, 3, 1.6, 11, wood);
    site.rod([-6, 11, 12], [40, 16, 22], 1.1, wood);
}

/** A table with cups and stools around it. */
export function table(site: Site): void {
    site.post(0, 0, 0, 12, 4, darkWood);
    site.post(0, 12, 0, 2.4, 16, planks, 18);
    for (let i = 0; i < 4; i++) {
        // A cup and a stool share each angle, so that every seat has its cup; the cups stand at
        // 14.4, the top of the table, 12 + 2.4.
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

/** Three linen sheets on a line. */
export function laundry(site: Site): void {
    for (const x of [-38, 38]) site.post(x, 0, 0, 44, 1.7, SURFACE.bamboo);
    site.rod([-38, 42, 0], [38, 42, 0], 0.7, SURFACE.bamboo);
    // Each sheet is 21 wide in a step of 25, which leaves gaps of 4; the three reach from -36 to
    // 35, between the posts at -38 and 38.
    ['#d8e0e8', '#c86a5a', '#7a9ac0'].forEach((colour, i) => {
        // The length is asked for anew at each point, which makes the lower edge uneven. The
        // factor v holds the top on the line at 42 and lets the waves grow downwards.
        const sheet = (u: number, v: number): Vector => [
            i * 25 - 36 + u * 21,
            42 - v * site.between(25.5, 26),
            Math.sin(u * 6 + i) * 2 * v,
        ];
        site.model.grid(8, 6, sheet, material(colour, { shadow: '#3a3450' }), { open: true });
    });
}

/** A round pavement of carved stone: rings, clouds and a sun. */
export function medallion(site: Site): void {
    const [light, dark] = [material('#cfc4ae', { shadow: '#4a4458' }), material('#8f8478', { shadow: '#3a3450' })];
    const carved = light.painted((u, v, _, paint) => {
        const ring = v * 12;
        const petals = Math.cos(u * TURN * 16) * 0.5 + 0.5;
        const isDark =
            (v > 0.94 && v < 0.98) ||
            (v > 0.66 && v < 0.69) ||
            (v > 0.7 && v < 0.92 && Math.sin(u * TURN * 24 + Math.sin(v * 40) * 1.4) > 0.55) ||
            (v > 0.3 && v < 0.62 && v < 0.36 + petals * 0.24 && v > 0.32 + petals * 0.2) ||
            (v > 0.2 && v < 0.23);
        if (isDark) paint.material = dark;
        // The light is set for whichever stone was chosen: a dark line starts each of the 12
        // rings, and the sun within v 0.2 is brighter.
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
    site.block(0, 0, 0, 19, 5, 17, SURFACE.moss);
    for (let i = 0; i < 26; i++) {
        const [x, z] = [(site.random() - 0.5) * 34, (site.random() - 0.5) * 30];
        // Moss stands twice among the four choices, to make it more frequent than either colour of
        // flower.
        site.ball(x, 6, z, 1.9, pick(site.random, [red, SURFACE.cloth, SURFACE.moss, SURFACE.moss]), 6);
    }
}

export function bench(site: Site): void {
    for (const x of [-15, 15]) site.block(x, 0, 0, 3, 8, 5, stone);
    // The seat reaches 21 to each side while the legs end at 18, so it overhangs them by 3.
    site.block(0, 8, 0, 21, 3, 7, plainStone);
}
