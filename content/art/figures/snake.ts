/*
 * Builds a snake as one tube along a curve, then adds hood, head, jaw, eyes, fangs and tongue.
 * `spine` gives the curve for the motion of a frame; its points are scaled by `size`, and frames
 * along them carry the rings of the skin. Materials are made once per snake, the solids anew on
 * each call of the returned function. Hood and head hang on the last points, so they follow the
 * strike and the fall by themselves.
 */
import { Frame } from '../render/Frame';
import { material } from '../render/Material';
import { clamp, mix, scale, subtract, type Vector } from '../render/vector';
import type { Creature, Motion } from './beast';
import { bone } from './materials';

export interface Snake {
    size?: number;
    thick?: number;
    skin: string;
    belly: string;
    marks: string;
    /** Half the width of a cobra's hood, and its colour. */
    hood?: number;
    hoodColour?: string;
    eyes?: string;
}

const JOINTS = 26;
/** The part of the body that lies coiled on the ground. */
const COILED = 0.68;
/**
 * In radians, so about 1.2 turns.
 */
const COILS = 7.6;

/** A place of the body from its tail (0) to its head (1). */
function spine(t: number, { turn, moving, strike, fallen }: Motion): Vector {
    // Runs from 0 to 1 over the coiled part and stays at 1 beyond it.
    const coiled = clamp(t / COILED);
    const around = coiled * COILS;
    const radius = mix(17, 6, coiled);
    if (t <= COILED) {
        const wriggle = Math.sin(turn + t * 9) * (moving ? 2.6 : 0.7);
        return [Math.sin(around) * radius + wriggle, 3.2 + coiled * 3, Math.cos(around) * radius * 0.9 - 4];
    }
    const up = (t - COILED) / (1 - COILED);
    // Where the coil ends: radius 6, flattened to 5.4 in depth. These numbers and the 6.2 below
    // repeat the end of the branch above and must change with it, or the neck breaks away from the
    // coils.
    const [x, z] = [Math.sin(COILS) * 6, Math.cos(COILS) * 5.4 - 4];
    // A strike lowers the head and pushes it forwards; a negative one only draws it back, as
    // `Math.max` keeps it out of the height. Without sway, a strike of 1 takes the height from 34
    // to 20 and the head from 9 to 24 ahead. Fully fallen, 7% of the height is left.
    const height = (34 + Math.sin(turn) * 1.5 - Math.max(0, strike) * 14) * (1 - fallen * 0.93);
    const ahead = up * up * (7 + strike * 15 + fallen * 20) - Math.sin(up * Math.PI) * 5;
    return [mix(x, 0, clamp(up * 1.6)) + Math.sin(turn + up * 3) * 1.2, 6.2 + up * height, mix(z, 2, up) + ahead];
}

/** A snake that rears up out of its coils. */
export function snake({ size = 1, thick = 4.6, hood, eyes = '#ffdf3a', ...colours }: Snake): Creature {
    const belly = material(colours.belly);
    const marks = material(colours.marks);
    const skin = material(colours.skin, { gloss: 0.5 });
    // `u` 0.5 is the middle of the belly, which takes about a third of the way round.
    const scaled = skin.painted((u, v, _w, paint) => {
        const side = Math.abs(u - 0.5) * 2;
        if (side < 0.34) {
            paint.material = belly;
            paint.light = (v * 60) % 1 < 0.25 ? -0.14 : 0;
            return;
        }
        const diamond = Math.abs(((v * 15) % 1) - 0.5) * 2;
        if (diamond < 0.5 && side > 0.62 - diamond * 0.3) paint.material = marks;
        // The factor of `u` must be a whole number, so that the slanted lines meet where `u` 1
        // joins 0.
        paint.light = (v * 90 + u * 8) % 1 < 0.3 ? -0.08 : 0;
    });
    const hoodCoat = material(colours.hoodColour ?? colours.skin, { gloss: 0.3 });
    const shine = material(eyes, { glow: true });
    const dark = material('#1a1210');
    const tongue = material('#d8283a');
    return (model, motion) => {
        const points = Array.from({ length: JOINTS + 1 }, (_, i): Vector => {
            const [x, y, z] = spine(i / JOINTS, motion);
            return [x * size, Math.max(2.5, y) * size, z * size];
        });
        // Clamping repeats the end points, so tail and head get their direction from one neighbour
        // and the others from two.
        const at = (i: number): Vector => points[clamp(i, 0, JOINTS)] ?? [0, 0, 0];
        const frames = points.map((point, i) => Frame.along(point, subtract(at(i + 1), at(i - 1))));
        // The tail tapers over the first quarter: with `size` 1 and `thick` 4.6 the radius goes
        // from 1.15 to 4.6, and is 4.14 near the head.
        const radius = (t: number): number => size * thick * (t < 0.25 ? 0.25 + t * 3 : 1) * (t > 0.85 ? 0.9 : 1);
        model.grid(
            14,
            JOINTS,
            (u, v) => {
                const around = u * 2 * Math.PI;
                // The grid has as many rows as there are joints, so each row falls on one frame.
                const frame = frames[Math.round(v * JOINTS)] ?? Frame.world;
                return frame.at(Math.sin(around) * radius(v), 0, -Math.cos(around) * radius(v));
            },
            scaled,
        );
        if (hood) {
            // Runs from joint 25 down to 19. The sine makes it narrow at both ends and widest in
            // the middle, and the edges bend back behind the neck. The points already contain
            // `size`, so only the offsets are multiplied by it.
            const surface = (u: number, v: number): Vector => {
                const side = (u - 0.5) * 2;
                const [x, y, z] = at(JOINTS - 1 - Math.round(v * 6));
                const width = Math.sin(v * 3 + 0.1) * hood * (1 - motion.fallen * 0.6);
                return [x + side * width * size, y + size, z - (side * side * 3 + 1.2) * size];
            };
            model.grid(12, 8, surface, hoodCoat, { open: true });
        }
        const { strike, fallen } = motion;
        const head = Frame.at(at(JOINTS)).child([0, size, size], 0, strike * 10 - fallen * 8 - 10);
        const ball = (middle: Vector, radii: Vector, coat: typeof skin, columns = 8): void =>
            model.ball(head, scale(middle, size), scale(radii, size), coat, {
                columns,
                rows: Math.round(columns * 0.65),
            });
        // The mouth opens while the head draws back and at the peak of the strike; only then are
        // fangs built.
        const gape = strike < 0 || strike > 0.9 ? 1 : 0.15;
        ball([0, 0, 1], [5.8, 4.4, 7], skin, 16);
        ball([0, -2.6 - gape * 2, 3], [4.3, 1.6, 5.6], belly, 12);
        for (const sign of [-1, 1]) {
            ball([sign * 3.6, 1.7, 4.6], [1.5, 1.5, 1.5], shine);
            ball([sign * 3.9, 1.8, 5.7], [0.5, 1.1, 0.6], dark, 6);
            if (gape < 0.5) continue;
            const fang = [
                head.at(sign * 2 * size, -1.6 * size, 6.5 * size),
                head.at(sign * 2 * size, -4.8 * size, 6.8 * size),
            ];
            model.tube(fang, [0.7 * size, 0.1 * size], bone, { columns: 5 });
        }
        const lick = [head.at(0, -2 * size, 7 * size), head.at(0, -2.6 * size, 11.5 * size)];
        model.tube(lick, [0.5 * size, 0.3 * size], tongue, { columns: 5 });
    };
}
