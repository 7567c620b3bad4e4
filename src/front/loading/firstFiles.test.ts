import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { GameVars } from '#front/settings';
import { readBytes } from '#platform/loader';
import { asked, files } from '../../../tests/harness/files';
import { TestFront } from '../../../tests/harness/front';
import { endFirstFiles } from './firstFiles';

const LISTED = {
    'resource/default.res.json': 'c0',
    'resource/ui/a.json': 'a1',
    'resource/ui/a.png': 'a2',
    'resource/data/map100': 'da',
};
const TABLES = [0, 1, 2, 3, 4, 5].map(file => `resource/data/${file}config100.json`);
const hashed = (name: keyof typeof LISTED): string => {
    const v = LISTED[name];
    return `resource/${v}/${v}_1${/\.\w+$/.exec(name)?.[0] ?? ''}`;
};
/** What a release of two scripts and one sheet consists of. */
const RELEASE = [
    'main100.js',
    'js/part.js',
    'allmanifest100.json',
    ...Object.keys(LISTED).map(name => hashed(name as keyof typeof LISTED)),
    ...TABLES,
];

const isOfGame = (path: string): boolean => RELEASE.includes(path);

beforeEach(() => {
    for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue(undefined);
    for (const path of RELEASE) files.set(path, '{}');
    files.set('main100.js', 'import "./js/part.js"');
    files.set(
        'allmanifest100.json',
        JSON.stringify(Object.fromEntries(Object.entries(LISTED).map(([name, v]) => [name, { v, s: 1 }]))),
    );
    const config = { groups: { game: ['a'] }, resources: { a: { type: 'sheet', url: 'resource/ui/a.json' } } };
    files.set(hashed('resource/default.res.json'), JSON.stringify(config));
    files.set(hashed('resource/ui/a.json'), JSON.stringify({ image: 'a.png', frames: {} }));
    asked.length = 0;
});

afterEach(() => {
    endFirstFiles();
    vi.unstubAllGlobals();
    vi.restoreAllMocks();
});

async function lookAtLogin(settings: GameVars = {}): Promise<string[]> {
    const front = await TestFront.open({ publish: 1, ...settings });
    await front.wait(5);
    await front.settle();
    return asked.filter(isOfGame);
}

it('fetches what the first map needs while the login screen shows, and nothing of it twice', async () => {
    expect((await lookAtLogin()).sort()).toEqual([...RELEASE].sort());
    asked.length = 0;
    for (const path of RELEASE.filter(name => !name.endsWith('.js'))) await readBytes(path);
    expect(asked).toEqual(TABLES); // the browser asks whether there are new ones
});

it('has the browser compile what the client imports, also when reading it was broken off before', async () => {
    const compiled: string[] = [];
    const head = { append: ({ href }: { href: string }) => compiled.push(href) };
    const page = document;
    const createElement = (name: string): object => (name === 'link' ? {} : page.createElement(name));
    vi.stubGlobal('document', Object.assign(Object.create(page), { head, createElement }));
    vi.spyOn(performance, 'getEntriesByName').mockReturnValue([
        { initiatorType: 'fetch' } as PerformanceResourceTiming,
    ]);
    await lookAtLogin();
    expect(compiled).toEqual(['http://localhost/js/part.js']);
});

it.each<{ where: string; settings?: GameVars; device?: object }>([
    { where: 'the device saves data', device: { connection: { saveData: true } } },
    { where: 'the phone app brings the files', settings: { isAdroid: 1 } },
    { where: 'the host brings them', settings: { isQQ: 1 } },
    { where: 'nothing can be played', settings: { h5_url: 'https://play.example' } },
    { where: 'the version is none', settings: { cdn_version: '../100' } },
])('fetches nothing ahead where $where', async ({ settings, device }) => {
    if (device) vi.stubGlobal('navigator', { userAgent: 'node', ...device });
    expect(await lookAtLogin(settings)).toEqual([]);
});
