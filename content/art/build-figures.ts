import { existsSync, readFileSync } from 'node:fs';
import { mkdir, writeFile } from 'node:fs/promises';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import { drawContactSheet } from './contact-sheet';
import { actionIds, CATALOG } from './data/catalog';
import { type Job, listJobs } from './jobs';

export interface FiguresOptions {
    /** The folder that pages know as `resource/`. */
    out: string;
    /** What new players and the first map need, or everything. */
    only?: 'first' | 'all';
    threads?: number;
    progress?(done: number, total: number): void;
}

/** Built folder -> file -> what it was drawn from. */
type Manifest = Record<string, Record<string, string>>;

const MANIFEST = '.cache/art/figures.json';
/** For the eye. */
const CONTACT_SHEET = '.cache/art/figures.png';

/** Draws people, monsters and effects into `out`; what has not changed since is kept. */
export async function buildFigures({
    out,
    only = 'all',
    threads = availableParallelism(),
    progress,
}: FiguresOptions): Promise<void> {
    const folder = path.resolve(out);
    const manifest = readManifest();
    const drawn = manifest[folder] ?? {};
    manifest[folder] = drawn;
    const due = listJobs().filter(
        ({ file, first, mark }) =>
            (only === 'all' || first) && (drawn[file] !== mark || !existsSync(path.join(folder, file))),
    );
    await mkdir(path.join(folder, 'assets/anim'), { recursive: true });
    await writeFile(path.join(folder, 'assets/anim/models.json'), JSON.stringify(modelList()));
    if (!due.length) return;
    let done = 0;
    await drawAll(due, folder, Math.min(threads, due.length), ({ file, mark }) => {
        drawn[file] = mark;
        progress?.(++done, due.length);
    });
    await mkdir(path.dirname(MANIFEST), { recursive: true });
    await writeFile(MANIFEST, JSON.stringify(manifest));
}

function readManifest(): Manifest {
    try {
        return JSON.parse(readFileSync(MANIFEST, 'utf8')) as Manifest;
    } catch {
        return {}; // nothing was drawn yet
    }
}

/** What the client wants to know of each model before it asks for its sheets. */
const modelList = (): Record<number, { actions: number[]; directions: number }> =>
    Object.fromEntries(CATALOG.map(entry => [entry.id, { actions: actionIds(entry), directions: entry.directions }]));

/** Each thread takes the next job when it has finished one. */
async function drawAll(
    jobs: readonly Job[],
    out: string,
    threads: number,
    finished: (job: Job) => void,
): Promise<void> {
    const runner = (await import(pathToFileURL(path.resolve('tools/run.mjs')).href)) as {
        bundle(entries: Record<string, string>, folder: string): Promise<string>;
    };
    const code = await runner.bundle({ worker: path.resolve('content/art/figures-worker.ts') }, 'figures');
    const waiting = [...jobs];
    const work = (): Promise<void> =>
        new Promise((resolve, reject) => {
            const worker = new Worker(path.join(code, 'worker.mjs'), { workerData: { out } });
            let job: Job | undefined;
            const next = (): void => {
                job = waiting.shift();
                if (job) worker.postMessage(job.file);
                else worker.terminate().then(() => resolve(), reject);
            };
            worker.on('message', () => {
                if (job) finished(job);
                next();
            });
            worker.on('error', reject);
            next();
        });
    await Promise.all(Array.from({ length: threads }, work));
}

if (process.argv[1]?.endsWith('build-figures.mjs')) {
    const began = Date.now();
    await buildFigures({
        out: 'resource',
        only: process.argv.includes('--first') ? 'first' : 'all',
        progress: (done, total) => process.stdout.write(`\r${done} of ${total}`),
    });
    await drawContactSheet('resource', CONTACT_SHEET);
    console.log(`\nDone after ${((Date.now() - began) / 1000).toFixed(1)} s`);
}
