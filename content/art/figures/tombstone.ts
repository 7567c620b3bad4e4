/*
 * Builds a grave from fixed solids: a mound, a plinth, a carved stone and a bowl with three
 * burning sticks. Nothing depends on a pose or a frame. The solids overlap slightly where they
 * meet, so changing one measure means checking its neighbours.
 */
import { Frame } from '../render/Frame';
import { material } from '../render/Material';
import type { Model } from '../render/Model';

const granite = material('#c2bab0', { shadow: '#2a2844', gloss: 0.2, lift: 0.12 });
const plinth = material('#9c948f', { shadow: '#242240' });
const earth = material('#7a6a4c', { shadow: '#1c1830', rim: 0.3 });
const cut = material('#5a4f55', { shadow: '#1c1830', rim: 0 });
const gold = material('#d8a844', { gloss: 0.8, shadow: '#4a1d1a' });
const ash = material('#8a3a2c', { shadow: '#2a1424' });
const glow = material('#ffb84a', { glow: true });

/** Half its width, and its height. */
const STONE = { width: 14, height: 48, depth: 3.6 };
/** The strokes of the inscription: where, and half their size. */
const STROKES = [
    [0, 43, 6, 0.9],
    [0, 38, 4.2, 0.9],
    [0, 40.5, 0.9, 4.4],
    [0, 31, 5.4, 0.9],
    [-3.4, 27.5, 0.9, 3.6],
    [3.4, 27.5, 0.9, 3.6],
    [0, 27, 3.4, 0.8],
    [0, 19, 5.8, 0.9],
    [0, 16, 0.9, 4],
    [0, 13, 4.4, 0.9],
] as const;

/** A carved stone before a mound, with a bowl of incense. */
export function tombstone(model: Model): void {
    const { width, height, depth } = STONE;
    const { world } = Frame;
    model.ball(world, [0, 0, -13], [22, 17, 15], earth, { columns: 18, rows: 11 });
    // Reaches up to 5.2, while the stone starts at 5 and so stands a little inside it.
    model.box(world, [0, 2.6, 1], [width + 5, 2.6, depth + 4], plinth);
    model.loft(
        Frame.at([0, 5, 0]),
        [
            [0, width, depth],
            [height - 8, width, depth],
            [height - 3, width * 0.86, depth],
            [height, width * 0.5, depth * 0.9],
        ],
        granite,
        { columns: 24, square: 8 },
    );
    // The strokes reach from 0.2 inside the face of the stone to 0.6 before it, which keeps their
    // fronts from coinciding with it. They need the stretch where the stone has its full depth, up
    // to height 50.
    for (const [x, y, wide, high] of STROKES) model.box(world, [x, y + 2, depth + 0.2], [wide, high, 0.4], cut);
    model.box(world, [0, height + 1, depth + 0.2], [4.5, 1.2, 0.5], gold);
    model.loft(
        Frame.at([0, 0, 15]),
        [
            [0, 3.6],
            [2, 4.4],
            [6, 6],
        ],
        gold,
    );
    for (const x of [-2.4, 0, 2.4]) {
        // The sticks start below the rim of the bowl at 6 and spread upwards: the one at 2.4 ends
        // at 3.36. The glowing tip must use the same factor to sit on its stick.
        model.rod([x, 5, 15], [x * 1.4, 15, 15], 0.55, ash, 5);
        model.ball(world, [x * 1.4, 15.6, 15], 0.9, glow, { columns: 6, rows: 4 });
    }
}
