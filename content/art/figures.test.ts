/*
 * Checks the drawn figures from the files on disk up to what the client looks up. A sword and a
 * slash are drawn into temporary folders through the workshop, with one thread and with four, and
 * the results are compared byte by byte. The same files then serve to check the names and frames
 * that the client's own code asks for, and to see that only changed things are drawn again. Two
 * shorter tests look at the catalogue and at one painter directly.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { loadImage } from '@napi-rs/canvas';
import { afterAll, expect, it } from 'vitest';
import { ResUrl } from '#core/ResUrl';
import { SkinConfig } from '#world/avatar/SkinConfig';
import { files as served } from '../../tests/harness/files';
import { startPieces } from '../workshop/things';
import { Workshop } from '../workshop/Workshop';
import { modelList } from './build-figures';
import { CATALOG } from './data/catalog';
import { painter } from './figures/paint';
import type { Sheet } from './sheet';
import { figureThings } from './things';

/** A weapon with all actions and a turning effect. */
const SWORD = 3311;
const SLASH = 7101;
const things = figureThings().filter(({ file }) => [SWORD, SLASH].some(id => file === `assets/anim/${id}`));

/**
 * Every folder made here is noted, so that afterAll can remove it even when a test fails.
 */
const folders: string[] = [];
const newFolder = (): string => {
    const folder = mkdtempSync(path.join(tmpdir(), 'figures-'));
    folders.push(folder);
    return folder;
};
afterAll(() => {
    for (const folder of folders) rmSync(folder, { recursive: true, force: true });
});

/**
 * Keys are paths relative to the folder, so the maps of two folders can be compared. Asking for an
 * ending leaves out plain directories, which readFileSync cannot read.
 */
const filesOf = (folder: string): Map<string, Buffer> =>
    new Map(
        readdirSync(folder, { recursive: true, encoding: 'utf8' })
            .filter(name => /^assets.*\.\w+$/.test(name))
            .map(name => [name, readFileSync(path.join(folder, name))]),
    );

/** Answers how many were due. */
async function draw(some: typeof things, out: string, threads: number): Promise<number> {
    const workshop = new Workshop(threads);
    const mark = some.map(thing => thing.mark).join();
    const { count, all } = await startPieces(
        'figures',
        mark,
        async () => some,
        out,
        ({ file }, order) => workshop.run(order, 'thing', 'figures', file, out),
    );
    // The files are read right after this function, so all pieces must be finished first.
    await all;
    return count;
}

it('makes the same files with one thread and with four, each sheet that the client asks for, and nothing twice', async () => {
    const [alone, together] = [newFolder(), newFolder()];
    await draw(things, alone, 1);
    await draw(things, together, 4);
    const files = filesOf(alone);
    expect(filesOf(together)).toEqual(files);

    // The list must be in place before load, since the lookups below use the configuration that it
    // leaves.
    served.set('resource/assets/anim/models.json', JSON.stringify(modelList()));
    await SkinConfig.load();
    for (const model of [SWORD, SLASH]) {
        const config = SkinConfig.getModelConfig(0, model);
        for (const wanted of [1, 3, 4, 5, 10]) {
            for (const direction of [0, 1, 2, 3, 4]) {
                const id = ResUrl.getSourceID(model, SkinConfig.drawnAction(config, wanted), direction);
                // Brings the client's address into the form of the keys in files, with the
                // separators of the system.
                const file = path.normalize(ResUrl.url(id, 0, model).replace('resource/', ''));
                // A sheet that was not drawn gives the text "undefined", which JSON.parse refuses,
                // so a missing file fails the test here.
                const sheet = JSON.parse(String(files.get(`${file}.json`))) as Sheet;
                const picture = files.get(file + (config.ending ?? '.png'));
                const { width, height } = await loadImage(picture ?? '');
                for (const { x, y, w, h } of sheet.frames) {
                    expect(x + w <= width && y + h <= height && w > 0 && h > 0).toBe(true);
                }
            }
        }
    }

    // The folder is already filled, and one mark differs. The two draws run one after the other:
    // the first has that one thing to do, the second finds nothing left.
    const changed = things.map((thing, i) => (i === 0 ? { ...thing, mark: 'another colour' } : thing));
    expect([await draw(changed, alone, 1), await draw(changed, alone, 1)]).toEqual([1, 0]);
}, 60_000);

it('gives every model a number of its own', () => {
    expect(new Set(CATALOG.map(({ id }) => id)).size).toBe(CATALOG.length);
});

it('shows direction 2 looking to the right, so that mirroring it looks to the left', () => {
    const spearman = CATALOG.find(({ name }) => name === '黄巾贼兵');
    if (!spearman || 'effect' in spearman.drawing) throw new Error('no spearman');
    const { x, width } = painter(spearman.drawing)('attack', 4, 2); // the spear is thrust forwards
    // x is the distance from the left edge to the figure's origin, so more has to lie to its
    // right: with x = 40 the picture must be wider than 100.
    expect(width - x).toBeGreaterThan(x * 1.5);
});
