import { Easing } from '@tweenjs/tween.js';
import { clock } from './clock';
import { frame } from './frame';
import { log } from './log';

export { Easing };

/** The number properties of a target, accessors included. */
export type Values<T> = { [K in keyof T as T[K] extends number ? K : never]?: number };
type Numbers = Record<string, number>;

interface Step {
    ms: number;
    values: Numbers | null;
    ease: (part: number) => number;
    run: (() => void) | null;
}

const running = new Set<Tween<object>>();

/** A chain of steps on one target, played one after the other by the frame; made by `tween`. */
export class Tween<T extends object> {
    private readonly steps: Step[] = [];
    private at = 0;
    private startedAt = clock.now;
    private turns = 1;
    private from: Numbers | null = null;

    constructor(readonly target: T) {
        running.add(this);
    }

    /** Moves properties to these values in `ms`. */
    to(values: Values<T>, ms: number, ease: (part: number) => number = Easing.Linear.None): this {
        return this.add({ ms, values: values as Numbers, ease, run: null });
    }

    wait(ms: number): this {
        return this.add({ ms, values: null, ease: Easing.Linear.None, run: null });
    }

    /** Sets properties at once. */
    set(values: Partial<T>): this {
        return this.call(() => Object.assign(this.target, values));
    }

    call(run: () => void): this {
        return this.add({ ms: 0, values: null, ease: Easing.Linear.None, run });
    }

    /** Plays the whole chain `turns` times; without a number, for ever. */
    loop(turns = Number.POSITIVE_INFINITY): this {
        this.turns = turns;
        return this;
    }

    stop(): void {
        running.delete(this);
    }

    /** Jumps to the end of the chain (of its first turn, when it loops for ever) and stops. */
    finish(): void {
        for (; running.has(this) && this.at < this.steps.length; this.next()) this.show(1);
        this.stop();
    }

    /** For the frame: plays up to `time`. */
    update(time: number): void {
        while (running.has(this)) {
            const step = this.steps[this.at];
            const passed = time - this.startedAt;
            if (step && passed < step.ms) {
                this.show(passed / step.ms);
                return;
            }
            if (step) {
                this.show(1);
                this.startedAt += step.ms;
                this.next();
            } else if (--this.turns > 0 && this.steps.length > 0) {
                this.at = 0;
                if (passed < this.length) continue;
                this.startedAt = time; // no length, or it slept for turns on end: go on in the next frame
                return;
            } else this.stop();
        }
    }

    private get length(): number {
        return this.steps.reduce((sum, step) => sum + step.ms, 0);
    }

    private add(step: Step): this {
        this.steps.push(step);
        return this;
    }

    private next(): void {
        this.at++;
        this.from = null;
    }

    /** Puts the current step's values at `part` (0 to 1) of their way. */
    private show(part: number): void {
        const step = this.steps[this.at];
        if (step?.values) {
            const target = this.target as Numbers;
            this.from ??= Object.fromEntries(Object.keys(step.values).map(key => [key, Number(target[key])]));
            for (const [key, end] of Object.entries(step.values)) {
                const start = this.from[key] ?? end;
                target[key] = part === 1 ? end : start + (end - start) * step.ease(part);
            }
        }
        step?.run?.();
    }
}

/** Starts a chain on `target`; further chains on the same target run beside it. */
export const tween = <T extends object>(target: T): Tween<T> => new Tween(target);

/** Stops every chain on `target`. */
export function removeTweens(target: object): void {
    for (const chain of running) if (chain.target === target) chain.stop();
}

/** Whether a chain runs on `target`. */
export function isTweened(target: object): boolean {
    for (const chain of running) if (chain.target === target) return true;
    return false;
}

/** How many chains run, for tests that look for leftovers. */
export const tweenCount = (): number => running.size;

frame.add('update', () => {
    for (const chain of running) {
        try {
            chain.update(clock.now);
        } catch (error) {
            chain.stop(); // its target is gone, most likely
            log.error(error);
        }
    }
});
