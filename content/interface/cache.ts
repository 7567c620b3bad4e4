import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import path from 'node:path';
import { putFile, readText } from '../../tools/files';
import { oneByOne } from '../oneByOne';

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
 * Makes the files of one part of the art and puts them below `out`, unless they were made from the same sources.
 * Of programs that start together, one makes them.
 */
export async function buildPart(
    part: string,
    mark: string,
    out: string,
    make: (write: Write) => Promise<void> | void,
): Promise<void> {
    const made = path.join(out, `.${part}.mark`);
    await oneByOne(part, async () => {
        if (readText(made) === mark) return;
        rmSync(made, { force: true }); // a build that is cut off starts again
        await make((name, data) => putFile(path.join(out, name), data));
        putFile(made, mark);
    });
}
