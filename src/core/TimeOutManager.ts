import { clock, type Timer } from '#platform/clock';

/** One-shot timers by number. */
export class TimeOutManager {
    static readonly instance = new TimeOutManager();
    private readonly timers = new Map<number, Timer>();
    private lastId = 0;

    /** Calls `run` on `owner` after `delay` ms; answers the timer's number, never 0. */
    setTimer(run: () => void, owner: unknown, delay: number): number {
        const id = ++this.lastId;
        this.timers.set(
            id,
            clock.after(delay, () => {
                this.timers.delete(id);
                run.call(owner);
            }),
        );
        return id;
    }

    clearTimer(id: number): void {
        clock.cancel(this.timers.get(id));
        this.timers.delete(id);
    }
}
