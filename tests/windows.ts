import { it } from 'vitest';

/** Tests these scenes; the client is loaded only when one of them is asked for. */
export function openAll(names: readonly string[]): void {
    it.each(names)('%s opens and closes twice on every stage and leaves nothing behind', async name =>
        (await import('./harness/tryScene')).tryScene(name),
    );
    it.each(names)('tips in %s let the next tap through to what they cover', async name =>
        (await import('./harness/tryTips')).tryTips(name),
    );
}
