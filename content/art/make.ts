import { mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import type { CatalogEntry } from './data/catalog';
import { drawEffect } from './effects/effect';
import { ACTIONS, type ActionName, DIRECTIONS, type Direction, DOWN } from './figures/actions';
import { type Painter, painter } from './figures/paint';
import { encode, pack } from './sheet';

/** Windows only show figures from the front. */
const sidesOf = (action: ActionName, all: 1 | 5): readonly Direction[] =>
    all === 1 ? [0] : action === 'preview' ? [DOWN] : DIRECTIONS;

/** Draws all sheets of a model into the folder `assets/anim/<id>/` below `out`. */
export async function makeModel({ id, drawing, actions, directions }: CatalogEntry, out: string): Promise<void> {
    const folder = path.join(out, 'assets/anim', String(id));
    await rm(folder, { recursive: true, force: true });
    await mkdir(folder, { recursive: true });
    const effect = 'effect' in drawing ? drawing.effect : null;
    const paint: Painter =
        'effect' in drawing ? (_action, frame, side) => drawEffect(drawing.effect, frame, side) : painter(drawing);
    const written: Promise<void>[] = [];
    for (const action of actions) {
        const { frames, rate } = effect ?? ACTIONS[action];
        for (const direction of sidesOf(action, directions)) {
            const pictures = Array.from({ length: frames }, (_, frame) => paint(action, frame, direction));
            const { sheet, picture } = pack(pictures, rate);
            const file = path.join(folder, `${id}_${ACTIONS[action].id}_${direction}`);
            written.push(
                writeFile(`${file}.json`, JSON.stringify(sheet)),
                encode(picture).then(png => writeFile(`${file}.png`, png)),
            );
        }
    }
    await Promise.all(written);
}
