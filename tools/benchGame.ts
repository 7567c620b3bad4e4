import type { Browser } from 'playwright-core';
import { equipmentId } from '../content/tables/items/equipment';
import { startPractice } from '../practice/main';
import type { Figure } from '../src/main/bench';
import { VERSION } from './art';
import { buildPages } from './pages';

const BAG = 541;
const [CELLS, SETTLED] = [192, 3000];
/** Where the login and the role screen have their buttons, on a page of 1280 x 720. */
const [AGREE, START, SUBMIT] = [
    [454, 666],
    [640, 590],
    [970, 548],
] as const;
const REASON = 1;

/** What a new player waits for, in the running game with local servers. */
export async function benchGame(browser: Browser): Promise<Figure[]> {
    const folders = [await buildPages(), 'resource'];
    const world = await startPractice({ port: 0, socketPort: 0, version: VERSION, folders });
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    const figure = (name: string, value: number, most: number): Figure => ({ name, value, most, unit: 'ms' });

    let began = Date.now();
    await page.goto(`http://127.0.0.1:${world.port}/?user=bench&mobileUI=1`, { waitUntil: 'commit' });
    await page.waitForFunction(() => !document.getElementById('h5-loading-page-lay'));
    const login = Date.now() - began;

    for (const [x, y] of [AGREE, START]) {
        await page.waitForTimeout(SETTLED);
        await page.mouse.click(x, y);
    }
    await page.waitForTimeout(SETTLED);
    began = Date.now();
    await page.mouse.click(...SUBMIT);
    await page.waitForFunction(() => window.client?.scene.enabled && window.client.uim.getUI(220));
    const map = Date.now() - began;

    const [player] = world.game.players();
    if (!player) throw new Error('Nobody plays');
    player.role.bagCells = CELLS;
    for (let cell = 0; cell < CELLS; cell++)
        player.bag.give(equipmentId([4, 6, 7, 8][cell % 4] ?? 4, 0, 1), 1, cell % 8 > 3);
    world.game.bagChanged(player, REASON);
    await page.waitForTimeout(SETTLED);
    /** Script time for opening a window and for the frame that draws it; 0 opens none. */
    const spent = (type: number): Promise<number> =>
        page.evaluate(async wanted => {
            const begin = performance.now();
            if (wanted) window.client?.uim.show(wanted);
            const opened = performance.now();
            const frame = await new Promise<number>(resolve => {
                requestAnimationFrame(start => resolve(performance.now() - Math.max(start, opened))); // the game's own comes first
            });
            return opened - begin + frame;
        }, type);
    const idle = await spent(0);
    const bag = (await spent(BAG)) - idle;
    await page.close();
    await world.close();
    return [
        figure('from the blank page to the login screen', login, 2000),
        figure('from the choice of a role to the first map', map, 5000),
        figure(`opening the bag with ${CELLS} full cells for the first time`, bag, 33),
    ];
}
