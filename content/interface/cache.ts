import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { cp, mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';

/** Built art is kept here, one folder for each part. */
const KEPT = '.cache/art';

export interface BuildTarget {
    /** The folder that pages know as `resource/`. */
    out: string;
    progress?: (done: number, total: number) => void;
}

/** Where pages find a file that lies below the build's folder. */
export const addressOf = (file: string): string => `resource/${file}`;

export type Write = (name: string, data: Buffer | string) => void;

function sourceFiles(place: string): string[] {
    if (!existsSync(place)) return [];
    if (/\.\w+$/.test(place)) return [place];
    return readdirSync(place, { withFileTypes: true })
        .sort((a, b) => (a.name < b.name ? -1 : 1))
        .flatMap(entry => sourceFiles(path.join(place, entry.name)))
        .filter(file => !file.endsWith('.test.ts'));
}

/** A short text that changes with any of the files, folders and further texts given. */
export function fingerprint(places: readonly string[], ...texts: string[]): string {
    const hash = createHash('sha1');
    for (const file of places.flatMap(sourceFiles)) hash.update(file).update(readFileSync(file));
    for (const text of texts) hash.update(text);
    return hash.digest('hex');
}

/**
 * Makes the files of one part of the art and puts them below `out`.
 * As long as the mark stays the same, they come from the cache, and nothing is done when `out` has them already.
 */
export async function buildPart(
    part: string,
    mark: string,
    out: string,
    make: (write: Write) => Promise<void> | void,
): Promise<void> {
    const kept = path.join(KEPT, part);
    const markOf = (folder: string): string => path.join(folder, `.${part}.mark`);
    const has = (folder: string): boolean =>
        existsSync(markOf(folder)) && readFileSync(markOf(folder), 'utf8') === mark;
    if (has(out)) return;
    if (!has(kept)) {
        await rm(kept, { recursive: true, force: true });
        const files: Promise<void>[] = [];
        await make((name, data) => {
            const file = path.join(kept, name);
            files.push(mkdir(path.dirname(file), { recursive: true }).then(() => writeFile(file, data)));
        });
        await Promise.all(files);
        await writeFile(markOf(kept), mark); // last: a build that was cut off starts again
    }
    await mkdir(out, { recursive: true });
    await cp(kept, out, { recursive: true, force: true, filter: from => from !== markOf(kept) });
    await writeFile(markOf(out), mark);
}
