import type { Control } from '#kit/Control';
import { log } from '#platform/log';

type ControlClass<C extends Control> = abstract new (...args: never[]) => C;

/** Finds a class of the client by its name; the entry sets it, and answers `undefined` for what nobody has built yet. */
export const classes = { find: (_name: string): unknown => undefined };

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
