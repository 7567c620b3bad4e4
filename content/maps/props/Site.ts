/*
 * Turns a few measures into the parts of one building or other prop and gathers them in a single
 * model. The simple shapes hand their numbers straight on to that model, while roof, lantern and
 * flag are put together from grids, tubes and the simple shapes. The methods that add a shape
 * return nothing, so a caller reads the result from `model`, to which it may also add faces of its
 * own.
 */
import { Frame } from '../../art/render/Frame';
import { type Material, material } from '../../art/render/Material';
import { Model } from '../../art/render/Model';
import { add, mix, type Vector } from '../../art/render/vector';
import type { Random } from '../paint/noise';
import { SURFACE } from './surfaces';

interface Roof {
    /** Half its width and depth at the eaves, and its height. */
    width: number;
    depth: number;
    height: number;
    tiles: Material;
    /** Length of the ridge in parts of the width. */
    ridge?: number;
    /** How far its corners curl up. */
    lift?: number;
}

/**
 * A place where one thing of a map is built: x to the right, y up, z to the south. Widths and depths are halves,
 * counted from the middle; heights start at y.
 */
export class Site {
    readonly model = new Model();

    constructor(readonly random: Random) {}

    /** A number from `low` to `high`. */
    between(low: number, high: number): number {
        // Counts on the source giving numbers from 0 to 1. Each call uses one up, so an extra call
        // shifts what later ones get.
        return mix(low, high, this.random());
    }

    /** A frame of its own at a place. */
    place(x: number, y: number, z: number): Frame {
        return Frame.at([x, y, z]);
    }

    /**
     * Stands on y and reaches `width` and `depth` to both sides of the middle, but `height` only
     * upwards: y 5 and height 48 end at 53. There is no face underneath.
     */
    block(
        x: number,
        y: number,
        z: number,
        width: number,
        height: number,
        depth: number,
        side: Material,
        top = side,
    ): void {
        const corner = (i: number, j: number, k: number): Vector => [x + i * width, y + j * height, z + k * depth];
        const face = (a: Vector, b: Vector, c: Vector, d: Vector, look = side): void =>
            this.model.quad(a, b, c, d, look);
        face(corner(-1, 0, 1), corner(1, 0, 1), corner(1, 1, 1), corner(-1, 1, 1));
        face(corner(1, 0, 1), corner(1, 0, -1), corner(1, 1, -1), corner(1, 1, 1));
        face(corner(-1, 0, -1), corner(-1, 0, 1), corner(-1, 1, 1), corner(-1, 1, -1));
        face(corner(-1, 0, -1), corner(1, 0, -1), corner(1, 1, -1), corner(-1, 1, -1));
        face(corner(-1, 1, 1), corner(1, 1, 1), corner(1, 1, -1), corner(-1, 1, -1), top);
    }

    post(x: number, y: number, z: number, height: number, radius: number, look: Material, columns = 10): void {
        const rings = [
            [0, radius],
            [height, radius],
        ] as const;
        this.model.loft(Frame.at([x, y, z]), rings, look, { columns });
    }

    ball(x: number, y: number, z: number, radius: number | Vector, look: Material, columns = 10): void {
        // Fewer rows than columns are enough, as rows span only half a turn: 10 columns get 7
        // rows, 12 get 8.
        this.model.ball(Frame.world, [x, y, z], radius, look, { columns, rows: Math.ceil(columns * 0.65) });
    }

    rod(from: Vector, to: Vector, radius: number, look: Material): void {
        this.model.rod(from, to, radius, look, 7);
    }

