import { availableParallelism } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { parentPort, Worker } from 'node:worker_threads';
import type { BuildTarget, Write } from './cache';

/** Makes some of a part's files. */
export type Job = (write: Write) => Promise<void> | void;
type Files = [name: string, data: Uint8Array | string][];

const MOST_THREADS = 4;

/** The program of a worker thread: says how many jobs there are, does those it is sent and answers with their files. */
export function serveJobs(jobs: readonly Job[]): void {
    parentPort?.on('message', async (number: number) => {
        const files: Files = [];
        await jobs[number]?.((name, data) => files.push([name, data]));
        parentPort?.postMessage(files);
    });
    parentPort?.postMessage(jobs.length);
}

/** Has all jobs done by worker threads that run `program`, a source file that calls `serveJobs`. */
export async function runJobs(
    program: string,
    workerData: unknown,
    write: Write,
    progress?: BuildTarget['progress'],
): Promise<void> {
    const runner = (await import(pathToFileURL(path.resolve('tools/run.mjs')).href)) as {
        bundle(entries: Record<string, string>, folder: string): Promise<string>;
    };
    const folder = await runner.bundle({ worker: path.resolve(program) }, path.basename(path.dirname(program)));
    let [next, done, count] = [0, 0, 0];
    const work = (): Promise<void> =>
        new Promise((resolve, reject) => {
            const worker = new Worker(path.join(folder, 'worker.mjs'), { workerData });
            worker.on('message', (answer: number | Files) => {
                if (typeof answer === 'number') count = answer;
                else {
                    for (const [name, data] of answer) write(name, typeof data === 'string' ? data : Buffer.from(data));
                    progress?.(++done, count);
                }
                if (next < count) worker.postMessage(next++);
                else worker.terminate().then(() => resolve(), reject);
            });
            worker.on('error', reject);
        });
    await Promise.all(Array.from({ length: Math.min(MOST_THREADS, availableParallelism()) }, work));
}
