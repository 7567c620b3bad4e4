import { it } from 'vitest';

/** Tests these scenes; the client is loaded only when one of them is asked for. */
export const openAll = (names: readonly string[]): void =>
    it.each(names)('%s opens and closes twice on every stage and leaves nothing behind', async name =>
        (await import('./harness/tryScene')).tryScene(name),
    );
