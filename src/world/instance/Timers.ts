import { clock, type Timer } from '#platform/clock';

/** Timers that end together with their owner. Their numbers start at 1, so that 0 means "none". */
export class Timers {
    private readonly timers = new Map<number, Timer>();
    private last = 0;

    get size(): number {
        return this.timers.size;
    }

    after(ms: number, run: () => void): number {
        const id = ++this.last;
        const timer = clock.after(ms, () => {
            this.timers.delete(id);
            run();
        });
        this.timers.set(id, timer);
        return id;
    }

    every(ms: number, run: () => void): number {
        this.timers.set(++this.last, clock.every(ms, run));
        return this.last;
    }

    cancel(id: number): void {
        clock.cancel(this.timers.get(id));
        this.timers.delete(id);
    }

    clear(): void {
        for (const id of [...this.timers.keys()]) this.cancel(id);
    }
}
