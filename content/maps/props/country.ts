/*
 * Builds things of the countryside by adding shapes to a `Site`, with y up from the ground at 0.
 * Simple parts are posts, rods, blocks and balls; curved ones are functions from `u` and `v`,
 * handed to the model's grid together with a material whose pattern reads the same two numbers.
 * Shape and pattern therefore have to agree on which way `u` and `v` run. Surfaces that do not
 * close on themselves pass `open`, while those that go around in `u` must give the same point at 0
 * and 1.
 */
import { material } from '../../art/render/Material';
import type { Vector } from '../../art/render/vector';
import type { Site } from './Site';
import { SURFACE } from './surfaces';

const { darkStone, plainStone, darkWood, wood, planks, red, gold } = SURFACE;
const TURN = Math.PI * 2;

/** Round stakes and two rails. */
export function fence(site: Site, length: number): void {
    // The end is included, so a length of 60 sets seven stakes from -30 to 30. Lengths that are
    // multiples of 10 put a stake at both ends; the rails run 2 past the length either way.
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
    for (const y of [11, 22]) site.rod([-length / 2 - 2, y, 2.4], [length / 2 + 2, y, 2.4], 1.5, darkWood);
}

/** Boulders with moss on them. */
export function rocks(site: Site, count: number): void {
    for (let i = 0; i < count; i++) {
        const x = i * 16 - 6;
        // Each boulder is smaller than the last: 13 to 17, then 9 to 13, 5 to 9 and 1 to 5. A
        // fifth would start from -3, so `count` must stay at four or less for the size to be above
        // zero.
        const size = 13 - i * 4 + site.random() * 4;
        const seed = site.random() * 9;
        // The three waves add up to 0.36 at the most, so the surface stays between 0.64 and 1.36
        // times the size and never turns inside out.
        const bulge = (a: number, b: number): number =>
            Math.sin(a * 2.1 + seed) * 0.16 +
            Math.sin(b * 3.3 + seed * 2) * 0.13 +
            Math.sin(a * 5 + b * 4 + seed) * 0.07;
        const boulder = SURFACE.rock.painted((u, v, _, paint) => {
            // `v` is 0 at the top of the boulder, so the moss lies as a cap with a wavy edge.
            if (v < 0.24 + Math.sin(u * 30) * 0.05) paint.material = SURFACE.moss;
            paint.light = Math.sin(u * 23 + v * 9) * Math.sin(v * 17) * 0.07;
        });
        const surface = (u: number, v: number): Vector => {
            const [around, down] = [u * TURN, v * Math.PI];
            // The bulge is fed with the sine of the angle, not the angle itself. The sine is the
            // same at u = 0 and u = 1, so the surface closes; the bare angle would leave a crack
            // there.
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
    // Height of the deck, 3 at both ends and 11 in the middle. Deck, rails, posts and side boards
    // all take it from here and so keep to the same curve.
    const arch = (u: number): number => 3 + Math.sin(u * Math.PI) * 8;
    const deck = planks.painted((u, _v, _w, paint) => {
        // Boards are 6 wide, so a length of 120 gives 20 of them. The sine of the whole board
        // number gives each its own shade without using up random numbers.
        const board = u * (length / 6);
        paint.light = (board % 1 < 0.12 ? -0.25 : 0) + Math.sin(Math.floor(board) * 7) * 0.05;
    });
    site.model.grid(20, 1, (u, v) => [(u - 0.5) * length, arch(u), (v - 0.5) * 2 * width], deck, { open: true });
    // This counts the gaps, and the loop below sets one post more: 120 gives 5 gaps and 6 posts.
    // The length must be at least 11, because with 0 gaps the place of the post would be 0 / 0.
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
        // The side boards hang 6 below the deck: at the ends they go 3 into the ground, and in the
        // middle they stay 5 above it.
        site.model.grid(20, 1, (u, v) => [(u - 0.5) * length, arch(u) - v * 6, z], darkWood, { open: true });
    }
}

/** A two-wheeled cart full of sacks. */
export function cart(site: Site): void {
    for (const z of [-15, 15]) {
        // Seventeen points for sixteen pieces, as the last repeats the first to close the rim. The
        // centre is one radius, 13, above the ground.
        const rim = Array.from(
            { length: 17 },
            (_, i): Vector => [Math.cos((i / 16) * TURN) * 13, 13 + Math.sin((i / 16) * TURN) * 13, z],
        );
        site.model.tube(rim, new Array(17).fill(1.7), darkWood, { columns: 6 });
        // Each rod crosses the whole wheel, so four of them at eighths of a turn look like eight
        // spokes.
        for (let i = 0; i < 4; i++) {
            const [x, y] = [Math.cos((i / 8) * TURN) * 12, Math.sin((i / 8) * TURN) * 12];
            site.rod([-x, 13 - y, z], [x, 13 + y, z], 0.9, wood);
        }
    }
    site.block(0, 16, 0, 25, 3, 12, planks);
    for (const z of [-12, 12]) site.block(0, 19, z, 25, 8, 1, planks);
    // Only the back is boarded up; the end at x = 25 stays open above the shafts.
    site.block(-25, 19, 0, 1, 8, 12, planks);
    for (const z of [-9, 9]) site.rod([20, 17, z], [54, 9, z], 1.4, darkWood);
    const sack = material('#c8b088', { shadow: '#4a3450' });
    // The sacks reach from 20 to 34, so they rest just over the floor at 19 and rise above the
    // side boards, which end at 27.
    for (const [x, z] of [
        [-14, -4],
        [0, 4],
        [12, -3],
        [-4, -5],
    ] as const)
        site.ball(x, 27, z, [9, 7, 7], sack, 11);
}

export function haystack(site: Site): void {
    const hay = SURFACE.straw.painted((u, v, _, paint) => {
        paint.light = Math.sin(u * 90) * 0.07 + Math.sin(v * 40 + u * 20) * 0.06;
    });
    // `v` runs from the top down. The width is full from about v = 0.87, so the foot stands
    // upright; at v = 0.5 the heap is about 21 wide and 30 high.
    const heap = (u: number, v: number): Vector => {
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
    // The three numbers are the height, the radius along x and the radius along z, which makes the
    // coat flatter from front to back.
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
    // The brim starts at 49, below the top of the head at 53, so the hat sits over the head and
    // not on a point.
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
    site.ball(0, 1, -6, [17, 12, 13], material('#6a6048', { shadow: '#1c1830' }), 12);
    site.block(0, 0, 7, 8, 26, 2.4, plainStone, SURFACE.moss);
    // The face of the stone is at z = 9.4, and this thin block reaches from 9.3 to 9.9, so it
    // shows as a dark strip.
    site.block(0, 5, 9.6, 1.4, 16, 0.3, SURFACE.dark);
    site.block(0, 0, 10, 11, 3, 4, darkStone);
}

/** A fallen pillar and broken stones. */
export function ruin(site: Site): void {
    site.post(-24, 0, -6, 34, 7, plainStone, 14);
    site.block(-24, 0, -6, 10, 5, 10, darkStone);
    site.ball(-24, 34, -6, [6.5, 3, 6.5], SURFACE.rock, 9);
    // Same radius as the standing pillar, and its axis is 7 high, so it rests on the ground.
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
            // The sine is kept between 0.06 and 0.94 of its half wave: the ends stay about 4.8
            // wide instead of closing to a point, and the power of 0.6 never meets a negative
            // number.
            const wide = 13 * Math.sin(Math.PI * (0.06 + u * 0.88)) ** 0.6;
            // The fourth power leaves the middle nearly level and lifts bow and stern by 9.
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

/** Three linen sheets on a line. */
export function laundry(site: Site): void {
    for (const x of [-38, 38]) site.post(x, 0, 0, 44, 1.7, SURFACE.bamboo);
    site.rod([-38, 42, 0], [38, 42, 0], 0.7, SURFACE.bamboo);
    ['#d8e0e8', '#c86a5a', '#7a9ac0'].forEach((colour, i) => {
        // The sheets start at x = -36, -11 and 14 and are 21 wide, with gaps of 4 between them.
        // The sway is multiplied by `v`, so the top edge stays on the line.
        const sheet = (u: number, v: number): Vector => [
            i * 25 - 36 + u * 21,
            42 - v * site.between(25.5, 26),
            Math.sin(u * 6 + i) * 2 * v,
        ];
        site.model.grid(8, 6, sheet, material(colour, { shadow: '#3a3450' }), { open: true });
    });
}
