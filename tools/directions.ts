import { readdirSync, readFileSync } from 'node:fs';
import path from 'node:path';

/** Lower layers first: a file imports from its own layer and from those before it. `import type` is free. */
const LAYERS = [
    ['net/messages'],
    ['platform'],
    ['net/connection'],
    ['kit'],
    ['core'],
    ['net'],
    ['world'],
    ['ui'],
    ['hud', 'character', 'task', 'bag', 'store', 'boss', 'activity', 'growth', 'social', 'crossserver'],
    ['main'],
];
/** The front is a program of its own and knows only these. */
const FRONT = ['front', 'net/messages', 'platform', 'net/connection', 'kit'];
/** Pages for developers only: they may use what is never released. */
const WORKSHOPS = ['main/gallery.ts', 'main/bench.ts'];
/** Files of tests and scenes, and `testItems.ts` and the like, which these share. */
const NOT_RELEASED = /(^|\/)test[A-Z]\w+$|\.(test|bench|scene)$/;
/** Small leaf modules of `platform` that even the messages may use. */
const LEAVES = ['platform/log', 'platform/clock'];

const IMPORT =
    /(?:^\s*(?:import|export)\s+(?!type\b)(?:[^'"]*?\bfrom\s+)?|(?<!typeof )\bimport\(\s*)['"]([^'"]+)['"]/gm;

const within = (file: string, folder: string): boolean => file.startsWith(`${folder}/`);
const layerOf = (file: string): number => {
    let best = -1;
    let length = 0;
    LAYERS.forEach((folders, index) => {
        for (const folder of folders) {
            if (within(file, folder) && folder.length > length) {
                best = index;
                length = folder.length;
            }
        }
    });
    return best;
};

const notReleased = (other: string, root: string): string =>
    `imports ${other}, which is never released: move what is needed into ${root}/, or let this file's name begin with "test" if only tests and scenes use it`;

/** Every import that goes up, from feature to feature, past `platform` to a library, or to what is not released, one line each. */
export function wrongDirections(root: string): string[] {
    const found: string[] = [];
    const files = readdirSync(root, { recursive: true, encoding: 'utf8' })
        .map(file => file.split(path.sep).join('/'))
        .filter(file => file.endsWith('.ts') && !NOT_RELEASED.test(file.slice(0, -3)));
    for (const file of files) {
        for (const [, target = ''] of readFileSync(path.join(root, file), 'utf8').matchAll(IMPORT)) {
            if (!/^[#.]/.test(target)) {
                if (!within(file, 'platform') && !target.startsWith('virtual:'))
                    found.push(`${file}: imports the library ${target}, which only platform may`);
                continue;
            }
            const other = target.startsWith('#') ? target.slice(1) : path.posix.join(path.posix.dirname(file), target);
            if (LEAVES.includes(other)) continue;
            if (other.startsWith('../') || NOT_RELEASED.test(other)) {
                if (!WORKSHOPS.includes(file))
                    found.push(`${file}: ${notReleased(path.posix.join(root, other), root)}`);
                continue;
            }
            if (within(file, 'front')) {
                if (!FRONT.some(folder => within(other, folder)))
                    found.push(`${file}: the front may not know ${other}`);
                continue;
            }
            const [own, theirs] = [layerOf(file), layerOf(other)];
            const features = LAYERS.length - 2;
            const stranger = own === features && theirs === features && file.split('/')[0] !== other.split('/')[0];
            if (theirs > own || stranger) found.push(`${file}: may not import ${other}`);
        }
    }
    return found;
}
