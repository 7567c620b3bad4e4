import type { Control } from '#kit/Control';
import { log } from '#platform/log';

type ControlClass<C extends Control> = abstract new (...args: never[]) => C;

/** The client's classes by their names; the entry fills this in. */
export const classes = {
    /** `undefined`: nobody has built it yet, or it is still to come. */
    find: (_name: string): unknown => undefined,
    /** Whether it comes with the second script, which has not run yet. */
    isComing: (_name: string): boolean => false,
    /** Has the second script loaded at once: `run` when it is there, `giveUp` when it can't be had. */
    whenComplete: (run: () => void, _giveUp: () => void): void => run(),
};

/** Whether somebody has built this class, be it here or still to come. */
export const isBuilt = (name: string): boolean => classes.find(name) !== undefined || classes.isComing(name);

/** A new view, tip or cell whose class lies in another folder; `null`, and one line in the log, if there is none. */
export function makeNamed<C extends Control>(name: string, base: ControlClass<C>): C | null {
    const found = classNamed(name, base);
    return found && new found();
}

export function classNamed<C extends Control>(name: string, base: ControlClass<C>): (new () => C) | null {
    const found = classes.find(name);
    if (typeof found === 'function' && (found === base || found.prototype instanceof base)) return found as new () => C;
    log.once(`class ${name}`, `${name} is missing`);
    return null;
}
