/*
 * Draws a figure's hair from a style: a cap over the skull, a knot, buns, loops or crown on top,
 * ornaments, and the tail and locks that hang down. The style's colours become three shared coats
 * first; the returned function then hands these with the model and skeleton to one helper per
 * layer. Most positions are multiples of the head size in the head's own frame, so the hair turns
 * with the head, while thicknesses are mostly fixed. The options are independent of one another
 * and can be combined.
 */
import { type Material, material } from '../render/Material';
import type { Model } from '../render/Model';
import { mix, type Vector } from '../render/vector';
import { gold, metalTrim } from './materials';
import type { Part, Skeleton } from './Skeleton';
import { lock, ribbon } from './strands';

export interface Hair {
    colour?: string;
    /** Its highlights. */
    shine?: string;
    /** How it frames the face. */
    cut?: 'back' | 'parted' | 'fringe';
    /** What is done with the rest; several go together. */
    knot?: boolean;
    crown?: boolean;
    buns?: boolean;
    loops?: boolean;
    /** Lengths of a tied tail, of loose hair at the back, and of the locks beside the face. */
    tail?: number;
    loose?: number;
    locks?: number;
    /** Colours of the ties, of a band around the head, of a flower; the length of ribbons. */
    tie?: string;
    band?: string;
    flower?: string;
    ribbon?: number;
    pin?: boolean;
    /** Only what hangs below a helmet. */
    covered?: boolean;
}

const TURN = 2 * Math.PI;
/** Of each cut: the angle from the crown down to the hair's edge; `side` runs from 0 at the front to 1 at the back. */
const EDGES: Readonly<Record<NonNullable<Hair['cut']>, (side: number) => number>> = {
    // Jagged locks across the forehead, then a steep drop past the temples to 2.42 at the back.
    // The angles are radians from the crown, so a larger one means lower hair.
    fringe: side => {
        if (side < 0.25) return 0.8 + 0.42 * (side / 0.25) ** 2 + jag(side) * 0.24;
        return side < 0.44 ? 1.22 + (side - 0.25) * 6.3 : 2.42;
    },
    // The square root makes the edge fall away fast beside the parting: from 0.5 at the front to
    // 0.975 at side 0.075, which is half of the way to 1.45 in a quarter of the distance.
    parted: side => {
        if (side < 0.3) return 0.5 + 0.95 * Math.sqrt(side / 0.3);
        return side < 0.46 ? 1.45 + (side - 0.3) * 6 : 2.42;
    },
    // Swept off the forehead, with a small point in the middle where 0.06 is added. The first
    // curve ends near 0.68 at side 0.34, just where the steep part begins, so the hairline has no
    // step there.
    back: side => {
        if (side < 0.34) return 0.7 + 0.14 * Math.cos(side * 9) + 0.12 * (side / 0.34) ** 2 + (side < 0.03 ? 0.06 : 0);
        return side < 0.46 ? 0.68 + (side - 0.34) * 14.5 : 2.36;
    },
};
/**
 * A triangle wave from 0 to 1 that repeats every 1/9 and peaks at side 0, so a tip of the fringe
 * hangs in the middle of the forehead. It may stand below `EDGES` because the cuts read it when
 * they are called.
 */
const jag = (side: number): number => 1 - Math.abs(((side * 9 + 0.5) % 1) - 0.5) * 2;

interface Coats {
    cap: Material;
    strands: Material;
    tie: Material;
}

