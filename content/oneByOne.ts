import { rmSync } from 'node:fs';
import { mkdir, rm, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { isRunning, readText } from '../tools/files';

const PLACE = '.cache/locks';
const BEAT = 20;

/** Lets programs and test files that start together do what has this name one after the other. */
export async function oneByOne(name: string, run: () => Promise<void>): Promise<void> {
    const lock = path.join(PLACE, name);
    await mkdir(PLACE, { recursive: true });
    while (!(await take(lock))) await wait(BEAT);
    try {
        await run();
    } finally {
        await rm(lock, { force: true });
    }
}

/** Answers whether the lock was free. */
async function take(lock: string): Promise<boolean> {
    try {
        await writeFile(lock, String(process.pid), { flag: 'wx' });
        return true;
    } catch {
        const holder = Number(readText(lock));
        if (holder && !isRunning(holder)) rmSync(lock, { force: true }); // left behind by a program that was ended
        return false;
    }
}
