import { parentPort } from 'node:worker_threads';
import { type JobInput, type JobName, jobs } from './jobs';

/** One job after another: the pool sends the next one when it has the result. */
parentPort?.on('message', ({ name, input }: { name: JobName; input: JobInput<JobName> }) => {
    const run = jobs[name] as (...args: typeof input) => unknown;
    parentPort?.postMessage(run(...input));
});
