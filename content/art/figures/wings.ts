import { type Material, material } from '../render/Material';
import { add, mix, type Vector } from '../render/vector';
import type { Part } from './Skeleton';

export interface Wings {
    /** Colours of the outer, middle and inner feathers: dark ones, since the client adds them to what lies below. */
    feathers: readonly [string, string, string];
    tip: string;
    size?: number;
}

/** Of each row of feathers: how many, how long and how wide, and where they turn from the top one to the lowest. */
const ROWS = [
    { count: 9, long: 1, wide: 5.2, from: 1.02, to: -0.95 },
    { count: 7, long: 0.62, wide: 4.4, from: 0.96, to: -0.81 },
    { count: 5, long: 0.36, wide: 3.6, from: 0.9, to: -0.67 },
] as const;

function featherOf(colour: string, tip: string, lift: number): Material {
    return material(colour, { glow: true, bare: true, shadow: '#000000', light: tip }).painted((u, v, _w, paint) => {
        const side = Math.abs(u - 0.5) * 2;
        paint.light = lift - 0.74 + v * v * 0.5 - (side > 0.72 ? 0.16 : 0) + (side < 0.16 ? 0.16 : 0);
    });
}

/** A pair of wings of light, swept back so that they are wide from the side too. */
export function wings({ feathers, tip, size = 1 }: Wings): Part {
    const coats = feathers.map((colour, row) => featherOf(colour, tip, row * 0.04));
    return (model, { chest, pose }) => {
        const beat = Math.sin(pose.phase * 2 * Math.PI) * 0.13 + pose.lift * 0.3 - (pose.running ? 0.16 : 0);
        for (const sign of [-1, 1]) {
            ROWS.forEach(({ count, long, wide, from, to }, row) => {
                const coat = coats[row];
                for (let i = 0; i < count && coat; i++) {
                    const t = i / (count - 1);
                    const angle = mix(from, to, t) + beat * (1 - t * 0.4);
                    const length = long * (30 + 26 * Math.sin(0.75 + t * 2.2)) * size;
                    const [out, up] = [Math.cos(angle), Math.sin(angle)];
                    const root = chest.at(sign * (6 + t * 1.5), 23 - t * 9, -8 + row * 0.5);
                    const back = 0.62 - 0.2 * t;
                    const surface = (u: number, v: number): Vector => {
                        const along = length * v;
                        const width = wide * size * Math.min(1, v * 1.6 + 0.25) * Math.sqrt(Math.max(0, 1 - v ** 5));
                        const across = (u - 0.5) * 2 * width;
                        // half of its width lies in the depth, or the wing is a line from the side
                        return add(
                            root,
                            chest.towards(
                                sign * (out * along * 0.9 - up * across + v * v * length * 0.06),
                                up * along + out * across - v * v * length * 0.2,
                                -back * along * (1 - 0.3 * v) - across * 0.35,
                            ),
                        );
                    };
                    model.grid(4, 9, surface, coat, { open: true });
                }
            });
        }
    };
}
