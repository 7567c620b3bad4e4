import { randomUUID } from 'node:crypto';
import { linkSync, mkdirSync, rmSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';
import { isRunning, programName, readText } from '../tools/files';

const PLACE = '.cache/locks';
const BEAT = 20;

/** Lets programs and test files that start together do what has this name one after the other. */
export async function oneByOne(name: string, run: () => Promise<void>): Promise<void> {
    const lock = path.join(PLACE, name);
    mkdirSync(PLACE, { recursive: true });
    while (!take(lock)) await wait(BEAT);
    try {
        await run();
    } finally {
        rmSync(lock, { force: true });
    }
}

/** Answers whether the lock was free. It appears with its holder's name in it, even if the holder is ended just then. */
function take(lock: string): boolean {
    const own = `${lock}.${randomUUID()}`;
    writeFileSync(own, programName());
    try {
        linkSync(own, lock);
        return true;
    } catch (error) {
        if ((error as NodeJS.ErrnoException).code !== 'EEXIST') return true; // some drives know no links: nobody waits there
        const holder = readText(lock);
        if (holder && !isRunning(holder)) rmSync(lock, { force: true }); // left behind by a program that was ended
        return false;
    } finally {
        rmSync(own);
    }
}
