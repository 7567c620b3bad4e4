/*
 * Dresses a posed skeleton as bare bones. Materials and their patterns are prepared once, and the
 * returned part draws limbs, spine, ribs and skull from the joints and frames of the body it is
 * given. Ribs, eye sockets and teeth are not modelled but painted, by switching the material at
 * points of a smooth surface. The cloth and its belt come last.
 */
import { Frame } from '../render/Frame';
import { material } from '../render/Material';
import { add, clamp, mix, type Vector } from '../render/vector';
import { drape, type Part } from './Skeleton';

export interface Bones {
    colour?: string;
    eyes?: string;
    /** A torn cloth around the hips, and what is left of the armour. */
    rag?: string;
    /**
     * Shown as a cap on each shoulder and nowhere else.
     */
    plate?: string;
}

const TURN = 2 * Math.PI;

/** A body without flesh: bones, ribs and a skull with glowing eyes. */
export function bones({ colour = '#e6dcc0', eyes = '#5af0d0', rag, plate }: Bones): Part {
    const bone = material(colour, { shadow: '#3a2a4a' });
    const hollow = material('#241a28', { rim: 0 });
    const shine = material(eyes, { glow: true });
    const ribs = bone.painted((_u, v, w, paint) => {
        // One rib and gap take 3.5 units of height, and the first 42 percent is gap. At w = 0,
        // height 14 gives 4.0 and is hollow, while 16 gives 4.57 and is bone. The w term slants
        // the ribs from back to front.
        const rib = (v + w * 1.6) / 3.5;
        if (rib - Math.floor(rib) < 0.42 && v < 23.5 && w <= 0.93) paint.material = hollow;
    });
    const skull = bone.with({
        lift: 0.08,
        relief: 0.5,
        pattern: (u, v, w, paint) => {
            // The face is painted on the front half alone.
            if (w < 0) return;
            const x = Math.abs(u);
            // Below 1 inside an oval around (0.38, -0.08), mirrored by the absolute value. The
            // inner part under 0.22 glows: 0.16 above the centre gives 0.53, which is already
            // dark.
            const socket = ((x - 0.38) / 0.21) ** 2 + ((v + 0.08) / 0.22) ** 2;
            if (socket < 1) {
                paint.material = socket < 0.22 ? shine : hollow;
                paint.light = socket < 0.22 ? 0.2 : 0;
            } else if (x < 0.09 && v < -0.28 && v > -0.46) paint.material = hollow;
            else if (v < -0.56 && v > -0.8 && x < 0.42) {
                // One level line parts the rows of teeth, and upright gaps follow every ninth of a
                // unit.
                if (Math.abs(v + 0.68) < 0.03 || (x * 9 + 0.25) % 1 < 0.26) paint.material = hollow;
            } else if (x > 0.5 && v < -0.35) paint.light = -0.2;
        },
    });
    const cloth = rag && material(rag);
    const belt = material('#4a2c24', { gloss: 0.3 });
    const armour = plate && material(plate, { gloss: 0.8 });
    return (model, body) => {
        const { chest, head, root, build } = body;
        const joint = (at: Vector, radius: number): void =>
            model.ball(Frame.at(at), [0, 0, 0], radius, bone, { columns: 8, rows: 6 });
        const limb = (from: Vector, to: Vector, thick: number, thin: number): void =>
            model.tube([from, to], [thick, thin], bone, { columns: 8 });
        for (const { sign, hip, knee, ankle, shoulder, elbow, hand } of body.sides) {
            limb(hip, knee, 2.5, 2.1);
            joint(knee, 3);
            limb(knee, ankle, 2, 1.8);
            limb(add(ankle, root.towards(0, -2, -1)), add(ankle, root.towards(sign, -2.4, 7)), 2.1, 1.8);
            limb(shoulder, elbow, 2.4, 1.9);
            joint(elbow, 2.7);
            limb(elbow, hand, 1.9, 1.6);
            joint(hand, 2.9);
            if (armour) model.ball(Frame.at(shoulder), [sign, 1.5, 0], [6, 5, 6], armour, { columns: 12, rows: 8 });
        }
        model.tube([chest.at(0, 0, -2), chest.at(0, 14, -2.5), chest.at(0, 28, -1)], [2.6, 2.4, 2.1], bone, {
            columns: 8,
        });
        model.ball(chest, [0, 1, 0], [8.5, 4, 5.5], bone);
        model.loft(
            chest,
            [
                [9, 7, 5.5],
                [14, 9.6, 6.8],
                [20, 10.2, 6.8],
                [25, 7, 4.6],
            ],
            ribs,
            { columns: 20 },
        );
        const wide = build.shoulders;
        model.tube([chest.at(-wide, 24.5, 0), chest.at(0, 25.5, 2), chest.at(wide, 24.5, 0)], [1.8, 1.6, 1.8], bone);
        // Unit direction from the top of the skull (v = 0) to the bottom (v = 1). It also serves
        // as the pattern's places, so the painted face does not shift when the surface is
        // narrowed.
        const direction = (u: number, v: number): Vector => {
            const down = v * Math.PI;
            return [Math.sin(u * TURN) * Math.sin(down), Math.cos(down), Math.cos(u * TURN) * Math.sin(down)];
        };
        const surface = (u: number, v: number): Vector => {
            const [x, y, z] = direction(u, v);
            // Zero on the upper half, so the narrowing starts below the middle and reaches 0.6 of
            // the width at the very bottom.
            const chin = clamp(-y);
            const size = build.head;
            return head.at(x * size * 0.97 * (1 - 0.4 * chin ** 1.3), y * size, z * size * 0.97 + chin * size * 0.08);
        };
        model.grid(22, 14, surface, skull, { places: direction });
        // The belt belongs to the rag: without one, both are left out.
        if (!cloth) return;
        const wrapped = drape(body);
        const torn = (u: number, v: number): Vector => {
            // Uneven hem that stays between 0.68 and 1.32 times 17, about 11.6 to 22.4.
            const long = 17 * (1 + 0.32 * Math.sin(u * TURN * 7) * Math.sin(u * 31));
            return wrapped(u, mix(3, -long, v), mix(9, 12, v), mix(7, 9.5, v), 0.5, Math.sin(u * 44));
        };
        model.grid(26, 6, torn, cloth);
        model.loft(
            chest.child([0, 4.5, 0]),
            [
                [-1.7, 9.3, 7],
                [1.7, 9.3, 7],
            ],
            belt,
            { columns: 16 },
        );
    };
}