function coatsOf({ colour = '#33262b', shine = '#c9a8a0', tie = '#c8372d' }: Hair): Coats {
    const plain = material(colour, { shadow: '#140b20', light: shine, lift: 0.02 });
    return {
        // a band of light around the head, broken by strands
        cap: plain.painted((u, v, w, paint) => {
            const around = u * TURN;
            // Shifts the height of the sheen to and fro. The factors of `around` are whole numbers
            // here and below, so the pattern meets itself where the grid closes at the back.
            const ragged = Math.sin(around * 13) * 0.05 + Math.sin(around * 29 + 1) * 0.03;
            // Here w is the angle from the crown, handed over by `cap`. The sheen is brightest,
            // 0.3, around 0.5 and has fallen to about 0.11 at a distance of 0.15.
            const band = Math.exp(-(((w - 0.5 + ragged) / 0.15) ** 2)) * 0.3;
            paint.light = band + Math.sin(around * 21 + Math.sin(around * 5) * 2) * 0.05 - (v > 0.8 ? 0.07 : 0);
        }),
        strands: plain.with({
            gloss: 0.25,
            pattern: (u, v, _w, paint) => {
                paint.light = Math.sin(u * TURN * 3) * 0.09 + Math.sin(v * 8) * 0.03;
            },
        }),
        tie: material(tie, { gloss: 0.3 }),
    };
}

/** Hair: a cap with a painted sheen, and what hangs from it or is tied on it. */
export function hair(style: Hair): Part {
    const coats = coatsOf(style);
    return (model, body) => {
        // Under a helmet the cap, topknot and ornaments are left out together, so a tie, band,
        // flower or ribbon in the style has no effect then; locks, tail and loose hair are still
        // drawn.
        if (!style.covered) {
            cap(model, body, style, coats.cap);
            topknot(model, body, style, coats);
            ornaments(model, body, style, coats);
        }
        hanging(model, body, style, coats);
    };
}

function cap(model: Model, { head, build }: Skeleton, { cut = 'back' }: Hair, coat: Material): void {
    const size = build.head;
    const edge = EDGES[cut];
    // u = 0.5 is the front and both ends meet at the back, which gives the 0 to 1 that the cuts
    // expect. Multiplying by v spreads the rows evenly from the crown to the edge, wherever that
    // lies.
    const down = (u: number, v: number): number => edge(Math.abs(u - 0.5) * 2) * v;
    model.grid(
        44,
        10,
        (u, v) => {
            const around = (u - 0.5) * TURN;
            const angle = down(u, v);
            // The waves grow with v, so the crown stays smooth and the strands stand out at the
            // edge. Seventeen whole waves fit around the head, which keeps the seam closed.
            const radius = size * mix(1.13, 1.075, v ** 3) * (1 + 0.022 * Math.sin(around * 17) * v);
            return head.at(
                Math.sin(around) * Math.sin(angle) * radius,
                Math.cos(angle) * radius * 1.01,
                Math.cos(around) * Math.sin(angle) * radius - 0.3,
            );
        },
        coat,
        { places: (u, v) => [u, v, down(u, v)] },
    );
}

function topknot(model: Model, { head, build }: Skeleton, style: Hair, { strands, tie }: Coats): void {
    const size = build.head;
    if (style.knot) {
        model.ball(head, [0, size * 1.17, -size * 0.28], [4.9, 5.2, 4.9], strands, { columns: 12, rows: 8 });
        const at = head.child([0, size * 0.93, -size * 0.24]);
        model.loft(
            at,
            [
                [0, 4.4],
                [2, 4.2],
            ],
            tie,
            { columns: 12 },
        );
    }
    // Drawn with or without a knot. It lies at nearly the knot's height and reaches 7 to either
    // side against the knot's 4.9, so its ends show.
    if (style.pin) {
        model.rod(head.at(-7, size * 1.14, -size * 0.28), head.at(7, size * 1.14, -size * 0.28), 0.8, gold, 6);
    }
    if (style.crown) {
        const at = head.child([0, size * 0.98, -size * 0.22]);
        model.loft(
            at,
            [
                [0, 4.8],
                [1.2, 4.9],
                [4.5, 4.1],
                [6, 4.6],
            ],
            gold,
            { columns: 12 },
        );
        model.ball(head, [0, size * 1.28, size * 0.12], 1.5, tie, { columns: 8, rows: 6 });
    }
    for (const sign of [-1, 1]) {
        if (style.buns) {
            const middle: Vector = [sign * size * 0.74, size * 0.86, -size * 0.12];
            model.ball(head, middle, [5.2, 5, 5], strands, { columns: 12, rows: 8 });
            const at = head.child([sign * size * 0.62, size * 0.66, -size * 0.12], 0, 0, -sign * 35);
            model.loft(
                at,
                [
                    [0, 3.9],
                    [1.6, 3.8],
                ],
                tie,
                { columns: 12 },
            );
        }
        if (style.loops) {
            // The angle runs from 0.2 to 6.2, almost a full turn, so the strand leaves the head,
            // swings outwards by up to 5.4 and comes back close to where it began. The half-angle
            // sine lifts the far side by about 6.
            const points = Array.from({ length: 11 }, (_, i): Vector => {
                const angle = i * 0.6 + 0.2;
                return head.at(
                    sign * (size * 0.34 + 2.7 * (1 - Math.cos(angle))),
                    size * 0.98 + 6.2 * Math.sin(angle / 2) + Math.sin(angle) * 2.4,
                    -size * 0.15,
                );
            });
            model.tube(
                points,
                points.map(() => 1.8),
                strands,
                { columns: 8 },
            );
        }
    }
}

