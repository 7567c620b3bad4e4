import { mkdir, rename, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { type CatalogEntry, isSoft } from './data/catalog';
import type { ClipLook } from './data/clips';
import { drawClip } from './effects/clips';
import { drawEffect } from './effects/effect';
import { ACTIONS, type ActionName, DIRECTIONS, type Direction, DOWN } from './figures/actions';
import { type Painter, painter } from './figures/paint';
import { encode, encodeSoft, pack } from './sheet';

/** Windows only show figures from the front, and the fallen lie the same way whatever they looked at. */
const isDrawnOnce = (action: ActionName): boolean => ['preview', 'alone', 'die'].includes(action);

/** Draws a film for windows into `assets/eff/` below `out`. */
export async function makeClip(name: string, look: ClipLook, out: string): Promise<void> {
    const file = path.join(out, 'assets/eff', name);
    await mkdir(path.dirname(file), { recursive: true });
    const { sheet, picture } = pack(
        Array.from({ length: look.frames }, (_, frame) => drawClip(look, frame)),
        look.rate,
    );
    if (look.solid) await writeFile(`${file}.png`, await encode(picture));
    else {
        sheet.image = `${path.basename(file)}.webp`;
        await writeFile(`${file}.webp`, await encodeSoft(picture));
    }
    await writeFile(`${file}.json`, JSON.stringify(sheet));
}

/** Draws all sheets of a model into the folder `assets/anim/<id>/` below `out`. */
export async function makeModel(entry: CatalogEntry, out: string): Promise<void> {
    const { id, drawing, actions, directions } = entry;
    const folder = path.join(out, 'assets/anim', String(id));
    const unfinished = `${folder}.${process.pid}`;
    await mkdir(unfinished, { recursive: true });
    const effect = 'effect' in drawing ? drawing.effect : null;
    const paint: Painter =
        'effect' in drawing ? (_action, frame, side) => drawEffect(drawing.effect, frame, side) : painter(drawing);
    const written: Promise<void>[] = [];
    for (const action of actions) {
        const { frames, rate } = effect ?? ACTIONS[action];
        const sides: readonly Direction[] = directions === 1 ? [0] : isDrawnOnce(action) ? [DOWN] : DIRECTIONS;
        for (const side of sides) {
            const pictures = Array.from({ length: frames }, (_, frame) => paint(action, frame, side));
            const { sheet, picture } = pack(pictures, rate);
            const packed = (isSoft(entry) ? encodeSoft : encode)(picture);
            for (const direction of action === 'die' ? DIRECTIONS : [side]) {
                const file = path.join(unfinished, `${id}_${ACTIONS[action].id}_${direction}`);
                written.push(
                    writeFile(`${file}.json`, JSON.stringify(sheet)),
                    packed.then(data => writeFile(file + (isSoft(entry) ? '.webp' : '.png'), data)),
                );
            }
        }
    }
    await Promise.all(written);
    await replaceFolder(folder, unfinished);
}

/** Puts a finished folder in the place of the old one. Another build may do the same at this moment: one of them stays. */
async function replaceFolder(folder: string, finished: string): Promise<void> {
    await rm(folder, { recursive: true, force: true });
    await rename(finished, folder).catch(() => rm(finished, { recursive: true, force: true }));
}
