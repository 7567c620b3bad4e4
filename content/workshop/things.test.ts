import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { startPieces, whenMade } from './things';
import { NEED } from './Workshop';

const out = mkdtempSync(path.join(tmpdir(), 'things-'));
afterAll(() => rmSync(out, { recursive: true }));

it('makes what has changed, and again what a build that broke off has left, also when its sources are as before', async () => {
    const build = async (sources: Record<string, string>, broken = ''): Promise<string[]> => {
        const made: string[] = [];
        const pieces = Object.entries(sources).map(([file, mark]) => ({ file, mark, need: NEED.later }));
        const { all } = await startPieces(
            'tested-things',
            Object.values(sources).join(),
            async () => pieces,
            out,
            async ({ file }) => {
                made.push(file);
                if (file === broken) throw new Error('cut off');
            },
        );
        await all.catch(() => {});
        return made;
    };
    const before = { a: 'old', b: 'old', c: 'old' };
    expect(await build(before)).toEqual(['a', 'b', 'c']);
    expect(await build(before)).toEqual([]);
    expect(await build({ ...before, a: 'new', b: 'new' }, 'b')).toEqual(['a', 'b']);
    expect(await build(before)).toEqual(['a', 'b']);
    expect(await build(before)).toEqual([]);
});

it('finds an end for every address that somebody may ask for', async () => {
    for (const file of ['/a.png', '//a', '../a', '']) expect(await whenMade(file)).toBeUndefined();
});
