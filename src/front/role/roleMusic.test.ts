/*
 * Checks that ending the wait aborts the one request already under way, with the clock moved by
 * hand.
 */
import { expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { startLoad } from './roleMusic';

it('leaves the line to the game as soon as the player goes on', async () => {
    const signals: (AbortSignal | null | undefined)[] = [];
    vi.spyOn(globalThis, 'fetch').mockImplementation((_, options) => {
        signals.push(options?.signal);
        // Never settles, so the request is still open when `end` is called.
        return new Promise(() => {});
    });
    const end = startLoad();
    for (let turn = 0; turn < 3; turn++) {
        clock.advance(5000);
        await Promise.resolve();
        await Promise.resolve();
    }
    expect(signals.map(signal => signal?.aborted)).toEqual([false]);
    end();
    expect(signals[0]?.aborted).toBe(true);
});
