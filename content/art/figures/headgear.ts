/*
 * Turns a description of a helmet or hat into a function that draws it on a figure's head,
 * together with the hair that belongs to it. Helmets have a builder of their own; the other kinds
 * are looked up in a table of builders with one shared signature. A builder makes its main
 * materials when the description is read, and its returned function places meshes in the head's
 * frame, scaled for the most part by the head size. Helmet and turban share a dome whose rim
 * height varies around the head. Plume, feathers and flames also read the pose, so they trail or
 * flicker with the movement.
 */
import { material } from '../render/Material';
import type { Model, Ring } from '../render/Model';
import { add, clamp, mix, type Vector } from '../render/vector';
import { type Hair, hair } from './hair';
import { bone, gold, jade, metalTrim } from './materials';
import type { Part, Skeleton } from './Skeleton';
import { ribbon } from './strands';

interface Helmet {
    kind: 'helmet';
    colour?: string;
    trim?: string;
    /** Colour of the plume; none without. */
    plume?: string;
    horns?: boolean;
    feathers?: boolean;
}

/** Everything else that people wear on their heads. */
export interface Hat {
    kind: 'official' | 'straw' | 'turban' | 'scholar' | 'corpse' | 'demon' | 'crown' | 'lotus';
    colour: string;
    trim?: string;
    gloss?: number;
}

export type Headgear = (Helmet | Hat) & {
    /** Hair that shows beside or below it. */
    hair?: Hair;
};

const TURN = 2 * Math.PI;

export function headgear(entry: Headgear): Part {
    // Comparing the kind tells the two shapes apart, so a new hat needs an entry in `HATS` and its
    // name in `Hat`, but no change here. The table is declared further down, so this must not be
    // called while the module is still loading.
    const cover = entry.kind === 'helmet' ? helmet(entry) : HATS[entry.kind](entry);
    // The hair style is passed on as it is: whether its cap is drawn under the headgear depends on
    // its own `covered` flag.
    const below = entry.hair && hair(entry.hair);
    return (model, body) => {
        below?.(model, body);
        cover(model, body);
    };
}

/** A dome over the head; `edge` is the angle from the crown down to its rim, by the angle around the head. */
function dome(
    model: Model,
    { head, build }: Skeleton,
    coat: Parameters<Model['grid']>[3],
    edge: (around: number) => number,
    { wide, low = wide, peak = 0 }: { wide: number; low?: number; peak?: number },
): void {
    const size = build.head;
    model.grid(
        36,
        10,
        (u, v) => {
            const around = (u - 0.5) * TURN;
            // The rim may lie at a different angle in each direction, and v divides the way to it.
            // A pattern on the dome gets the same v, with 0 at the crown and 1 at the rim, and u
            // from -1 to 1 with 0 at the front.
            const down = edge(around) * v;
            // The last tenth stands out by 3 percent, which gives the rim a lip.
            const radius = size * mix(wide, low, v) * (v > 0.9 ? 1.03 : 1);
            return head.at(
                Math.sin(around) * Math.sin(down) * radius,
                Math.cos(down) * radius * 1.04 + Math.max(0, 0.3 - v) * peak,
                Math.cos(around) * Math.sin(down) * radius - 0.3,
            );
        },
        coat,
        { places: (u, v) => [(u - 0.5) * 2, v, 0] },
    );
}

