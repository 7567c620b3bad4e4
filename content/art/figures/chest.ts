import { Frame } from '../render/Frame';
import { type Material, material } from '../render/Material';
import type { Model } from '../render/Model';

const lacquer = material('#a8382c', { shadow: '#2a1424', gloss: 0.4, lift: 0.1 });
const gold = material('#e0b04a', { shadow: '#4a1d1a', gloss: 0.8 });
const keyhole = material('#3a1a1c', { shadow: '#170a14', rim: 0 });

/** Half its width and depth, the height of its body, and how round the lid is. */
const [WIDE, DEEP, HIGH, ROUND] = [24, 14, 18, 11];
/** Where gold runs round it, and how far it stands out. */
const [BANDS, THICK] = [[-17, 17], 0.9];

/** A lacquered chest with a round lid, bound in gold. */
export function chest(model: Model): void {
    const { world } = Frame;
    const slice = (x: number, half: number, out: number, coat: Material): void => {
        model.box(world, [x, HIGH / 2, 0], [half, HIGH / 2, DEEP + out], coat);
        const ring = [ROUND + out, DEEP + out] as const;
        const lid = Frame.along([x - half, HIGH, 0], [1, 0, 0]);
        model.loft(
            lid,
            [
                [0, ...ring],
                [2 * half, ...ring],
            ],
            coat,
            { columns: 28 },
        );
    };
    slice(0, WIDE, 0, lacquer);
    for (const x of BANDS) slice(x, 2.2, THICK, gold);
    for (const y of [1.3, HIGH]) model.box(world, [0, y, 0], [WIDE + THICK, 1.3, DEEP + THICK], gold);
    model.box(world, [0, HIGH - 1, DEEP + 1.4], [4.4, 5, 1.2], gold);
    model.box(world, [0, HIGH - 2, DEEP + 2.7], [1, 2.2, 0.3], keyhole);
}
