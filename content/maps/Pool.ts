/*
 * Spreads jobs over a fixed number of worker threads, one job to a thread at a time. A job waits
 * in a queue until a thread is idle, and a thread's answer both settles the job's promise and
 * draws the next job from the queue.
 */
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import type { JobInput, JobName, JobResult } from './jobs';

interface Waiting {
    name: JobName;
    input: unknown;
    done: (result: unknown) => void;
    failed: (error: Error) => void;
}

/** Worker threads that share a queue of jobs. */
export class Pool {
    private readonly queue: Waiting[] = [];
    private readonly idle: Worker[];
    /**
     * The job each thread is working on; since there is only one, answers need no number to be
     * matched.
     */
    private readonly busy = new Map<Worker, Waiting>();

    private constructor(file: string, threads: number) {
        this.idle = Array.from({ length: threads }, () => {
            const worker = new Worker(file);
            worker.on('message', result => this.end(worker)?.done(result));
            worker.on('error', error => this.end(worker)?.failed(error));
            return worker;
        });
    }

    /** Starts the threads; their program is bundled from the sources first. */
    static async start(threads: number): Promise<Pool> {
        // Paths are resolved against the working directory, which therefore has to be the
        // project's root.
        const { bundle } = await import(pathToFileURL(path.resolve('tools/run.mjs')).href);
        const folder: string = await bundle({ worker: path.resolve('content/maps/worker.ts') }, 'maps');
        return new Pool(path.join(folder, 'worker.mjs'), threads);
    }

    run<N extends JobName>(name: N, ...input: JobInput<N>): Promise<JobResult<N>> {
        return new Promise((resolve, reject) => {
            this.queue.push({ name, input, done: result => resolve(result as JobResult<N>), failed: reject });
            this.next();
        });
    }

    /**
     * Stops busy threads too, without waiting for their answers, so await the results of `run`
     * first.
     */
    async close(): Promise<void> {
        await Promise.all([...this.idle, ...this.busy.keys()].map(worker => worker.terminate()));
    }

    /**
     * The job is looked up before `next`, which may give this same thread another one.
     */
    private end(worker: Worker): Waiting | undefined {
        const job = this.busy.get(worker);
        this.busy.delete(worker);
        this.idle.push(worker);
        this.next();
        return job;
    }

    private next(): void {
        const worker = this.idle[0];
        // Nothing leaves the queue unless a thread is idle.
        const job = worker && this.queue.shift();
        if (!job) return;
        this.idle.shift();
        this.busy.set(worker, job);
        worker.postMessage({ name: job.name, input: job.input });
    }
}