function helmet({ colour = '#8f9bab', trim = '#d9a441', plume, horns, feathers }: Helmet): Part {
    const plate = material(colour, { gloss: 1, shadow: '#1a1c3c' });
    const edging = metalTrim(trim);
    // Made even without a plume, because the long feathers use this material too; they are then
    // red.
    const hairs = material(plume ?? '#c8281e');
    // Paints the rim and a ridge down the front in the edging metal, with a thin shadow where the
    // rim begins. The dark lines at |u| = 0.5 are seams at the sides, halfway between front and
    // back.
    const ribbed = plate.painted((u, v, _w, paint) => {
        if (v > 0.86 || (Math.abs(u) < 0.035 && v > 0)) {
            paint.material = edging;
            paint.light = v > 0.86 && v < 0.885 ? -0.2 : 0;
        } else if (Math.abs(Math.abs(u) - 0.5) < 0.02) paint.light = -0.18;
    });
    // Keeps the face open: the rim stays high, at 1.16 radians from the crown, over the front,
    // drops between 0.24 and 0.36 of the half turn, and lies past 2.2 at the back. Halfway through
    // the drop, at 0.30, it is at 1.68.
    const edge = (around: number): number => {
        const side = Math.abs(around) / Math.PI;
        if (side < 0.24) return 1.16;
        return side < 0.36 ? mix(1.16, 2.2, (side - 0.24) / 0.12) : 2.25 + 0.12 * Math.sin(side * 3);
    };
    return (model, body) => {
        const { head, build, pose } = body;
        const size = build.head;
        dome(model, body, ribbed, edge, { wide: 1.2, low: 1.15, peak: 6 });
        // The brow plate is highest in the middle: its upper edge rises 6.9 above the lower one
        // there and about 3.1 at the ends. It also leans outwards, from 1.2 to 1.25 of the head
        // size.
        const brow = (u: number, v: number): Vector => {
            const [around, radius] = [(u - 0.5) * 2, size * (1.2 + 0.05 * v)];
            const height = size * 0.36 + v * (4.5 + 2.4 * Math.cos(around * 2.2));
            return head.at(Math.sin(around) * radius, height, Math.cos(around) * radius);
        };
        model.grid(12, 3, brow, edging, { open: true });
        for (const sign of [-1, 1]) {
            // A cheek guard starts beside the face and runs back by 0.62 radians. It hangs 11 deep
            // at its front edge and 8 at its back edge; `sign` mirrors it to the other side.
            const cheek = (u: number, v: number): Vector => {
                const [around, radius] = [sign * (1.15 + u * 0.62), size * (1.14 - 0.06 * v)];
                return head.at(Math.sin(around) * radius, size * 0.34 - v * (11 - u * 3), Math.cos(around) * radius);
            };
            model.grid(5, 4, cheek, plate, { open: true });
        }
        const top = head.at(0, size * 1.52, 0);
        model.tube([head.at(0, size * 1.25, 0), top], [1.4, 0.9], edging, { columns: 8 });
        if (plume) {
            const [points, radii]: [Vector[], number[]] = [[top], [1.2]];
            // Adding 1/6 repeatedly can miss 1 by a rounding error, so the limit of 1.01 makes
            // sure that the sixth step, the tip, is included. Points and radii are pushed in pairs
            // and must stay equally many.
            for (let t = 1 / 6; t < 1.01; t += 1 / 6) {
                // Rises first and then droops: about 2.2 above the root at t = 0.5 and about 5
                // below it at the tip.
                const up = 5 * Math.sin(t * 2.2) - t * t * 9;
                points.push(add(top, head.towards(0, up, -t * 13 - pose.trail * t * 0.6)));
                radii.push(3.2 * Math.sin(0.5 + t * 2.4) + 0.3);
            }
            model.tube(points, radii, hairs, { columns: 9 });
        }
        for (const sign of [-1, 1]) {
            if (horns) {
                const points: Vector[] = [
                    head.at(sign * size * 0.9, size * 0.62, 2),
                    head.at(sign * size * 1.5, size * 0.92, 2),
                    head.at(sign * size * 1.62, size * 1.6, 1),
                ];
                model.tube(points, [2.3, 1.7, 0.3], edging, { columns: 8 });
            }
            if (feathers) longFeather(model, body, sign, hairs);
        }
    };
}

/** The pheasant feathers of famous generals. */
function longFeather(
    model: Model,
    { head, build, pose }: Skeleton,
    sign: number,
    coat: Parameters<Model['tube']>[2],
): void {
    const from = head.at(sign * build.head * 0.4, build.head * 1.05, build.head * 0.2);
    const [points, radii]: [Vector[], number[]] = [[], []];
    for (let i = 0; i <= 8; i++) {
        const t = i / 8;
        // The feather climbs by almost 20, bends over near the end and reaches back 24, more when
        // the pose trails. The growing sideways part spreads the pair apart.
        points.push(add(from, head.towards(sign * t * 9, 20 * Math.sin(t * 2), -t * 24 - pose.trail * t)));
        // The last radius is set by hand, since the curve alone would end in a blunt tip of about
        // 1.
        radii.push(i === 8 ? 0.3 : 1 + 0.5 * Math.sin(t * 3.1));
    }
    model.tube(points, radii, coat, { columns: 6 });
}

/**
 * The record type demands a builder for each kind in `Hat`, so a missing one fails type checking.
 * A builder creates its main materials and returns the drawing function, which can then be used
 * again for many poses.
 */
