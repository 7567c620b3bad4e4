/*
 * Turns a few colours and a size into a function that draws a flying bat for a given motion. The
 * materials are made once and shared by the drawings; the body frame, wing beat and points are
 * worked out anew for each motion. Body parts hang in one frame that hovers, lunges and drops, and
 * sizes are multiplied in just before they reach the model.
 */
import { Frame } from '../render/Frame';
import { material } from '../render/Material';
import { scale, type Vector } from '../render/vector';
import type { Creature } from './beast';
import { bone } from './materials';

export interface Bat {
    size?: number;
    fur: string;
    belly: string;
    wings: string;
    eyes?: string;
}

/** A bat on the wing. */
export function bat({ size = 1, fur, belly, wings, eyes = '#ffde50' }: Bat): Creature {
    const coat = material(fur);
    const front = material(belly);
    const skin = material(wings);
    const sail = skin.painted((u, v, _w, paint) => {
        // Near 0.5 at u = 0, 1/3, 2/3 and 1, which gives dark finger lines. This number hides the
        // imported bone material inside the callback; the fangs below use the material.
        const bone = Math.abs(((u * 3) % 1) - 0.5);
        paint.light = bone > 0.44 ? -0.2 : v < 0.1 ? 0.1 : -v * 0.12;
    });
    const shine = material(eyes, { glow: true });
    const dark = material('#241a22');
    return (model, { turn, strike, fallen }) => {
        // Hovers around 40, dips by 10 at a full strike and ends at 6 when fallen. Drawing back
        // does not raise it, as negative strikes are cut to 0 here.
        const height = (40 + Math.sin(turn) * 3 - Math.max(0, strike) * 10) * (1 - fallen) + 6 * fallen;
        const body = Frame.at([0, height * size, strike * 9 * size]).child(
            [0, 0, 0],
            0,
            14 + strike * 12 + fallen * 60,
        );
        const at = (x: number, y: number, z: number): Vector => body.at(x * size, y * size, z * size);
        const ball = (middle: Vector, radii: Vector, look: typeof coat, columns = 14): void =>
            model.ball(body, scale(middle, size), scale(radii, size), look, {
                columns,
                rows: Math.round(columns * 0.7),
            });
        ball([0, 0, 0], [8.5, 9, 7.5], coat, 16);
        ball([0, -1, 3.6], [5.5, 6.4, 4.8], front);
        ball([0, 8.5, 3], [7.2, 6.6, 6.8], coat, 16);
        // The swing fades out as the bat falls, leaving the wings at a slight 0.15.
        const beat = Math.sin(turn + 0.4) * 0.75 * (1 - fallen) + 0.15;
        for (const sign of [-1, 1]) {
            const ear = [at(sign * 4, 12, 2), at(sign * 7, 20, 0)];
            model.tube(ear, [2.6 * size, 0.4 * size], skin, { columns: 7, flatten: 0.5 });
            ball([sign * 2.8, 9.5, 9], [1.6, 1.8, 1.2], shine, 8);
            ball([sign * 2.6, 9.4, 10], [0.6, 1, 0.6], dark, 6);
            model.tube([at(sign * 1.6, 5.6, 9.3), at(sign * 1.6, 2.8, 9.6)], [0.7 * size, 0.1 * size], bone, {
                columns: 5,
            });
            model.tube([at(sign * 3, -8, 1), at(sign * 3.4, -12.5, 3)], [1.3 * size, 0.7 * size], dark, { columns: 6 });
            const surface = (u: number, v: number): Vector => {
                const out = u * 30;
                // Zero at u = 0, 1/3, 2/3 and 1, so the skin hangs lowest at the painted fingers
                // and is cut up to 4 units shorter between them.
                const scallop = Math.abs(Math.sin(u * 3 * Math.PI)) * 4 * v;
                const drop = v * (17 - u * 9) - scallop;
                return at(
                    sign * (5 + out * Math.cos(beat * u)),
                    6 + out * Math.sin(beat * u * 1.2) + Math.sin(u * 3.1) * 5 - drop * 0.95,
                    -1 + drop * 0.22 - u * 3 - v * 5,
                );
            };
            model.grid(10, 6, surface, sail, { open: true });
        }
    };
}
