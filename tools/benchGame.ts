import type { Browser, CDPSession, Page } from 'playwright-core';
import { equipmentId } from '../content/tables/items/equipment';
import { MONSTER } from '../content/tables/monsters';
import { startPractice } from '../practice/main';
import type { Figure } from '../src/main/bench';
import { median } from '../tests/harness/median';
import { VERSION } from './art';
import { ownFolder } from './files';
import { writeLargeTables } from './largeTables';
import { buildPages } from './pages';

const BAG = 541;
const [CELLS, SETTLED, LATEST] = [192, 3000, 15_000];
/** Frames in which a window opens. */
const OPENING = 12;
/** Where the login and the role screen have their buttons, on a page of 1280 x 720. */
const [AGREE, START, SUBMIT] = [
    [454, 666],
    [640, 590],
    [970, 548],
] as const;
const REASON = 1;

/** A common phone's processor is so many times slower than this machine's. */
const SLOWER = 4;
/** A slow line, as on the edge of a phone's network: 1.6 Mbit/s. */
const SLOW_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };
/** How long players look at the role screen. */
const [LONG_LOOK, SHORT_LOOK] = [10_000, 2500];
/** Where a pack of monsters falls upon the player, and how many pictures are measured at once, how often. */
const MEADOW = [103, 47, 21] as const;
const BREEDS = [MONSTER.wolf, MONSTER.boar, MONSTER.bear, MONSTER.bandit];
const [PACK, PICTURES, STRETCHES] = [40, 240, 5];
const AUTO_FIGHT = 1;
/** How many rows an operator's tables have for each of the sample's, and how often the way to the map is compared. */
const [TIMES, ROUNDS] = [20, 7];
/** What a profile calls the time in which no script runs. */
const WAITING = ['(program)', '(idle)', '(root)'];

type World = Awaited<ReturnType<typeof startPractice>>;

const figure = (name: string, value: number, most: number): Figure => ({ name, value, most, unit: 'ms' });

/** What a new player waits for, in the running game with local servers, and a fight on a phone. */
export async function benchGame(browser: Browser): Promise<Figure[]> {
    const folders = [await buildPages(), 'resource'];
    const world = await startPractice({ port: 0, socketPort: 0, version: VERSION, folders });
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    const [login, map] = await enter(page, world, 'bench');
    const bag = await openBag(page, world);
    await page.close();

    const phone = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    const processor = await phone.context().newCDPSession(phone);
    await processor.send('Emulation.setCPUThrottlingRate', { rate: SLOWER });
    (world.game.data.lines as Map<number, unknown>).clear(); // tasks would lead the player away
    const [, slowMap] = await enter(phone, world, 'phone');
    await processor.send('Emulation.setCPUThrottlingRate', { rate: 1 });
    const fight = SLOWER * (await watchFight(phone, world, processor));
    await phone.close();

    const [afterLong, afterShort] = [
        await enterSlowly(browser, world, LONG_LOOK),
        await enterSlowly(browser, world, SHORT_LOOK),
    ];
    const growth = await compareTables(browser, world, folders);
    await world.close();
    return [
        figure('from the blank page to the login screen', login, 2000),
        figure('from the choice of a role to the first map', map, 2000),
        figure(`the longest frame while a bag with ${CELLS} full cells opens for the first time`, bag, 25),
        figure('from the choice of a role to the first map, on a phone', slowMap, 4000),
        figure('the same on a slow line, 10 s after the role screen', afterLong, 3000),
        figure('the same on a slow line, 2.5 s after the role screen', afterShort, 6000),
        figure('script time of a picture in a crowded fight, on a phone', fight, 8.3),
        {
            name: `script time up to the first map with ${TIMES} times the tables, to the sample's`,
            value: growth,
            most: 1.5,
            unit: 'x',
        },
    ];
}

/** `look`: how long the player looks at the role screen. Answers how long the map took. */
async function enterSlowly(browser: Browser, world: World, look: number): Promise<number> {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } }); // with an empty cache
    const line = await page.context().newCDPSession(page);
    await line.send('Network.enable');
    await line.send('Network.emulateNetworkConditions', SLOW_LINE);
    const [, map] = await enter(page, world, `slow${look}`, look);
    await page.close();
    return map;
}

/** How many times as long scripts take from the choice of a role to the first map when the tables are an operator's size. */
async function compareTables(browser: Browser, sample: World, folders: string[]): Promise<number> {
    const tables = ownFolder('.cache/tables');
    writeLargeTables(tables, VERSION, TIMES);
    const large = await startPractice({ port: 0, socketPort: 0, version: VERSION, folders: [tables, ...folders] });
    const spent = async (world: World, round: number): Promise<number> => {
        const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
        await openRoles(page, world, `tables${round}`);
        const time = await scriptTime(await page.context().newCDPSession(page), () => enterMap(page));
        await page.close();
        return time;
    };
    const growth: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
        const few = await spent(sample, round); // by turns: what else the machine does meanwhile holds up both
        growth.push((await spent(large, round)) / few);
    }
    await large.close();
    return median(growth);
}

