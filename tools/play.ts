import { spawn } from 'node:child_process';
import { existsSync, mkdirSync, openSync, rmSync } from 'node:fs';
import { type AddressInfo, createConnection, createServer, type Socket } from 'node:net';
import { setTimeout } from 'node:timers/promises';
import { chromium, type Page } from 'playwright-core';
import { findText } from '../tests/browser/findText';
import { findChromium } from './chromium';
import { putFile, readText } from './files';

/**
 * Plays the game that `npm start` opened, by commands from a shell:
 *
 *     npm run -s play -- NAME open phone , tap 390 300 , wait 2000 , see
 *
 * NAME is the account. Its page stays open between calls, until `quit`. Places are points of the pictures that `see` takes.
 */
const SCREENS: Readonly<Record<string, { width: number; height: number; touch: boolean }>> = {
    phone: { width: 780, height: 360, touch: true },
    desktop: { width: 1280, height: 720, touch: false },
    large: { width: 1920, height: 1080, touch: false },
};
const FOLDER = '.cache/play';
const [BEGINS, POLLS] = [30_000, 100];
/** A page that nobody has used for so long closes. */
const FORGOTTEN = 15 * 60_000;
/** One that says nothing for so long is stuck. */
const STUCK = 20_000;
const [, , name = '', ...told] = process.argv;
const words = told.join(' ').split(/\s+/).filter(Boolean);
if (!/^\w+$/.test(name) || !words.length) {
    console.error('npm run -s play -- NAME COMMAND [, COMMAND …]');
    console.error(
        'open [phone|desktop|large], see, tap X Y, read TEXT, hold X Y TO_X TO_Y MS, key KEY, wait MS, run SCRIPT, quit',
    );
    process.exit(2);
}
/** Holds the port that the page's process listens on. */
const door = `${FOLDER}/${name}.port`;
mkdirSync(FOLDER, { recursive: true });
if (words[0] === 'stay') await stay(words[1] ?? 'desktop');
else await ask();

/** Hands the commands to the process that holds the page, and prints its answers. */
async function ask(): Promise<void> {
    if (words[0] === 'open') {
        rmSync(door, { force: true });
        const log = openSync(`${FOLDER}/${name}.log`, 'w');
        const script = process.argv[1] ?? '';
        spawn(process.execPath, [script, name, 'stay', words[1] ?? 'desktop'], {
            detached: true,
            stdio: ['ignore', log, log],
        }).unref();
        for (let waited = 0; !existsSync(door) && waited < BEGINS; waited += POLLS) await setTimeout(POLLS);
    }
    const line = createConnection(Number(readText(door)), '127.0.0.1');
    line.on('error', () => {
        console.error(`No page is open for ${name}.`);
        process.exit(1);
    });
    line.end(JSON.stringify(words));
    line.pipe(process.stdout);
}

/** Holds a page open and does what it is told. */
async function stay(kind: string): Promise<void> {
    const { touch = false, ...viewport } = SCREENS[kind] ?? SCREENS.desktop ?? {};
    const browser = await chromium.launch({
        executablePath: findChromium(),
        args: ['--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
    });
    const context = await browser.newContext({ viewport: viewport as never, hasTouch: touch, isMobile: touch });
    const page = await context.newPage();
    page.on('pageerror', error => console.log(error.stack));
    await page.goto(`http://127.0.0.1:${process.env.PORT ?? 8080}/?user=${name}`, { waitUntil: 'commit' });
    let pictures = 0;

    const act = async ([verb, ...rest]: string[]): Promise<unknown> => {
        const [x = 0, y = 0, toX = 0, toY = 0, ms = 0] = rest.map(Number);
        switch (verb) {
            case 'open':
                return page
                    .waitForFunction(
                        () => document.readyState !== 'loading' && !document.getElementById('h5-loading-page-lay'),
                    )
                    .then(() => 'open');
            case 'see':
                return page
                    .screenshot({ path: `${FOLDER}/${name}-${++pictures}.png`, scale: 'css' })
                    .then(() => `${FOLDER}/${name}-${pictures}.png`);
            case 'tap':
                return tap(page, touch, x, y);
            case 'read': {
                const place = await answered(findText(page, rest.join(' ')));
                return place ? tap(page, touch, place.x, place.y) : `${rest.join(' ')}: not there`;
            }
            case 'hold':
                return touch ? drag(page, x, y, toX, toY, ms) : dragMouse(page, x, y, toX, toY, ms);
            case 'key':
                return page.keyboard.press(rest[0] ?? '');
            case 'wait':
                return setTimeout(x);
            case 'run':
                return answered(page.evaluateHandle(rest.join(' ')).then(found => found.evaluate(describe)));
            case 'quit':
                setTimeout(POLLS).then(() => process.exit(0));
                rmSync(door, { force: true });
                return browser.close();
            default:
                return `${verb}: unknown`;
        }
    };
    let since = Date.now();
    setInterval(() => Date.now() - since > FORGOTTEN && void act(['quit']), POLLS);
    const obey = async (line: Socket, all: string[]): Promise<void> => {
        for (const command of all.join(' ').match(/\s*run .*|[^,]+/gs) ?? []) {
            const answer = await act(command.trim().split(/\s+/)).catch(String);
            if (typeof answer === 'string') line.write(`${answer}\n`);
        }
        line.end();
        since = Date.now();
    };
    const server = createServer({ allowHalfOpen: true }, line => {
        let orders = '';
        line.on('error', () => {}); // whoever asked may be gone before the answer
        line.on('data', part => {
            orders += part;
        });
        line.on('end', () => void obey(line, JSON.parse(orders)));
    });
    server.listen(0, '127.0.0.1', () => putFile(door, String((server.address() as AddressInfo).port)));
}

function answered<T>(answer: Promise<T>): Promise<T> {
    const late = setTimeout(STUCK).then(() => Promise.reject(new Error('The page does not answer')));
    return Promise.race([answer, late]);
}

/** As JSON; of objects within only those without a class: a window leads to all the game, and would keep the page busy. */
function describe(found: unknown): string {
    return JSON.stringify(found, (key, value) => {
        const kind = Object(value) === value && key ? value.constructor?.name : undefined;
        return kind && kind !== 'Object' && kind !== 'Array' ? `[${kind}]` : value;
    });
}

async function tap(page: Page, touch: boolean, x: number, y: number): Promise<string> {
    await (touch ? page.touchscreen.tap(x, y) : page.mouse.click(x, y));
    return `${Math.round(x)} ${Math.round(y)}`;
}

/** Like a thumb on the stick. */
async function dragMouse(page: Page, x: number, y: number, toX: number, toY: number, ms: number): Promise<void> {
    await page.mouse.move(x, y);
    await page.mouse.down();
    await page.mouse.move(toX, toY, { steps: 5 });
    await setTimeout(ms);
    await page.mouse.up();
}

async function drag(page: Page, x: number, y: number, toX: number, toY: number, ms: number): Promise<void> {
    const line = await page.context().newCDPSession(page);
    const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
        line.send('Input.dispatchTouchEvent', { type, touchPoints });
    await touch('touchStart', { x, y });
    await touch('touchMove', { x: toX, y: toY });
    await setTimeout(ms);
    await touch('touchEnd');
    await line.detach();
}
