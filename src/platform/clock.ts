/** A timer that `Clock` gave out; pass it to `cancel`. */
export interface Timer {
    readonly due: number;
}

interface Entry extends Timer {
    due: number;
    order: number;
    every: number;
    run: (() => void) | null;
}

/**
 * The one source of time. Browser, practice world and tests each drive a clock with `advanceTo`;
 * timers run in the order in which they fall due, inside that call.
 */
export class Clock {
    /** Milliseconds since the program started. */
    now = 0;
    private readonly heap: Entry[] = [];
    private order = 0;

    /** `startedAt`: the device's date (ms since 1970) at `now` 0. */
    constructor(public startedAt = 0) {}

    /** The device's date in ms since 1970. Countdowns use the server's time instead. */
    get date(): number {
        return this.startedAt + this.now;
    }

    /** How many timers wait. */
    get pending(): number {
        return this.heap.reduce((sum, entry) => sum + (entry.run ? 1 : 0), 0);
    }

    /** How many timers go on until somebody cancels them: the ones that can be forgotten. */
    get repeating(): number {
        return this.heap.reduce((sum, entry) => sum + (entry.run && entry.every ? 1 : 0), 0);
    }

    after(ms: number, run: () => void): Timer {
        return this.add(ms, 0, run);
    }

    every(ms: number, run: () => void): Timer {
        const step = Math.max(1, ms);
        return this.add(step, step, run);
    }

    cancel(timer: Timer | null | undefined): void {
        if (timer) (timer as Entry).run = null;
    }

    /** Whether something is a timer that waits. */
    isTimer(value: unknown): value is Timer {
        return this.heap.includes(value as Entry);
    }

    /** Runs what falls due up to `time`. After a sleep (`slept`) a repeating timer runs once, however many turns it missed. */
    advanceTo(time: number, slept = false, onError: (error: unknown) => void = rethrow): void {
        for (let next = this.heap[0]; next && next.due <= time; next = this.heap[0]) {
            this.take();
            const { run } = next;
            if (!run) continue;
            this.now = Math.max(this.now, next.due);
            if (next.every) {
                const turns = slept ? Math.floor((time - next.due) / next.every) + 1 : 1;
                next.due += turns * next.every;
                next.order = this.order++;
                this.put(next);
            } else next.run = null;
            try {
                run();
            } catch (error) {
                onError(error);
            }
        }
        this.now = Math.max(this.now, time);
    }

    advance(ms: number): void {
        this.advanceTo(this.now + ms);
    }

    private add(ms: number, every: number, run: () => void): Timer {
        const entry: Entry = { due: this.now + Math.max(0, ms), order: this.order++, every, run };
        this.put(entry);
        return entry;
    }

    private put(entry: Entry): void {
        const { heap } = this;
        let at = heap.length;
        heap.push(entry);
        while (at > 0) {
            const up = (at - 1) >> 1;
            const parent = heap[up] as Entry;
            if (!isEarlier(entry, parent)) break;
            heap[at] = parent;
            at = up;
        }
        heap[at] = entry;
    }

    private take(): void {
        const { heap } = this;
        const last = heap.pop();
        if (!last || heap.length === 0) return;
        let at = 0;
        for (;;) {
            let child = 2 * at + 1;
            if (child >= heap.length) break;
            if (child + 1 < heap.length && isEarlier(heap[child + 1] as Entry, heap[child] as Entry)) child++;
            if (!isEarlier(heap[child] as Entry, last)) break;
            heap[at] = heap[child] as Entry;
            at = child;
        }
        heap[at] = last;
    }
}

const isEarlier = (a: Entry, b: Entry): boolean => a.due < b.due || (a.due === b.due && a.order < b.order);

const rethrow = (error: unknown): void => {
    throw error;
};

/** The client's clock; its driver is `frame`. */
export const clock = new Clock();
