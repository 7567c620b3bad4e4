/*
 * Each exported function builds one piece of camp gear by adding shapes to the `Site` it is
 * handed, and returns nothing. Heights run along y from the ground at 0, and fronts such as doors,
 * fire and eye sockets face towards positive z. Parts meet by overlapping or by standing a
 * fraction proud of each other, so most numbers depend on a neighbour's and have to be moved
 * together. Lengths that vary come from the site's own random source, so the order of those calls
 * is part of the result.
 */
import { material } from '../../art/render/Material';
import type { Vector } from '../../art/render/vector';
import type { Site } from './Site';
import { SURFACE } from './surfaces';

const { stone, darkStone, plainStone, darkWood, wood, planks, red, gold, steel, iron } = SURFACE;
const TURN = Math.PI * 2;

/** Sharpened logs, tied together. */
export function palisade(site: Site, length: number): void {
    // The step of 8.4 is less than twice the foot radius of 4.4, so neighbouring logs overlap by
    // 0.4 and leave no gap. A length of 84 gives ten logs, from x = -38 to 37.6.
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
    // At z = 4 the ropes lie near the face of the logs, whose radius there is a little over 4, so
    // about half their thickness shows.
    for (const y of [15, 34]) site.rod([-length / 2, y, 4], [length / 2, y, 4], 1.6, SURFACE.straw);
}

