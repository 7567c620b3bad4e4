/*
 * Builds trees, shrubs and water plants out of trunks made of tubes and many small leaf quads. A
 * `Foliage` supplies the colours; tree, willow and bush collect round lobes and hand them to
 * `crown`, which covers them with leaves, while the other plants place their own. Nearly all
 * variety comes from the site's random source, read in a fixed sequence: one more or one fewer
 * draw shifts everything after it, so the same seed would then grow a different plant. Leaves are
 * often given a normal of their own, so that a whole clump is lit as one body.
 */
import { type Material, material } from '../../art/render/Material';
import { add, between, cross, mix, scale, subtract, unit, type Vector } from '../../art/render/vector';
import { clamp, pick } from '../paint/noise';
import type { Site } from './Site';
import { SURFACE } from './surfaces';

const TURN = Math.PI * 2;

/**
 * The tuple type promises at least one leaf material, so a random pick from the list has something
 * to return. `core` is the dark filling seen between the leaves.
 */
interface Foliage {
    leaves: readonly [Material, ...Material[]];
    core: Material;
}

const foliage = (core: string, ...leaves: readonly [string, ...string[]]): Foliage => {
    const leaf = (colour: string): Material => material(colour, { rim: 0.25, shadow: '#12213a', light: '#fff2a0' });
    // The first colour is taken apart from the rest because mapping the rest gives a plain array,
    // which alone would not prove to the compiler that the list has an entry.
    const [first, ...others] = leaves;
    return {
        leaves: [leaf(first), ...others.map(leaf)],
        core: material(core, { rim: 0, shadow: '#10182c', lift: -0.12 }),
    };
};

export const FOLIAGE = {
    green: foliage('#2f5230', '#5f8f3a', '#4f8038', '#76a040'),
    dark: foliage('#22432f', '#3f7048', '#356240', '#548550'),
    pink: foliage('#a85a78', '#f0a0b4', '#e88aa4', '#f8c0cc'),
    autumn: foliage('#8a3424', '#d8782e', '#c8582a', '#e8a03a'),
    willow: foliage('#4a6a34', '#8aa848', '#a0b858', '#749a40'),
};

type Lobe = readonly [x: number, y: number, z: number, radius: number];

/** Leaves over dark balls; they take the light of their ball, not their own. */
function crown(site: Site, lobes: readonly Lobe[], { leaves, core }: Foliage, density: number, size: number): void {
    const { random, model } = site;
    for (const [x, y, z, radius] of lobes) {
        site.ball(x, y, z, [radius * 0.86, radius * 0.8, radius * 0.86], core, 12);
        // The number of leaves grows with the square of the radius, as the surface does, so large
        // and small lobes look equally dense. Density 300 and radius 27 give 547 leaves; twice the
        // radius costs four times as many.
        for (let i = Math.round((density * radius * radius) / 400); i > 0; i--) {
            const around = random() * TURN;
            // Before clamping this runs from -0.62 to 1.38, so leaves gather at the top and the
            // underside stays bare. The limit of 1 also matters for the next line, where a larger
            // value would put a negative number under the root.
            const up = clamp(random() * 2 - 0.62, -0.75, 1);
            const flat = Math.sqrt(1 - up * up);
            const out: Vector = [Math.cos(around) * flat, up, Math.sin(around) * flat];
            // The leaves float between 0.86 and 1.06 of the radius, from the skin of the dark ball
            // outwards, which gives the crown a loose edge.
            const far = radius * (0.86 + random() * 0.2);
            const middle: Vector = [x + out[0] * far, y + out[1] * far * 0.92, z + out[2] * far];
            const stray = (by: number): number => (random() - 0.5) * by;
            // The strays keep neighbouring leaves from having one flat tone, and the extra 0.12
            // turns them slightly to the sky.
            const normal = unit([out[0] + stray(0.5), out[1] * 1.1 + 0.12 + stray(0.4), out[2] + stray(0.5)]);
            // The cross product with a random vector gives a direction at right angles to `out`,
            // so the leaf lies flat against its lobe but is turned at random within that plane.
            const across = unit(cross(out, [stray(1), stray(1), stray(1)]));
            const width = size * (0.6 + random() * 0.7);
            const height = width * (0.9 + random() * 0.7);
            // `out` and `across` are unit vectors at right angles, so their cross product has
            // length 1 and this is exactly half the leaf's height.
            const along = scale(cross(out, across), height / 2);
            model.quad(
                add(middle, scale(across, -width / 2)),
                subtract(middle, along),
                add(middle, scale(across, width / 2)),
                add(add(middle, along), [0, -0.35 * height, 0]),
                pick(random, leaves),
                normal,
            );
        }
    }
}

