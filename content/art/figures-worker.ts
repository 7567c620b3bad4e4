import { parentPort, workerData } from 'node:worker_threads';
import { listJobs } from './jobs';

/** Draws what it is told by name, one after the other, and says when each is done. */
const { out } = workerData as { out: string };
const jobs = new Map(listJobs().map(job => [job.file, job]));

parentPort?.on('message', async (file: string) => {
    await jobs.get(file)?.make(out);
    parentPort?.postMessage(file);
});