export function tent(site: Site, colour: string, trimColour: string): void {
    const [radius, height] = [44, 62];
    const trim = material(trimColour);
    const cloth = material(colour, {
        shadow: '#3a2c4a',
        // `v` runs from the tip of the roof at 0 to the ground at 1; `u` goes once around. Both
        // ends get the trim and return early, so no seams are drawn on them.
        pattern: (u, v, _, paint) => {
            const seam = (u * 12) % 1;
            if (v > 0.93 || v < 0.12) {
                paint.material = trim;
                return;
            }
            paint.light = (seam < 0.06 ? -0.2 : 0) + Math.sin(u * TURN * 12) * 0.05;
            // The shifted remainder is the signed distance to the nearest seam, so the patch is
            // centred on the seam. For u * 12 = 2.95 it gives 0.45 - 0.5 = -0.05, and for 3.05 it
            // gives 0.05; both are inside 0.1.
            if (Math.abs(((u * 12 + 0.5) % 1) - 0.5) < 0.1 && v > 0.6 && v < 0.78) paint.material = trim;
        },
    });
    // The roof and the wall are one surface, split at v = 0.55 and height 28. The roof ends at
    // 1.06 times the radius while the wall starts at 1, which makes the eaves. The twelve ripples
    // peak on the twelve seams and grow with `v`.
    const skin = (u: number, v: number): Vector => {
        const ripple = 1 + 0.02 * Math.cos(u * TURN * 12) * v;
        const high = v < 0.55;
        const part = high ? v / 0.55 : (v - 0.55) / 0.45;
        const wide = radius * ripple * (high ? 1.06 * part : 1 - 0.03 * part);
        return [
            Math.sin(u * TURN) * wide,
            high ? height - part ** 1.25 * (height - 28) : 28 * (1 - part),
            Math.cos(u * TURN) * wide,
        ];
    };
    site.model.grid(48, 8, skin, cloth);
    // The wall reaches out to about 44.5 at the most, so a doorway at 45 stays in front of it and,
    // being 26 high, under the eaves at 28.
    const z = radius + 1;
    site.model.quad([-9, 0, z], [9, 0, z], [5, 26, z], [-5, 26, z], SURFACE.dark);
    for (const side of [-1, 1]) {
        // The outer edge of each flap goes back to 42.5 because the round wall recedes there; the
        // inner edge stays in front of the dark opening.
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
        // Both halves start at the ridge, y = 74 and z = 0, and fall to about 38 at z = 38 to
        // either side. The sine makes the cloth sag: halfway down it hangs at 52 instead of 56.
        // The length grows from 96 to 120 towards the hem.
        const slope = (u: number, v: number): Vector => [
            (u - 0.5) * (96 + v * 24),
            74 - v * 36 - Math.sin(v * 3.14) * 4,
            side * v * 38,
        ];
        site.model.grid(20, 6, slope, cloth, { open: true });
    }
    // The back wall lies at z = -34, where the roof is about 40.5 high, so walls of 40 only just
    // fit under it.
    site.block(0, 0, -6, 52, 40, 28, SURFACE.cloth);
    for (const side of [-1, 1]) {
        site.model.quad([side * 54, 0, 34], [side * 18, 0, 36], [side * 12, 40, 36], [side * 56, 38, 34], cloth);
        site.flag(side * 74, 0, 36, 88, '#c8962a', 20, 44, true);
    }
    site.block(0, 0, 24, 15, 34, 0.8, SURFACE.dark);
    site.block(0, 0, 44, 14, 0.8, 20, red, red);
    site.ball(0, 77, 0, 4, gold, 9);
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
        // Drawn once for each weapon, because shaft, blade and tassel all hang on the same height.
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
    // The front of the furnace is at z = 10, and this panel reaches to 11, so the glow shows on
    // the outside.
    site.block(-22, 6, 10.4, 9, 12, 0.6, SURFACE.lantern);
    site.block(-22, 26, -6, 11, 30, 9, stone);
    site.ball(-22, 57, -6, [7, 2, 6], SURFACE.dark, 8);
    site.post(14, 0, 8, 11, 7, wood);
    site.block(14, 11, 8, 8, 6, 4, iron);
    // The horn starts at x = 21, inside the anvil block that ends at 22, so the joint is hidden.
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

export function campfire(site: Site): void {
    for (let i = 0; i < 9; i++) {
        const around = (i / 9) * TURN;
        site.ball(Math.cos(around) * 15, 2, Math.sin(around) * 15, [4.4, 3.2, 3.8], plainStone, 8);
    }
    for (let i = 0; i < 5; i++) {
        // The logs all end in one point above the middle; the stones around them stand further
        // out, at 15 against 12.
        const around = (i / 5) * TURN + 0.3;
        site.rod([Math.cos(around) * 12, 2, Math.sin(around) * 12], [0, 11, 0], 2, darkWood);
    }
    // Foot x, foot z and tip height. Each flame swells outwards and then bends back to the middle:
    // x = -5 goes to -6 and ends at -3.
    for (const [x, z, height] of [
        [0, 0, 31],
        [-5, 2, 21],
        [5, 3, 23],
        [1, -4, 25],
    ] as const) {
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

/** A war drum on its stand. */
export function drum(site: Site): void {
    for (const x of [-15, 15]) site.rod([x, 0, 9], [x * 0.7, 22, 0], 2.2, darkWood);
    for (const x of [-15, 15]) site.rod([x, 0, -9], [x * 0.7, 22, 0], 2.2, darkWood);
    const shell = [
        [-9, 15],
        [0, 18],
        [9, 15],
    ] as const;
    // Shell, skin and nails all use this turned frame, so they tilt as one. The first number of a
    // profile is the place along the drum's own axis, the second the radius.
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
    // At 8 along the axis the shell is about 15.3 wide, so nails centred at 15.6 sit half sunk
    // just below the skin.
    for (let i = 0; i < 14; i++) {
        const around = (i / 14) * TURN;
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
    // The bands are wider than the straw body, 9.4 against 9, or they would vanish inside it.
    for (const y of [25, 36]) site.post(0, y, 0, 2, 9.4, red, 14);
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
    // The stakes end at 26 while the bone ball above reaches down to about 24, which hides their
    // tips.
    for (const x of [-17, 17]) {
        site.post(x, 0, 4, 26, 1.7, darkWood);
        skull(site, x, 29, 6, 0.9);
    }
    site.model.quad([-6, 40, 4], [6, 40, 4], [5, 20, 6], [-5, 22, 6], material('#8a2f28'));
}

/**
 * The point given is the middle of the brain case, not the chin. The jaw begins 7 sizes below it
 * and overlaps the ball, and the eyes are set far enough forward to break through the bone.
 */
function skull(site: Site, x: number, y: number, z: number, size: number): void {
    site.ball(x, y, z, [5 * size, 5.4 * size, 5 * size], SURFACE.bone, 10);
    site.block(x, y - 7 * size, z + 1.4, 2.8 * size, 4 * size, 2.4 * size, SURFACE.bone);
    for (const eye of [-2, 2]) site.ball(x + eye * size, y - 0.6 * size, z + 4.2 * size, 1.4 * size, SURFACE.dark, 7);
}