const HATS: Readonly<Record<Hat['kind'], (hat: Hat) => Part>> = {
    /** Black gauze with two wings that mark an official. */
    official({ colour, gloss = 0.7 }) {
        const gauze = material(colour, { gloss });
        return (model, { head, build }) => {
            const size = build.head;
            const low = head.child([0, size * 0.52, -0.4]);
            model.loft(
                low,
                [
                    [0, size * 1.18],
                    [4, size * 1.13],
                    [6.5, size * 0.92],
                ],
                gauze,
                { columns: 20 },
            );
            // The upper part stands behind the middle of the lower one, its rings flattened from
            // front to back, so the cap rises in a step.
            const high = head.child([0, size * 0.95, -size * 0.38]);
            model.loft(
                high,
                [
                    [0, size * 0.72, size * 0.5],
                    [6, size * 0.68, size * 0.46],
                    [8, size * 0.5, size * 0.3],
                ],
                gauze,
                { columns: 16 },
            );
            for (const sign of [-1, 1]) {
                const wing: Vector[] = [
                    head.at(sign * size * 0.9, size * 0.72, -size * 0.5),
                    head.at(sign * size * 1.55, size * 0.8, -size * 0.5),
                    head.at(sign * size * 1.95, size * 0.78, -size * 0.5),
                ];
                // Flattening makes paddles of the round tubes, and the head's z axis as the hint
                // ties their flat sides to the head, so they turn with it.
                model.tube(wing, [0.9, 2.3, 1.9], gauze, { columns: 8, flatten: 0.35, hint: head.z });
            }
            model.ball(head, [0, size * 0.72, size * 1.04], [2.2, 2.2, 0.9], jade, { columns: 8, rows: 6 });
        };
    },
    straw({ colour }) {
        const straw = material(colour, {
            pattern: (u, v, _w, paint) => {
                // Nine dark rings from the top to the brim, each filling the first 0.16 of its
                // step. The sine beside them draws 22 straws around the cone.
                const ring = (v * 9) % 1 < 0.16 ? -0.16 : 0;
                paint.light = Math.sin(u * TURN * 22) * 0.07 + ring - (v > 0.93 ? 0.15 : 0);
            },
        });
        return (model, { head, build }) => {
            const size = build.head;
            // A straight cone from 1.52 head sizes above the middle down to 0.52, where it is 1.95
            // wide on either side. The brim thus stays above the eyes while reaching well past the
            // face.
            const cone = (u: number, v: number): Vector => {
                const radius = v * size * 1.95;
                return head.at(Math.sin(u * TURN) * radius, size * (1.52 - v), Math.cos(u * TURN) * radius - 0.5);
            };
            model.grid(28, 8, cone, straw);
        };
    },
    /** A wound cloth with two ends behind: the rebels wear it in yellow. */
    turban({ colour }) {
        const cloth = material(colour);
        const wound = cloth.painted((u, v, _w, paint) => {
            // Five folds that slant because of the sine, which is 0 at both ends of u and so joins
            // at the back. The added 0.5 keeps the sum at 0.15 or more: a remainder in JavaScript
            // keeps its sign, and a negative one would count as a dark fold.
            paint.light = (v * 5 + Math.sin(u * Math.PI) * 0.35 + 0.5) % 1 < 0.17 ? -0.24 : 0.03;
        });
        // The cloth sits high on the forehead, at 1.02 radians, and lowers steadily to 1.72 by an
        // angle of 2.2 to either side; behind that the rim is level.
        const edge = (around: number): number => mix(1.02, 1.72, Math.min(1, Math.abs(around) / 2.2));
        return (model, body) => {
            const { head, build } = body;
            const size = build.head;
            dome(model, body, wound, edge, { wide: 1.17 });
            model.ball(head, [0, size * 0.74, size * 0.94], [2.7, 2.5, 1.8], cloth, { columns: 9, rows: 6 });
            for (const sign of [-1, 1]) {
                const from = head.at(sign * 2, size * 0.35, -size * 1.1);
                ribbon(model, body, from, [sign * 0.3, -1, -0.5], { length: 13, width: 2 }, cloth);
            }
        };
    },
    /** A stiff cap that rises to the back, with two ribbons. */
    scholar({ colour, trim = '#d9a441' }) {
        const cloth = material(colour);
        const band = material(trim, { gloss: 0.6 });
        const seamed = cloth.painted((u, _v, w, paint) => {
            if (w > 0 && Math.abs(u) < 0.08) paint.light = -0.14;
        });
        return (model, body) => {
            const { head, build } = body;
            const size = build.head;
            const rings: Ring[] = [
                [0, size * 1.17, size * 1.17],
                [4, size * 1.1, size * 1.08, 0, -0.4],
                [9.5, size * 1.04, size * 0.78, 0, -2.4],
                [11.5, size * 0.86, size * 0.5, 0, -3.6],
            ];
            model.loft(head.child([0, size * 0.5, -0.4], 0, -7), rings, seamed, { columns: 22, square: 2.5 });
            // The hoop's radius of 1.19 is a little more than the 1.17 of the cap's lowest ring,
            // so the band lies outside the cloth. Both are set back by 0.4, which keeps the gap
            // even.
            const around = (u: number, v: number): Vector =>
                head.at(
                    Math.sin(u * TURN) * size * 1.19,
                    size * 0.45 + v * 2.8,
                    Math.cos(u * TURN) * size * 1.19 - 0.4,
                );
            model.grid(18, 2, around, band);
            for (const sign of [-1, 1]) {
                const from = head.at(sign * 3, size * 0.5, -size * 1.15);
                ribbon(model, body, from, [sign * 0.22, -1, -0.4], { length: 17, width: 1.8 }, cloth);
            }
        };
    },
    /** The round hat of the walking dead, with the paper charm that holds them. */
    corpse({ colour, gloss = 0.3 }) {
        const felt = material(colour, { gloss });
        const red = material('#b82a1e', { rim: 0 });
        const charm = material('#f0d45a', {
            rim: 0,
            lift: 0.12,
            pattern: (u, v, _w, paint) => {
                const x = Math.abs(u - 0.5);
                // Five bars across and one line down the middle stand in for writing. The test
                // below keeps them inside a margin, so the edge of the paper stays yellow.
                const sign = Math.abs(((v * 5) % 1) - 0.5) < 0.16 || x < 0.07;
                if (x < 0.28 && sign && v > 0.1 && v < 0.9) paint.material = red;
            },
        });
        return (model, { head, build }) => {
            const size = build.head;
            const at = head.child([0, size * 0.5, -0.3]);
            const rings = [
                [0, 1.28],
                [1.5, 1.3],
                [3, 1],
                [8, 0.8],
                [11, 0.2],
            ] as const;
            // Just the radii scale with the head; the heights stay as listed, so a larger head
            // gets a wider hat of the same height.
            model.loft(
                at,
                rings.map(([y, radius]) => [y, radius * size] as const),
                felt,
                { columns: 22 },
            );
            model.ball(head, [0, size * 1.42, -0.3], 2.2, material('#c8281e', { gloss: 0.8 }), { columns: 8, rows: 6 });
            // The paper hangs from the hat's lower edge to 0.63 head sizes below the middle, in
            // front of the face. It starts at 1.1 head sizes forwards and bulges by up to 1.2
            // units, so it does not cut into the skin.
            const paper = (u: number, v: number): Vector =>
                head.at((u - 0.5) * size * 0.62, size * 0.52 - v * size * 1.15, size * 1.1 + Math.sin(v * 3) * 1.2);
            model.grid(4, 8, paper, charm, { open: true });
        };
    },
    /** Horns, flames for hair and a golden band. */
    demon({ colour }) {
        const flame = material(colour, { shadow: '#4a0c1c', light: '#ffe88a' }).painted((_u, v, _w, paint) => {
            // Darkens the root of a tongue by about 0.41 and brightens its tip by about 0.34,
            // crossing over a little above the middle.
            paint.light = (v - 0.55) * 0.75;
        });
        return (model, { head, build, pose }) => {
            const size = build.head;
            for (const sign of [-1, 1]) {
                const horn: Vector[] = [
                    head.at(sign * size * 0.55, size * 0.72, size * 0.2),
                    head.at(sign * size * 1.25, size * 1.12, size * 0.2),
                    head.at(sign * size * 1.35, size * 1.95, size * 0.5),
                ];
                model.tube(horn, [3.4, 2.6, 0.3], bone, { columns: 9 });
            }
            for (let i = 0; i < 14; i++) {
                // Fourteen tongues spread over 4.4 radians, centred on the back of the head. The
                // first stands at about 0.94 from the front and the last as far on the other side,
                // which leaves the face clear.
                const around = (i / 13 - 0.5) * 4.4 + Math.PI;
                // A whole turn for each unit of the phase, so the flames join up when the phase
                // wraps from 1 to 0. The offset by i keeps neighbours out of step.
                const flicker = 0.12 * Math.sin(pose.phase * TURN + i * 1.7);
                // The heights vary by a sine of the index instead of a random number, so the
                // flames have the same shape in every frame apart from the flicker.
                const high = size * (0.9 + 0.5 * Math.abs(Math.sin(i * 2.3)) + flicker);
                const [x, z] = [Math.sin(around) * size, Math.cos(around) * size];
                const tongue: Vector[] = [
                    head.at(x * 0.75, size * 0.55, z * 0.75),
                    head.at(x * 1.05, size * 0.75 + high * 0.55, z * 1.15),
                    head.at(x * 0.95, size * 0.7 + high * 1.15, z * 1.35 - pose.trail),
                ];
                model.tube(tongue, [4.2, 3.2, 0.3], flame, { columns: 7 });
            }
            const band = (u: number, v: number): Vector => {
                const [around, radius] = [(u - 0.5) * 2.8, size * (1.08 + 0.04 * v)];
                const height = size * 0.42 + v * (4 + 3 * Math.cos(around * 2));
                return head.at(Math.sin(around) * radius, height, Math.cos(around) * radius);
            };
            model.grid(16, 3, band, gold, { open: true });
        };
    },
    /** A mage's crown: five golden leaves around a stone. */
    crown({ colour, trim = '#e2b85a' }) {
        const metal = metalTrim(trim);
        const stone = material(colour, { gloss: 1.2, lift: 0.1 });
        return (model, { head, build }) => {
            const size = build.head;
            for (const leaf of [-2, -1, 0, 1, 2]) {
                const around = leaf * 0.42;
                // The middle leaf is 9 high, the next pair 7.1 and the outer pair 5.2.
                const high = 9 - Math.abs(leaf) * 1.9;
                const surface = (u: number, v: number): Vector => {
                    // The cosine narrows a leaf from 0.46 radians at its base to about 0.03 at its
                    // tip. The bases are wider than the 0.42 between the leaves, so they overlap
                    // into a closed ring.
                    const side = around + (u - 0.5) * 0.46 * Math.cos(v * 1.5);
                    const radius = size * (1.12 + v * 0.12);
                    return head.at(Math.sin(side) * radius, size * 0.42 + v * high, Math.cos(side) * radius);
                };
                model.grid(4, 5, surface, metal, { open: true });
            }
            model.ball(head, [0, size * 0.62, size * 1.2], [2.4, 2.8, 1.2], stone, { columns: 10, rows: 7 });
            for (const sign of [-1, 1]) {
                const from = head.at(sign * size * 1.05, size * 0.45, size * 0.3);
                model.rod(from, add(from, [0, -7, 0]), 0.5, metal, 5);
                model.ball(head, [sign * size * 1.05, size * 0.45 - 8, size * 0.3], 1.4, stone, {
                    columns: 7,
                    rows: 5,
                });
            }
        };
    },
    /** A Taoist's lotus crown with a long pin. */
    lotus({ colour, trim = '#f0dca0' }) {
        const petal = material(colour, { gloss: 0.5 });
        const metal = metalTrim(trim);
        return (model, { head, build }) => {
            const size = build.head;
            const middle = head.child([0, size * 0.98, -size * 0.16]);
            for (let i = 0; i < 7; i++) {
                const around = (i / 7) * TURN;
                const surface = (u: number, v: number): Vector => {
                    // A petal is widest a little above its base and closes to a point at about v =
                    // 0.83. Without the clamp the sine would turn negative beyond that and the two
                    // edges would cross over.
                    const side = around + (u - 0.5) * 1.1 * Math.sin(clamp(v * 0.9 + 0.25) * Math.PI);
                    // The petals swell from 4.2 to 6.8 at about two thirds of their height and
                    // then curl in again, to about 6 at the tip.
                    const radius = 4.2 + 2.6 * Math.sin(v * 2.4);
                    return middle.at(Math.sin(side) * radius, v * 8.5, Math.cos(side) * radius);
                };
                model.grid(4, 6, surface, petal, { open: true });
            }
            model.loft(
                middle,
                [
                    [-1, 5.4],
                    [1, 5.2],
                ],
                metal,
                { columns: 14 },
            );
            // Placed in the crown's own frame, through its middle and 10 out to each side, so the
            // ends show beyond the petals.
            model.rod(middle.at(-10, 4, 0), middle.at(10, 4, 0), 0.8, metal, 6);
        };
    },
};
