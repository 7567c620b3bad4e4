import { Clock } from '#platform/clock';

const BEAT = 10;

/** A clock that follows the machine's own; the practice world runs on it outside of tests. */
export function runningClock(): { clock: Clock; stop(): void } {
    const began = performance.now();
    const clock = new Clock(Date.now());
    const timer = setInterval(
        () => clock.advanceTo(performance.now() - began, false, error => console.error(error)),
        BEAT,
    );
    return { clock, stop: () => clearInterval(timer) };
}
