import { Clock } from '#platform/clock';

const BEAT = 10;

/** A clock that follows the machine's own, `ahead` ms before it; the practice world runs on it outside of tests. */
export function runningClock(ahead = 0): { clock: Clock; stop(): void } {
    const began = performance.now();
    const clock = new Clock(Date.now() + ahead);
    const timer = setInterval(
        () => clock.advanceTo(performance.now() - began, false, error => console.error(error)),
        BEAT,
    );
    return { clock, stop: () => clearInterval(timer) };
}