/** A tree with a trunk, roots, boughs and a crown of six or seven lobes. */
export function tree(site: Site, kind: Foliage, size = 1): void {
    const { random, model } = site;
    const height = site.between(46, 60) * size;
    const lean = (random() - 0.5) * 8;
    const trunk: Vector[] = [
        [0, -2, 0],
        [lean * 0.2, height * 0.4, 0],
        [lean, height, 0],
    ];
    model.tube(trunk, [7 * size, 5 * size, 3.4 * size], SURFACE.bark);
    for (let i = 0; i < 4; i++) {
        // 1.6 is about a quarter turn, so the four roots spread around the trunk, each turned by
        // up to one radian more.
        const around = i * 1.6 + random();
        const root: Vector = [Math.cos(around) * 9 * size, -1, Math.sin(around) * 9 * size];
        model.tube([[0, 1, 0], root], [4 * size, 1.5 * size], SURFACE.bark, { columns: 7 });
    }
    // The first lobe sits over the tip of the trunk and hides its end; the loop adds the ones
    // around it.
    const lobes: Lobe[] = [[lean, height + 24 * size, 0, 27 * size]];
    const count = 5 + Math.floor(random() * 2);
    for (let i = 0; i < count; i++) {
        // The stray of 0.6 is less than the smallest step, about 1.05 for six lobes, so lobes keep
        // their order and do not fall on the same spot.
        const around = (i / count) * TURN + random() * 0.6;
        const far = site.between(23, 30) * size;
        const end: Vector = [
            lean + Math.cos(around) * far,
            height + site.between(6, 24) * size,
            Math.sin(around) * far * 0.8,
        ];
        lobes.push([...end, site.between(17, 23) * size]);
        // The bough ends in the middle of the lobe just added, where the dark ball covers its tip.
        model.tube([[lean * 0.6, height * 0.6, 0], end], [3 * size, 1.6 * size], SURFACE.bark, { columns: 6 });
    }
    crown(site, lobes, kind, 300, 4.6 * size);
}

/** A willow: a low crown with curtains of hanging twigs. */
export function willow(site: Site): void {
    const { random, model } = site;
    model.tube(
        [
            [0, -2, 0],
            [-3, 26, 0],
            [2, 52, 0],
        ],
        [7.5, 5.5, 4],
        SURFACE.bark,
    );
    const { leaves } = FOLIAGE.willow;
    crown(
        site,
        [
            [0, 72, 0, 24],
            [-20, 64, 4, 17],
            [20, 66, 2, 18],
            [2, 62, 16, 17],
        ],
        FOLIAGE.willow,
        300,
        4.4,
    );
    for (let i = 0; i < 110; i++) {
        const around = random() * TURN;
        const far = 20 + random() * 20;
        const [x, z] = [Math.cos(around) * far, Math.sin(around) * far * 0.75];
        // Twigs further out start lower, following the round crown: between 67 and 75 at a
        // distance of 20, between 60 and 68 at 40.
        const top = 74 - far * 0.35 + random() * 8;
        const length = site.between(26, 48);
        const leaf = pick(random, leaves);
        for (let step = 0; step < 9; step++) {
            // A point on the twig, from 0 at the top to 1 at the lower end. It drifts outwards by
            // up to 14 percent on the way down.
            const at = (part: number): Vector => [x * (1 + part * 0.14), top - part * length, z * (1 + part * 0.14)];
            // Each leaf is a quarter step longer than its share, so it overlaps the next one and
            // the curtain has no gaps.
            const [up, down] = [at(step / 9), at((step + 1.25) / 9)];
            // Leaves point to the left and right in turn. They all share one normal further down,
            // which lights the twig as a single strand.
            const side: Vector = [step % 2 ? 2.1 : -2.1, 0, 0.6];
            model.quad(
                up,
                add(between(up, down, 0.4), side),
                down,
                between(up, down, 0.6),
                leaf,
                unit([x, 30, z + 14]),
            );
        }
    }
}

