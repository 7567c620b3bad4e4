import { vi } from 'vitest';

/**
 * Runs first in every test file. In whole runs a process takes many files, since starting anew costs more than most
 * tests: each file gets all modules and globals as if it were the first.
 */
const BEGINNING = Symbol.for('globals at the beginning');
const MUCH_MEMORY = 1 << 30;
const all = globalThis as { [BEGINNING]?: PropertyDescriptorMap };
all[BEGINNING] ??= Object.getOwnPropertyDescriptors(globalThis);
const beginning = all[BEGINNING];

vi.resetModules();
for (const name of Object.getOwnPropertyNames(globalThis))
    if (!(name in beginning) && !name.startsWith('__')) Reflect.deleteProperty(globalThis, name);
for (const [name, descriptor] of Object.entries(beginning))
    if (descriptor.configurable) Object.defineProperty(globalThis, name, descriptor);
if (process.memoryUsage.rss() > MUCH_MEMORY) globalThis.gc?.(); // it does not know how large pictures are
