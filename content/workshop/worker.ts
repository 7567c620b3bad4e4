import { parentPort } from 'node:worker_threads';
import { type CraftInput, type CraftName, crafts } from './crafts';

/** A thread of the workshop: it is told the next thing when it has answered. */
parentPort?.on('message', async ({ craft, input }: { craft: CraftName; input: CraftInput<CraftName> }) => {
    const work = crafts[craft] as (...args: typeof input) => unknown;
    parentPort?.postMessage(await work(...input));
});
