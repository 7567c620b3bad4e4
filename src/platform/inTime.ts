import { clock } from './clock';

/** Ms after which nobody waits any longer for what the browser loads by itself. */
export const PATIENCE = 30_000;

/**
 * Fails when something has not come in time, as a script of a server that has fallen silent: the browser would wait without
 * an end, and can't be told to stop.
 */
export function inTime<T>(coming: Promise<T>): Promise<T> {
    return new Promise((resolve, reject) => {
        const timer = clock.after(PATIENCE, () => reject(new Error('It has not come in time')));
        coming.then(resolve, reject).finally(() => clock.cancel(timer));
    });
}
