import { existsSync, mkdirSync, mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { afterAll, expect, it } from 'vitest';
import { isRunning, ownFolder, programName } from './files';

const place = mkdtempSync(path.join(tmpdir(), 'own-'));
afterAll(() => rmSync(place, { recursive: true }));

it('takes a program that has ended for no other one that got its number', () => {
    const before = `${process.pid}-1`; // as in a container, where each start gets the same number
    mkdirSync(path.join(place, `${before}-1`));
    const own = ownFolder(place);
    expect(existsSync(own)).toBe(true);
    expect(existsSync(path.join(place, `${before}-1`))).toBe(false);
    expect([before, programName(), path.basename(own)].map(isRunning)).toEqual([false, true, true]);
});
