import { parentPort, workerData } from 'node:worker_threads';
import { CATALOG } from './data/catalog';
import { makeModel } from './make';

/** Draws the models whose ids it is sent, one after the other, and says when each is done. */
const { out } = workerData as { out: string };

parentPort?.on('message', async (id: number) => {
    const entry = CATALOG.find(one => one.id === id);
    if (entry) await makeModel(entry, out);
    parentPort?.postMessage(id);
});