    /** A hipped roof with curled corners and a ridge with horns. */
    roof(x: number, y: number, z: number, { width, depth, height, tiles, ridge = 0.45, lift = 8 }: Roof): void {
        // Half the ridge, since `width` is a half too: width 70 and ridge 0.62 give 43.4 to each
        // side of x.
        const top = width * ridge;
        // Climbs slowly at the eave and steeply at the ridge, which makes the slope hollow. The
        // two factors add up to 1, so t = 1 ends exactly at `height`.
        const rise = (t: number): number => height * (t * 0.55 + t * t * 0.45);
        /** `along` the eave from -1 to 1, `t` from the eave to the ridge, sides: south, north, east, west. */
        const point = (along: number, t: number, side: number): Vector => {
            const inwards = t ** 0.72;
            // The fourth power keeps the curl in the corners: halfway to a corner only a sixteenth
            // of `lift` is left. It also fades to nothing towards the ridge, so all four sides
            // meet there at one height.
            const up = y + rise(inwards) + along ** 4 * lift * (1 - inwards) ** 2;
            if (side < 2)
                return [x + mix(along * width, along * top, inwards), up, z + mix(depth, 0, inwards) * (side ? -1 : 1)];
            // At the ridge the depth shrinks to 0, so the east and west sides close to a point at
            // the ridge's ends.
            return [x + mix(width, top, inwards) * (side === 2 ? 1 : -1), up, z + along * mix(depth, 0, inwards)];
        };
        const slope = Math.hypot(depth, height) * 0.95;
        for (let side = 0; side < 4; side++) {
            const length = (side < 2 ? width : depth) * 2;
            this.model.grid(16, 8, (u, v) => point(u * 2 - 1, v, side), tiles, {
                open: true,
                // Measured in lengths and not from 0 to 1, so that tiles keep one size on long and
                // short sides: width 70 and depth 42 give 140 and 84.
                places: (u, v) => [u * length, v * slope, 0],
            });
            const eave = Array.from({ length: 13 }, (_, i) => add(point(i / 6 - 1, 0, side), [0, -0.8, 0]));
            this.model.tube(eave, new Array(13).fill(1.5), EAVE, { columns: 6 });
        }
        for (const [east, south] of [
            [-1, -1],
            [-1, 1],
            [1, -1],
            [1, 1],
        ] as const) {
            // Follows the seam that `point` draws at `along` = 1, raised by 1.6 to cover the
            // joint. A change to the curl there must be made here as well.
            const hip = Array.from({ length: 9 }, (_, i): Vector => {
                const t = i / 8;
                const up = y + rise(t) + lift * (1 - t) ** 2 + 1.6;
                return [x + east * mix(width, top, t), up, z + south * mix(depth, 0, t)];
            });
            this.model.tube(hip, new Array(9).fill(2), RIDGE, { columns: 7 });
        }
        const up = y + height + 2;
        this.model.tube(
            [
                [x - top - 2, up, z],
                [x + top + 2, up, z],
            ],
            [2.8, 2.8],
            RIDGE,
            { columns: 8 },
        );
        // The horns start 1 inside the ridge's ends, so no gap shows where they turn upwards.
        for (const end of [-1, 1]) {
            this.model.tube(
                [
                    [x + end * (top + 1), up, z],
                    [x + end * (top + 5), up + 7, z],
                ],
                [2.8, 1],
                RIDGE,
                { columns: 7 },
            );
        }
    }

    /**
     * Here y is the middle of the body, not its foot. The whole reaches from 10 below to 8 above,
     * times `size`, which must fit under the eaves.
     */
    lantern(x: number, y: number, z: number, size = 1): void {
        this.rod([x, y + 8 * size, z], [x, y + 5 * size, z], 0.5, SURFACE.darkWood);
        this.ball(x, y, z, [4.6 * size, 5 * size, 4.6 * size], SURFACE.lantern, 12);
        this.post(x, y + 4.2 * size, z, 1.4 * size, 2.4 * size, SURFACE.gold);
        this.model.tube(
            [
                [x, y - 5 * size, z],
                [x, y - 10 * size, z],
            ],
            [0.9 * size, 0.5 * size],
            TASSEL,
            { columns: 5 },
        );
    }

    /** A flag on a pole, with a gilt border; `badge` puts a ring on it. */
    flag(x: number, y: number, z: number, pole: number, colour: string, width = 15, height = 24, badge = false): void {
        this.post(x, y, z, pole, 1.1, SURFACE.darkWood);
        const cloth = material(colour, {
            pattern: (u, v, _, paint) => {
                if (u < 0.1 || u > 0.9 || v < 0.07 || v > 0.93) paint.material = SURFACE.gold;
                else if (badge) {
                    const ring = Math.hypot(u - 0.5, (v - 0.42) * 1.5);
                    if ((ring < 0.27 && ring > 0.18) || ring < 0.08) paint.material = BADGE;
                }
            },
        });
        // Both waves are multiplied by u, so the edge at the pole stays still and the cloth swings
        // more the farther out it is.
        const wave = (u: number, v: number): Vector => [
            x + 1 + u * width,
            y + pole - 2 - v * height - Math.sin(u * 4) * 1.2 * u,
            z + Math.sin(u * 5 + v * 1.5) * 2.6 * u,
        ];
        this.model.grid(8, 8, wave, cloth, { open: true });
        this.ball(x, y + pole + 1, z, 1.9, SURFACE.gold, 7);
    }
}

/**
 * These stand below the class because its methods read them only when called; no roof, lantern or
 * flag may be built before this module has loaded.
 */
const EAVE = material('#c89a4a', { gloss: 0.4 });
const RIDGE = material('#3f4c60', { gloss: 0.3 });
const TASSEL = material('#d8402a');
const BADGE = material('#f4e2b0');
