/*
 * Checks buildPart in a temporary folder: what calls at the same time, a failed build and a lock
 * left behind do to the written file.
 */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { putFile } from '../../tools/files';
import { buildPart } from './cache';

const out = mkdtempSync(path.join(tmpdir(), 'part-'));
afterAll(() => rmSync(out, { recursive: true }));

it('makes a part once for all that ask at the same time, and again after a build that broke off', async () => {
    let made = 0;
    const build = (mark: string, fails = false): Promise<void> =>
        buildPart('tested', mark, out, async write => {
            write('a/b.txt', `${mark} ${++made}`);
            await new Promise(done => setTimeout(done, 30));
            if (fails) throw new Error('cut off');
        });
    // Put there first, so that the three builds below start with a lock file already in place.
    putFile('.cache/locks/tested', '999999999'); // a program that was ended
    await Promise.all([build('old'), build('old'), build('old')]);
    await expect(build('new', true)).rejects.toThrow('cut off');
    await build('old');
    // The 3 counts runs of the maker: one for the three calls together, one that broke off, one to
    // make the part again.
    expect(readFileSync(path.join(out, 'a/b.txt'), 'utf8')).toBe('old 3');
    expect(readdirSync(path.join(out, 'a'))).toEqual(['b.txt']);
});
