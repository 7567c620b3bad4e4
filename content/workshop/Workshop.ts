import { availableParallelism, totalmem } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import type { CraftInput, CraftName, CraftResult } from './crafts';

/** How soon something is needed, unless somebody waits for it already; `longest`: of what is needed first, what takes longest. */
export const NEED = { longest: 0, first: 1, soon: 2, later: 3 } as const;

/** What a thread does its work for. */
export interface Order {
    readonly need: number;
    /** Somebody waits for it: it goes before all others. */
    isWanted: boolean;
}

interface Task {
    order: Order;
    craft: CraftName;
    input: unknown;
    done: (result: unknown) => void;
    failed: (error: Error) => void;
}

/** Bytes that a thread takes at most, and all the rest of the program while pages are built. */
const [A_THREAD, THE_REST] = [300e6, 900e6];

/** As many as there are processors; fewer in a container with little memory, where the system would end the program. */
function mostThreads(): number {
    const memory = Math.min(process.constrainedMemory() || totalmem(), totalmem());
    return Math.max(1, Math.min(availableParallelism(), Math.floor((memory - THE_REST) / A_THREAD)));
}

/** Ms for which threads without work are kept. */
const PATIENCE = 2000;

/** Threads that make the sample world, each one thing after another: what is wanted first, then what is needed soonest. */
export class Workshop {
    private readonly queue: Task[] = [];
    private readonly idle: Worker[] = [];
    private readonly busy = new Map<Worker, Task>();
    private program: Promise<string> | null = null;
    private closing: NodeJS.Timeout | undefined;
    private readonly first = { told: 0, done: 0 };

    constructor(private readonly threads = mostThreads()) {}

    /** How much is done of what is needed first, as far as it is known: 0 to 1. */
    get share(): number {
        return this.first.done / Math.max(1, this.first.told);
    }

    run<N extends CraftName>(order: Order, craft: N, ...input: CraftInput<N>): Promise<CraftResult<N>> {
        if (order.need <= NEED.first) this.first.told++;
        return new Promise((resolve, failed) => {
            this.queue.push({ order, craft, input, done: result => resolve(result as CraftResult<N>), failed });
            this.program ??= bundle();
            this.program.then(file => this.goOn(file), failed);
        });
    }

    /** Somebody waits for it now. */
    hurry(order: Order): void {
        order.isWanted = true;
        this.program?.then(file => this.goOn(file));
    }

    private goOn(file: string): void {
        clearTimeout(this.closing);
        for (let task = this.takeNext(); task; task = this.takeNext()) {
            const worker = this.idle.pop() ?? this.start(file);
            this.busy.set(worker, task);
            worker.ref();
            worker.postMessage({ craft: task.craft, input: task.input });
        }
        if (!this.busy.size && !this.queue.length) this.closing = setTimeout(() => this.close(), PATIENCE).unref();
    }

    /** What nobody waits for leaves half of the threads free: somebody plays meanwhile. */
    private takeNext(): Task | undefined {
        const rank = ({ order }: Task): number => (order.isWanted ? -1 : order.need);
        const next = this.queue.reduce<Task | undefined>(
            (best, task) => (best && rank(best) <= rank(task) ? best : task),
            undefined,
        );
        const most = next && rank(next) <= NEED.first ? this.threads : Math.ceil(this.threads / 2);
        if (!next || this.busy.size >= most) return undefined;
        this.queue.splice(this.queue.indexOf(next), 1);
        return next;
    }

    private start(file: string): Worker {
        const worker = new Worker(file);
        const end = (): Task | undefined => {
            const task = this.busy.get(worker);
            this.busy.delete(worker);
            worker.unref(); // a thread without work keeps no program open
            return task;
        };
        worker.on('message', result => {
            const task = end();
            if (task && task.order.need <= NEED.first) this.first.done++;
            task?.done(result);
            this.idle.push(worker);
            this.goOn(file);
        });
        worker.on('error', error => {
            end()?.failed(error);
            this.goOn(file);
        });
        return worker;
    }

    private close(): void {
        for (const worker of this.idle.splice(0)) void worker.terminate();
    }
}

/** Where memory is short the bundler takes longer: it has two threads, and gives back at once what it no longer needs. */
const FRUGAL = { RAYON_NUM_THREADS: '2', ROLLDOWN_WORKER_THREADS: '2', MIMALLOC_PURGE_DELAY: '0' };

async function bundle(): Promise<string> {
    if (mostThreads() < availableParallelism()) Object.assign(process.env, FRUGAL);
    const runner = (await import(pathToFileURL(path.resolve('tools/run.mjs')).href)) as {
        bundle(entries: Record<string, string>, folder: string): Promise<string>;
    };
    const folder = await runner.bundle({ worker: path.resolve('content/workshop/worker.ts') }, 'workshop');
    return path.join(folder, 'worker.mjs');
}