/** From the blank page onto the first map; answers how long the login screen and the map took. */
async function enter(page: Page, world: World, user: string, look = SETTLED): Promise<[login: number, map: number]> {
    const login = await openRoles(page, world, user, look);
    return [login, await enterMap(page)];
}

/** From the blank page to the role screen; answers how long the login screen took. */
async function openRoles(page: Page, world: World, user: string, look = SETTLED): Promise<number> {
    const began = Date.now();
    await page.goto(`http://127.0.0.1:${world.port}/?user=${user}&mobileUI=1`, { waitUntil: 'commit' });
    await page.waitForFunction(
        () => document.readyState !== 'loading' && !document.getElementById('h5-loading-page-lay'),
    );
    const login = Date.now() - began;
    for (const [x, y] of [AGREE, START]) {
        await page.waitForTimeout(SETTLED);
        await page.mouse.click(x, y);
    }
    await page.waitForTimeout(look);
    return login;
}

/** From the choice of a role to the first map; answers how long that took. */
async function enterMap(page: Page): Promise<number> {
    const began = Date.now();
    await page.mouse.click(...SUBMIT);
    await page.waitForFunction(() => window.client?.scene.enabled && window.client.uim.getUI(220));
    return Date.now() - began;
}

/** Script time of the longest frame while it opens. */
async function openBag(page: Page, world: World): Promise<number> {
    const [player] = world.game.players();
    if (!player) throw new Error('Nobody plays');
    player.role.bagCells = CELLS;
    for (let cell = 0; cell < CELLS; cell++)
        player.bag.give(equipmentId([4, 6, 7, 8][cell % 4] ?? 4, 0, 1), 1, cell % 8 > 3);
    world.game.bagChanged(player, REASON);
    await page.waitForTimeout(SETTLED);
    return page.evaluate(
        async ({ bag, frames }) => {
            const next = window.requestAnimationFrame.bind(window);
            let began = 0;
            window.requestAnimationFrame = run =>
                next(time => {
                    began ||= performance.now(); // the game's own comes first
                    run(time);
                });
            const drawn = (): Promise<number> => new Promise(resolve => next(() => resolve(performance.now() - began)));
            await drawn();
            const begin = performance.now();
            window.client?.uim.show(bag);
            let spent = performance.now() - begin;
            let longest = 0;
            for (let frame = 0; frame < frames; frame++) {
                began = 0;
                longest = Math.max(longest, spent + (await drawn()));
                spent = 0;
            }
            return longest;
        },
        { bag: BAG, frames: OPENING },
    );
}

/**
 * In the middle of a pack; answers the time that scripts take for a picture, without what they wait for. The quickest
 * stretch counts, in which new pictures no longer come and the machine does nothing else.
 */
async function watchFight(page: Page, world: World, processor: CDPSession): Promise<number> {
    const [role] = world.game.saves.account('phone').roles;
    const player = [...world.game.players()].find(one => one.role === role);
    if (!player) throw new Error('Nobody plays');
    await page.setViewportSize({ width: 640, height: 360 }); // a phone has a graphics card: painting must not count
    const { world: land } = world.game;
    land.moveTo(player, ...MEADOW);
    player.role.level = 10;
    player.hp = player.maxHp = 1e9;
    for (let at = 0; at < PACK; at++) {
        const breed = world.game.data.breed(BREEDS[at % BREEDS.length] ?? 0);
        const [, x, y] = MEADOW;
        const home = { x: x - 4 + (at % 8), y: y - 2 + Math.floor(at / 8) };
        if (breed) Object.assign(land.spawn(land.fieldOf(player), breed, home), { hp: 1e9, maxHp: 1e9 });
    }
    await page.waitForFunction(map => window.client?.scene.enabled && window.client.gd.map.curMapId === map, MEADOW[0]);
    await page.evaluate(type => window.client?.gd.arpgInst.setAutoFight(type), AUTO_FIGHT);
    await page.waitForTimeout(LATEST); // what may wait for the first map comes meanwhile
    const spent: number[] = [];
    while (spent.length < STRETCHES)
        spent.push(
            await scriptTime(processor, () =>
                page.evaluate(async pictures => {
                    for (let at = 0; at < pictures; at++) await new Promise(requestAnimationFrame);
                }, PICTURES),
            ),
        );
    return Math.min(...spent) / PICTURES;
}

/** How long scripts run while something happens, without what they wait for. */
async function scriptTime(processor: CDPSession, happen: () => Promise<unknown>): Promise<number> {
    await processor.send('Profiler.enable');
    await processor.send('Profiler.start');
    await happen();
    const { profile } = await processor.send('Profiler.stop');
    const waiting = profile.nodes
        .filter(({ callFrame }) => WAITING.includes(callFrame.functionName))
        .map(({ id }) => id);
    const { samples = [], timeDeltas = [] } = profile;
    return timeDeltas.reduce((sum, time, at) => sum + (waiting.includes(samples[at] ?? 0) ? 0 : time), 0) / 1000;
}
