import { chromium } from 'playwright-core';
import { build } from 'vite';
import { WebServer } from '../practice/web/WebServer';
import type { Figure } from '../src/main/bench';
import { buildArt, VERSION } from './art';
import { benchGame } from './benchGame';
import { findChromium } from './chromium';
import { prepare } from './prepare';

/** Measures the client in a browser and prints each figure beside what it may be at most. */
const dist = '.cache/bench';
await prepare();
await build({
    logLevel: 'warn',
    mode: 'production',
    build: { outDir: dist, rolldownOptions: { input: { bench: 'bench.html' } } },
});
await buildArt().all;
const server = new WebServer({
    port: 0,
    socketPort: 0,
    version: VERSION,
    folders: [dist, 'resource'],
    ready: async () => {},
    hasRoles: () => false,
    payments: { priceOf: () => undefined, paid: () => false, of: () => undefined, roleOf: () => 0, draw: () => '' },
});
const port = await server.listen();
const browser = await chromium.launch({ executablePath: findChromium(), args: ['--disable-background-networking'] });
const page = await browser.newPage({ viewport: { width: 160, height: 90 } });
page.on('pageerror', error => console.error(error));
await page.goto(`http://127.0.0.1:${port}/bench.html`, { waitUntil: 'commit' });
const found = await page.waitForFunction(
    () => Reflect.get(globalThis, 'figures') ?? Reflect.get(globalThis, 'failure'),
    null,
    {
        timeout: 300_000,
    },
);
const result = (await found.jsonValue()) as Figure[] | string;
await page.close();
await server.close();
if (typeof result === 'string') {
    console.error(result);
    process.exit(1);
}
const figures = [...result, ...(await benchGame(browser))];
await browser.close();
let missed = 0;
for (const { name, value, most, unit } of figures) {
    const isGood = value <= most;
    if (!isGood) missed++;
    console.log(`${isGood ? ' ' : '!'} ${value.toFixed(2).padStart(8)} ${unit}  (at most ${most} ${unit})  ${name}`);
}
console.log(missed ? `${missed} figures are too high.` : 'All figures are good.');
process.exit(missed ? 1 : 0);
