import { DateUtil } from '#core/DateUtil';
import { clock } from '#platform/clock';
import { isTweened, removeTweens, type Tween, tween } from '#platform/tween';

/** What something on the screen has taken for a while: timers, tweens, listeners. `release` gives all of it back. */
export class Holdings {
    private readonly ends = new Set<() => void>();
    private readonly tweened = new Set<object>();

    /** Keeps what ends something; answers the function that ends it earlier. */
    add(end: () => void): () => void {
        const endOnce = (): void => {
            if (this.ends.delete(endOnce)) end();
        };
        this.ends.add(endOnce);
        return endOnce;
    }

    later(ms: number, run: () => void): () => void {
        const timer = clock.after(ms, () => {
            stop();
            run();
        });
        const stop = this.add(() => clock.cancel(timer));
        return stop;
    }

    every(ms: number, run: () => void): () => void {
        const timer = clock.every(ms, run);
        return this.add(() => clock.cancel(timer));
    }

    /**
     * Counts down to `endTime` (seconds of the server), which may move: `tick` gets the whole seconds left, at once and
     * each second.
     */
    countDown(endTime: number | (() => number), tick: (left: number) => void, end?: () => void): () => void {
        const goal = typeof endTime === 'number' ? () => endTime : endTime;
        const left = (): number => Math.max(0, Math.ceil(goal() - DateUtil.serverNow() / 1000));
        const stop = this.every(1000, () => show());
        const show = (): void => {
            const seconds = left();
            if (!seconds) stop();
            tick(seconds);
            if (!seconds) end?.();
        };
        show();
        return stop;
    }

    tween<T extends object>(target: T): Tween<T> {
        for (const other of this.tweened) if (!isTweened(other)) this.tweened.delete(other); // it may be gone by now
        this.tweened.add(target);
        return tween(target);
    }

    release(): void {
        for (const end of [...this.ends]) end();
        for (const target of this.tweened) removeTweens(target);
        this.tweened.clear();
    }
}