export function pine(site: Site, size = 1): void {
    const { random, model } = site;
    const height = 118 * size;
    model.tube(
        [
            [0, -2, 0],
            [0, height * 0.9, 0],
        ],
        [5.5 * size, 1.5 * size],
        SURFACE.bark,
        { columns: 8 },
    );
    // The tiers go from the widest, radius 34 at height 20, to the smallest, radius 9 at height
    // 98, all times `size`.
    for (let tier = 0; tier < 6; tier++) {
        const radius = mix(34, 9, tier / 5) * size;
        const y = mix(20, 98, tier / 5) * size;
        const turn = random() * 6;
        // The fallback to `core` serves only a palette with fewer than three leaves; the dark one
        // has three.
        const needles = (FOLIAGE.dark.leaves[tier % 3] ?? FOLIAGE.dark.core).painted((u, v, _, paint) => {
            paint.light = Math.sin(u * TURN * 18) * 0.07 + (v > 0.8 ? 0.1 : 0) - (1 - v) * 0.16;
        });
        const skirt = (u: number, v: number): Vector => {
            // Without its sign a sine repeats every half wave, so 4.5 turns make nine notches and
            // still meet at u = 0 and 1. Any other factor must also be a multiple of 0.5.
            // Multiplying by `v` lets the notches deepen towards the rim.
            const notch = 1 - 0.26 * Math.abs(Math.sin(u * TURN * 4.5 + turn)) * v;
            // The skirt starts 24 above its tier and ends at least 6 below it. Tiers are 15.6
            // apart, so each reaches up under the next, and the last one, peaking at 122, covers
            // the trunk's end at about 106.
            const droop = 24 * size * (1 - v) ** 1.2 - v * v * 6 * size * (2 - notch);
            return [Math.sin(u * TURN) * radius * v * notch, y + droop, Math.cos(u * TURN) * radius * v * notch];
        };
        model.grid(36, 5, skirt, needles);
    }
}

export function bamboo(site: Site): void {
    const { random, model } = site;
    for (let i = 0; i < 9; i++) {
        const [x, z] = [(random() - 0.5) * 44, (random() - 0.5) * 22];
        const height = site.between(86, 130);
        const lean = (random() - 0.5) * 18;
        const cane = material(random() < 0.5 ? '#7fa048' : '#94b058', {
            gloss: 0.4,
            // Nine dark rings along the cane stand for its joints.
            pattern: (_u, v, _w, paint) => {
                paint.light = (v * 9) % 1 < 0.1 ? -0.25 : 0;
            },
        });
        // The lean grows with the square of the height, so the cane rises straight and bends near
        // the top. The leaves below repeat this formula with `up * up`; change both together or
        // they will hang beside the cane. At half height and a lean of 8, both give x + 2.
        const points = Array.from({ length: 9 }, (_, k): Vector => [x + lean * (k / 8) ** 2, (height * k) / 8, z]);
        model.tube(points, new Array(9).fill(1.7), cane, { columns: 7 });
        for (let leaf = 0; leaf < 26; leaf++) {
            // No leaves grow on the lowest 42 percent of the cane.
            const up = 0.42 + random() * 0.58;
            const around = random() * TURN;
            const from: Vector = [x + lean * up * up, height * up, z];
            const way: Vector = [Math.cos(around), -0.45 - random() * 0.4, Math.sin(around)];
            const tip = add(from, scale(way, 10 + random() * 7));
            // The direction turned by a quarter in the ground plane. Its flat part has length 1,
            // so the leaf is always 1.7 wide to each side.
            const side: Vector = [-way[2] * 1.7, 0, way[0] * 1.7];
            const middle = between(from, tip, 0.4);
            const normal = unit([way[0] * 0.4, 0.8, way[2] * 0.4 + 0.3]);
            model.quad(
                from,
                add(middle, side),
                tip,
                subtract(middle, side),
                pick(random, FOLIAGE.green.leaves),
                normal,
            );
        }
    }
}

