import { mkdir, rm } from 'node:fs/promises';
import path from 'node:path';
import { setTimeout as wait } from 'node:timers/promises';

const BEAT = 20;
/** A lock that is held longer was left behind by a program that was ended. */
const MOST_BEATS = 500;

/** Lets programs and test files that start together do something one after the other. */
export async function oneByOne(lock: string, run: () => Promise<void>): Promise<void> {
    await mkdir(path.dirname(lock), { recursive: true });
    for (let beats = 0; beats < MOST_BEATS && !(await take(lock)); beats++) await wait(BEAT);
    try {
        await run();
    } finally {
        await rm(lock, { recursive: true, force: true });
    }
}

/** Answers whether the lock was free. */
const take = (lock: string): Promise<boolean> =>
    mkdir(lock).then(
        () => true,
        () => false,
    );
