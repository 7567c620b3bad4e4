/*
 * Builds a fixed, unanimated banner straight into the model: stone base, pole, crossbar, then the
 * cloth as side-by-side upright boxes. Sizes given to a box are half extents around its middle, so
 * the base box at height 3 with half height 3 stands on the ground.
 */
import { Frame } from '../render/Frame';
import { material } from '../render/Material';
import type { Model } from '../render/Model';

const stone = material('#9c948f', { shadow: '#242240' });
const wood = material('#6a4030', { shadow: '#1c1228', gloss: 0.3 });
const silk = material('#b0302a', { shadow: '#4a1028', gloss: 0.4 });
const gold = material('#e8b84a', { gloss: 0.9, shadow: '#6a3018' });

/** Where the cloth hangs, half its width, and how deep its folds are. */
const CLOTH = { top: 104, bottom: 42, width: 17, folds: 2.2 };
const STRIPS = 8;

/** A silk banner on a pole that is set into a stone. */
export function banner(model: Model): void {
    const { world } = Frame;
    const { top, bottom, width, folds } = CLOTH;
    model.box(world, [0, 3, 0], [13, 3, 11], stone);
    model.box(world, [0, 8, 0], [8, 2.4, 7], stone);
    model.rod([0, 8, 0], [0, top + 10, 0], 2, wood);
    model.ball(world, [0, top + 13, 0], [3, 5.5, 3], gold);
    model.rod([-width - 3, top, 3], [width + 3, top, 3], 1.5, wood);
    for (const side of [-1, 1]) model.ball(world, [side * (width + 4), top, 3], 2.4, gold);
    const half = width / STRIPS;
    for (let strip = 0; strip < STRIPS; strip++) {
        // Middle of the strip: the first is at -17 + 2.125 = -14.875, the last at 14.875. Their
        // tails are 6.125, against 0.875 for the two middle strips, so the cloth is longest in the
        // centre.
        const x = -width + half * (2 * strip + 1);
        const z = 5 + folds * Math.sin(strip * 1.3);
        const tail = 7 * Math.abs(x / width); // the lower edge runs to a point
        const isEdge = strip === 0 || strip === STRIPS - 1;
        const low = bottom + tail;
        model.box(world, [x, (top + low) / 2, z], [half, (top - low) / 2, 0.7], isEdge ? gold : silk);
        model.box(world, [x, low + 1.2, z + 0.5], [half, 1.4, 0.7], gold);
    }
    // Folds bring the cloth forward to 5 + 2.2 + 0.7 = 7.9 at most. This disc reaches 8.8 and the
    // silk one 9.8, so neither sinks into a fold.
    model.ball(world, [0, 76, 7], [8.5, 8.5, 1.8], gold, { columns: 20, rows: 11 });
    model.ball(world, [0, 76, 8.4], [5.6, 5.6, 1.4], silk, { columns: 20, rows: 11 });
}