function hanging(model: Model, body: Skeleton, style: Hair, { strands }: Coats): void {
    const size = body.build.head;
    const { locks, tail, loose } = style;
    if (locks) {
        for (const sign of [-1, 1]) {
            const from: Vector = [sign * size * 0.95, -size * 0.02, size * 0.2];
            lock(model, body, from, { length: locks, radius: 2.2, spread: 0.06, back: -0.5 }, strands);
        }
    }
    if (tail) lock(model, body, [0, size * 0.78, -size * 0.8], { length: tail, radius: 4, back: 6 }, strands);
    if (loose) {
        // Three overlapping strands, left, middle and right, make up the loose hair. A length of 0
        // counts as none, as it does for the tail and locks.
        for (const sign of [-1, 0, 1]) {
            const from: Vector = [sign * size * 0.48, -size * 0.18, -size * 0.8];
            lock(model, body, from, { length: loose, radius: 4.4, spread: 0.15, back: 2.5 }, strands);
        }
    }
}

function ornaments(model: Model, body: Skeleton, style: Hair, { tie }: Coats): void {
    const { head, build } = body;
    const size = build.head;
    if (style.flower) {
        const petal = material(style.flower, { lift: 0.12 });
        for (let i = 0; i < 5; i++) {
            // 1.257 is about a fifth of a full turn, so the five petals stand evenly around the
            // golden middle.
            const [c, s] = [Math.cos(i * 1.257), Math.sin(i * 1.257)];
            const middle: Vector = [size * 0.86 + c * 0.6, size * 0.52 + s * 2.2, size * 0.42 + c * 2.2];
            model.ball(head, middle, [1.3, 1.7, 1.7], petal, { columns: 7, rows: 5 });
        }
        model.ball(head, [size, size * 0.52, size * 0.42], 1.1, gold, { columns: 6, rows: 5 });
    }
    if (style.ribbon) {
        for (const sign of [-1, 1]) {
            const from = head.at(sign * 2, size * 0.9, -size * 0.5);
            ribbon(model, body, from, [sign * 0.25, -1, -0.55], { length: style.ribbon }, tie);
        }
    }
    if (style.band) {
        const coat = material(style.band, { gloss: 0.2 });
        model.grid(
            24,
            2,
            (u, v) => {
                const [x, z] = [Math.sin(u * TURN), Math.cos(u * TURN)];
                // The band is 3.2 high, centred on its line, and tilts: 0.6 lower at the front and
                // 0.6 higher behind. The jewel below takes off the same 0.6 to sit in the middle
                // of the front.
                return head.at(x * size * 1.09, size * 0.36 + v * 3.2 - 1.6 - z * 0.6, z * size * 1.09 - 0.2);
            },
            coat,
        );
        const jewel = metalTrim();
        model.ball(head, [0, size * 0.36 - 0.6, size * 1.09], [2, 1.8, 0.8], jewel, { columns: 8, rows: 6 });
    }
}