export function bush(site: Site, kind: Foliage): void {
    crown(
        site,
        [
            [0, 9, 0, 13],
            [12, 7, 3, 10],
            [-12, 7, 2, 10],
        ],
        kind,
        330,
        3.8,
    );
}

/** A bare trunk with broken boughs. */
export function deadTree(site: Site): void {
    const { model } = site;
    const bark = material('#6a5a52', { shadow: '#1c1830' });
    model.tube(
        [
            [0, -2, 0],
            [3, 22, 0],
            [-2, 48, 2],
            [2, 70, 0],
        ],
        [7, 5.5, 4, 2],
        bark,
    );
    // Height on the trunk, reach and rise; the sign of the reach picks the side. The first bough
    // goes from (0, 26) by (13.2, 34) to (22, 46).
    for (const [y, x, up] of [
        [26, 22, 20],
        [36, -24, 24],
        [50, 18, 22],
        [58, -12, 22],
    ] as const) {
        model.tube(
            [
                [0, y, 1],
                [x * 0.6, y + up * 0.4, 2],
                [x, y + up, 0],
            ],
            [3, 2, 0.8],
            bark,
            { columns: 7 },
        );
        // The twig starts at the bough's middle point, written out again here, so the two must
        // stay equal.
        model.tube(
            [
                [x * 0.6, y + up * 0.4, 2],
                [x * 1.2, y + up * 0.5, 5],
            ],
            [1.4, 0.5],
            bark,
            { columns: 6 },
        );
    }
}

export function stump(site: Site): void {
    site.post(0, -1, 0, 11, 9, SURFACE.bark, 12);
    // The pale cut starts where the bark ends, at 10, and is 1 narrower, which leaves a ring of
    // bark around it.
    site.post(0, 10, 0, 0.6, 8, SURFACE.straw, 12);
    site.model.tube(
        [
            [4, 1, 4],
            [13, -1, 8],
        ],
        [4, 1.5],
        SURFACE.bark,
        { columns: 7 },
    );
}

/** Reeds at the water's edge. */
export function reeds(site: Site): void {
    const { random, model } = site;
    for (let i = 0; i < 26; i++) {
        const [x, z] = [(random() - 0.5) * 42, (random() - 0.5) * 12];
        const height = site.between(16, 38);
        const lean = (random() - 0.5) * 16;
        const blade = pick(random, FOLIAGE.willow.leaves);
        const tip: Vector = [x + lean, height, z];
        model.quad([x - 1.1, 0, z], [x + 1.1, 0, z], add(tip, [0.4, 0, 0]), tip, blade, [0, 0.5, 0.86]);
        // Every fourth reed, seven of the 26, carries a brown head. It begins 2 below the tip, so
        // the blade ends inside it.
        if (i % 4 === 0)
            model.tube([add(tip, [0, -2, 0]), add(tip, [0, 6, 0])], [1.7, 1.5], SURFACE.bark, { columns: 6 });
    }
}

/** Round leaves on the water, with lotus flowers. */
export function lotus(site: Site): void {
    const { random } = site;
    const pad = material('#5a9450', { rim: 0.3, gloss: 0.3 });
    for (let i = 0; i < 9; i++) {
        const [x, z] = [(random() - 0.5) * 60, (random() - 0.5) * 34];
        const size = site.between(5, 9);
        site.ball(x, 0.6, z, [size, 0.7, size], pad, 12);
        // Only pads 0, 3 and 6 get a flower; the petals and the gold heart take their place from
        // the pad.
        if (i % 3) continue;
        for (let petal = 0; petal < 7; petal++) {
            const around = (petal / 7) * TURN;
            const [px, pz] = [x + Math.cos(around) * 2.6, z + Math.sin(around) * 2.6];
            site.ball(px, 4, pz, [1.7, 3.4, 1.7], pick(random, FOLIAGE.pink.leaves), 7);
        }
        site.ball(x, 4.6, z, 1.5, SURFACE.gold, 7);
    }
}
