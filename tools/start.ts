import { once } from 'node:events';
import { type FSWatcher, readdirSync, rmSync, watch } from 'node:fs';
import { networkInterfaces } from 'node:os';
import path from 'node:path';
import { setTimeout } from 'node:timers/promises';
import { workshop } from '../content/workshop/things';
import { startPractice } from '../practice/main';
import { buildArt, VERSION } from './art';
import { buildPages } from './pages';
import { showProgress } from './progress';

/** Builds what is missing and opens the practice world; files asked for before they are built wait for their builder. */
const KEPT = 3;
const began = Date.now();
const gallery = process.argv.includes('--gallery');
/** To phones in the same network, and out of a container. */
const isOpen = process.argv.includes('--host');
const art = buildArt();
/** Searched in this order: the newest pages, those before them, which may still be open, and the sample world. */
const folders = ['resource'];
const pages = addPages();

async function ready(path: string): Promise<void> {
    if (/^\/js\/client-/.test(path)) await art.first; // players' pages wait long for the client, but not for its pictures
    if (path.startsWith('/resource/')) await art.ready(path);
    else await pages;
}

const port = Number(process.env.PORT ?? 8080);
const socketPort = Number(process.env.GAME_PORT ?? 9234);
const world = await startPractice({
    port,
    host: isOpen ? '0.0.0.0' : undefined,
    socketPort,
    version: VERSION,
    folders,
    saves: 'saves',
    ahead: Number(process.env.AHEAD ?? 0),
    ready,
}).catch((error: NodeJS.ErrnoException & { port?: number }) => {
    if (error.code !== 'EADDRINUSE') throw error;
    const command = isOpen ? `GAME_PORT=${socketPort + 1} npm start -- --host` : 'npm start';
    console.error(`Port ${error.port} is taken. Choose another one: PORT=${port + 1} ${command}`);
    process.exit(1);
});
const endProgress = showProgress(() => {
    const share = Math.floor(workshop.share * 100);
    return share ? `Painting the sample world before its first start: ${share} %` : 'Building the pages';
});
await Promise.all([pages, art.first]); // from now on it can be played
endProgress();
const page = `:${world.port}/${gallery ? 'gallery.html' : ''}`;
console.log(`\n  ${gallery ? 'The gallery' : 'The game'}: http://127.0.0.1${page}`);
for (const found of isOpen ? Object.values(networkInterfaces()).flat() : [])
    if (found?.family === 'IPv4' && !found.internal)
        console.log(`  for phones in the same network: http://${found.address}${page}`);
console.log(`  (ready after ${((Date.now() - began) / 1000).toFixed(1)} s)\n`);
art.all.then(
    () => console.log(`The whole sample world is painted (${((Date.now() - began) / 1000).toFixed(0)} s).`),
    error => {
        console.error('The sample world could not be painted:', error);
        process.exit(1);
    },
);
if (process.argv.includes('--dev')) void rebuildOnChange();
await Promise.race([once(process, 'SIGINT'), once(process, 'SIGTERM')]);
await world.close();
process.exit(0);

async function addPages(): Promise<void> {
    folders.unshift(await buildPages());
    for (const old of folders.splice(KEPT, folders.length - KEPT - 1)) rmSync(old, { recursive: true });
}

/** For those who edit: builds the pages anew whenever a source changes. */
async function rebuildOnChange(): Promise<void> {
    let changed = false;
    let watchers = watchSources();
    function watchSources(): FSWatcher[] {
        return foldersOf('src').map(folder =>
            watch(folder, () => {
                changed = true;
            }),
        );
    }
    for (;;) {
        await setTimeout(200);
        if (!changed) continue;
        changed = false;
        try {
            const old = watchers;
            watchers = watchSources(); // there may be new folders
            for (const watcher of old) watcher.close();
            await addPages();
            console.log('Built anew: reload the page.');
        } catch (error) {
            console.error(error);
        }
    }
}

/** Watched one by one: of a whole tree Node loses files on Linux that are put back, as `git checkout` does. */
function foldersOf(root: string): string[] {
    const entries = readdirSync(root, { recursive: true, withFileTypes: true }).filter(entry => entry.isDirectory());
    return [root, ...entries.map(({ parentPath, name }) => path.join(parentPath, name))];
}
