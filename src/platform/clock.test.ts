/*
 * Checks the order, repetition and cancelling of timers on clocks of their own, moved by hand.
 */
import { expect, it } from 'vitest';
import { Clock } from '#platform/clock';

it('runs timers in due order, repeats, and stops what was cancelled on the way', () => {
    const clock = new Clock(1000);
    const seen: string[] = [];
    const beat = clock.every(10, () => seen.push(`beat ${clock.now}`));
    const late = clock.after(25, () => seen.push('late'));
    clock.after(25, () => seen.push('same time, asked later'));
    // Runs at 5, before `late` is due at 25; its entry stays in the heap and is skipped there.
    clock.after(5, () => clock.cancel(late));
    clock.after(31, () => clock.cancel(beat));
    clock.advance(100);
    expect(seen).toEqual(['beat 10', 'beat 20', 'same time, asked later', 'beat 30']);
    expect([clock.now, clock.date, clock.pending]).toEqual([100, 1100, 0]);
});

it('runs a repeating timer once after a long sleep', () => {
    const clock = new Clock();
    let beats = 0;
    clock.every(1000, () => beats++);
    clock.advanceTo(3_600_000, true);
    // The 3600 turns due by then are run as one, and the next is set to 3,601,000.
    expect(beats).toBe(1);
    clock.advance(1000);
    expect(beats).toBe(2);
});
