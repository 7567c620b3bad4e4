import { clock } from '#platform/clock';

/** Ms between two quick taps at most. */
const SOON = 300;
let last = Number.NEGATIVE_INFINITY;

/** Takes a tap that costs something; false: it quickly follows another one, which has put something else under the finger. */
export function takeTap(): boolean {
    const isSecond = clock.now - last < SOON;
    last = clock.now;
    return !isSecond;
}
