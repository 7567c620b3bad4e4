import { existsSync } from 'node:fs';
import { availableParallelism } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { Worker } from 'node:worker_threads';
import type { ModelConfig } from '#world/avatar/SkinConfig';
import { writeChanged } from '../../tools/files';
import { drawContactSheet } from './contact-sheet';
import { Drawn } from './Drawn';
import { actionIds, CATALOG } from './data/catalog';
import { MOUNTS, RIDERS } from './data/mounts';
import { RELICS } from './data/relics';
import { ACTIONS } from './figures/actions';
import { type Job, listJobs } from './jobs';
import { isSoft } from './make';
import { RIDING } from './riding';

interface FiguresOptions {
    /** The folder that pages know as `resource/`. */
    out: string;
    /** What new players and the first map need, or everything. */
    only?: 'first' | 'all';
    threads?: number;
    progress?(done: number, total: number): void;
}

/** For the eye. */
const CONTACT_SHEET = '.cache/art/figures.png';

/** Draws people, monsters and effects into `out`; what has not changed since is kept. */
export async function buildFigures({ out, only = 'all', ...options }: FiguresOptions): Promise<void> {
    const folder = path.join(out, 'assets/anim');
    writeChanged(path.join(folder, 'models.json'), JSON.stringify(modelList()));
    await buildJobs(
        listJobs().filter(({ first }) => first || only === 'all'),
        out,
        options,
    );
}

/** Draws those jobs whose files are missing or were drawn from something else. */
export async function buildJobs(
    jobs: readonly Job[],
    out: string,
    { threads = availableParallelism(), progress }: Pick<FiguresOptions, 'threads' | 'progress'> = {},
): Promise<void> {
    const folder = path.resolve(out);
    const drawn = new Drawn(folder);
    const due = jobs.filter(({ file, mark }) => !drawn.has(file, mark) || !existsSync(path.join(folder, file)));
    if (!due.length) return;
    let done = 0;
    await drawAll(due, folder, Math.min(threads, due.length), ({ file, mark }) => {
        drawn.add(file, mark);
        progress?.(++done, due.length);
    });
}

/** What the client wants to know of each model before it asks for its sheets. */
export const modelList = (): Record<number, ModelConfig> =>
    Object.fromEntries([
        ...CATALOG.map((entry): [number, ModelConfig] => {
            const { id, directions, drawing } = entry;
            const show = 'effect' in drawing && drawing.effect.show;
            const config = {
                actions: actionIds(entry),
                directions,
                ...(show && { show: { [ACTIONS.stand.id]: show } }),
            };
            return [id, isSoft(entry) ? { ...config, ending: '.webp' } : config];
        }),
        ...[...RELICS.keys()].map((id): [number, ModelConfig] => [
            id,
            { actions: [ACTIONS.preview.id], directions: 5 },
        ]),
        ...[...Object.values(MOUNTS), ...RIDERS].map(({ id }): [number, ModelConfig] => [
            id,
            { actions: RIDING.map(name => ACTIONS[name].id), directions: 5 },
        ]),
    ]);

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
