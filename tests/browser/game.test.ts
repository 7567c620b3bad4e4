import { isDeepStrictEqual } from 'node:util';
import type { Page } from 'playwright-core';
import { afterAll, beforeAll, expect, inject, it } from 'vitest';
import { UILayer } from '#core/registries/UIType';
import { type Practice, startPractice } from '../../practice/main';
import { VERSION } from '../../tools/art';
import { Journey } from './Journey';
import { closeBrowsers, DESKTOP, PHONE, type Screen } from './Player';

const openWorld = (): Promise<Practice> =>
    startPractice({ port: 0, socketPort: 0, version: VERSION, folders: inject('folders') });

const [ACCEPT, HAND_IN] = [102008, 102002];
const STEPS: readonly number[] = [68001, 68002];
const ENTERS = 1028;
/** Tells the operator of a new role once it is let in, on whichever line that happens. */
const REPORTS = 44030;
const LOST = '您已断开连接，是否重连!';
/** A phone whose pictures cost little to draw: several play at once here. */
const SMALL: Screen = { ...PHONE, density: 1 };
const UPRIGHT: Screen = { width: 390, height: 844, touch: true };
/** Places of what has no text: the button that unfolds the others, and the one that closes the settings. */
const [UNFOLD, CLOSE] = [
    [605, 351],
    [434, 52],
] as const;
const MUTE = 1121;
const [FIELD, WOLVES] = [103, { x: 43, y: 18 }] as const;
const MINUTE = 60_000;
/** For busy machines. */
const LIMIT = 5 * MINUTE;

/** The usual world, and one without tasks, which lead a player on by themselves. */
let busy: Practice;
let calm: Practice;
beforeAll(async () => {
    [busy, calm] = await Promise.all([openWorld(), openWorld()]);
    Object.assign(calm.game.data, { lines: new Map() });
});
afterAll(async () => {
    await closeBrowsers();
    await Promise.all([busy.close(), calm.close()]);
});

/** What the player has and has done, as the page knows it. */
const belongings = ({ player }: Journey): Promise<unknown> =>
    player.page.evaluate(() => {
        if (!window.client) return null;
        const { player, bag, task } = window.client.gd;
        const { id, state } = task.currentMainTask ?? {};
        const settings = Object.entries(player.settingDic).map(([key, { state, value }]) => [key, state, value]);
        return {
            role: [player.roleName, player.level],
            bag: { ...bag.itemCount },
            worn: Object.keys(bag.handItems),
            coins: { ...bag.coins },
            task: [id, state],
            settings,
        };
    });

/** Whether something is still offered to the player: new ones use or wear it by themselves after some seconds. */
const isOffered = ({ player }: Journey): Promise<boolean> =>
    player.page.evaluate(
        offers => Boolean(window.client?.baseLayer.getLayerByUIType(offers).children.length),
        UILayer.offers,
    );

const mainTask = ({ player }: Journey): Promise<number> =>
    player.page.evaluate(() => window.client?.gd.task.currentMainTask?.id ?? 0);

/** Taps the main task in the list at the left whenever the player stands about. */
async function followTasks(journey: Journey, upTo: number): Promise<void> {
    let [place, since] = ['', Date.now()];
    await journey.until(async () => {
        const { x, y } = journey.role ?? {};
        const isTalking = (await journey.find('接取任务')) ?? (await journey.find('领取奖励'));
        if (isTalking || place !== `${x},${y}`) [place, since] = [`${x},${y}`, Date.now()];
        if (Date.now() - since > 1500) {
            await journey.tapOn('[主线]');
            since = Date.now();
        }
        return (await mainTask(journey)) === upTo;
    }, `task ${upTo}`);
}

it.concurrent.each([
    { on: 'a small phone', screen: SMALL, upTo: 3 },
    { on: 'a desktop page', screen: DESKTOP, upTo: 2 },
])(
    'leads a new player through the first tasks by taps on them, on $on, and keeps all when the page is loaded anew',
    async ({ screen, upTo }) => {
        const journey = await Journey.begin(busy, screen);
        const { player } = journey;
        await journey.chooseRole();
        await journey.arrive();
        if (screen.touch)
            await journey.tapUntil(
                () => player.tap(...UNFOLD),
                async () => (await journey.find('设置')) !== null,
                'the button that unfolds the others',
            );
        await journey.tapOn('设置', async () => (await journey.find('静音')) !== null);
        await journey.tapOn('静音', () => journey.saved.settings[MUTE]?.state === true);
        await journey.tapUntil(
            () => player.tap(...CLOSE),
            async () => (await journey.find('静音')) === null,
            'the cross',
        );

        const isAccept = (id: number): boolean => id === ACCEPT;
        const accepted = (): number => player.sockets.flatMap(({ sent }) => sent.filter(isAccept)).length;
        player.onSend = (id, message) => (isAccept(id) && accepted() >= upTo - 1 ? null : message); // the last one would go on by itself
        await followTasks(journey, upTo);
        const steps = player.sockets[0]?.sent.filter(id => id === ACCEPT || id === HAND_IN);
        expect(steps).toEqual(Array.from({ length: upTo - 1 }, () => [ACCEPT, HAND_IN]).flat());
        let before: unknown;
        let asked = 0;
        await journey.until(async () => {
            const last = [before, asked];
            await player.settle();
            asked = player.sockets[0]?.sent.length ?? 0; // what was just asked for may change more
            before = await belongings(journey);
            return isDeepStrictEqual([before, asked], last) && !(await isOffered(journey));
        }, 'the last of the rewards');

        await player.page.reload();
        await journey.player.waitForLogin();
        await journey.chooseRole(false);
        let after: unknown;
        await journey
            .until(async () => {
                after = await belongings(journey);
                return isDeepStrictEqual(after, before);
            }, 'the same role')
            .catch(() => expect(after).toEqual(before));
        await journey.arrive();
        expect(player.errors).toEqual([]);
        await player.close();
    },
    LIMIT,
);

/** What lies in the middle of the page: the address of a picture that can be seen, or else the element's name. */
const inTheMiddle = ({ player }: Journey): Promise<string | undefined> =>
    player.page.evaluate(() => {
        const found = document.elementFromPoint(innerWidth / 2, innerHeight / 2);
        return found instanceof HTMLImageElement && found.naturalWidth ? found.src : found?.tagName;
    });

it.concurrent(
    'asks whoever holds the phone upright to turn it, and plays as soon as that is done',
    async () => {
        const journey = await Journey.begin(calm, UPRIGHT);
        expect(await inTheMiddle(journey)).toContain('/turn_phone.');
        await journey.player.turn();
        expect(await inTheMiddle(journey)).toBe('CANVAS');
        await journey.chooseRole();
        await journey.arrive();
        expect(journey.player.errors).toEqual([]);
        await journey.player.close();
    },
    LIMIT,
);

const far = (a: { x: number; y: number }, b: { x: number; y: number }): number =>
    Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));
const placeOf = ({ saved: { map, x, y } }: Journey): unknown => ({ map, x, y });

/** Others have felled all that could stand in the player's way. */
function fellMonsters({ saved, world }: Journey): void {
    const field = world.game.world.fields.get(saved.map);
    for (const monster of field?.monsters.values() ?? []) if (far(monster, saved) < 12) field?.remove(monster);
}

/** The player is back where it was, and a tap takes it on. */
async function goesOn(journey: Journey, place: unknown, when: string): Promise<void> {
    const { player } = journey;
    expect(await journey.arrive(), when).toEqual(place);
    const { sent = [] } = player.sockets[player.sockets.length - 1] ?? {};
    const before = sent.length;
    await journey.tapUntil(
        () => {
            fellMonsters(journey); // on a slow machine they have come back by now
            return journey.tapGround();
        },
        () => sent.slice(before).some(id => STEPS.includes(id)),
        `the ground ${when}`,
    );
    // steps can't be counted: on a busy machine a tap lasts, and a finger that stays sends several
    const hearers = await player.page.evaluate(() => window.client?.scene.root.listenerCount('pointerdown'));
    expect(hearers, when).toBe(1);
    expect(player.errors).toEqual([]);
}

/** Lets a test hide the page, and let time pass meanwhile. */
async function hideable(page: Page): Promise<void> {
    await page.addInitScript(() => {
        let [isHidden, away] = [false, 0];
        const [ticks, date] = [performance.now.bind(performance), Date.now];
        performance.now = () => ticks() + away;
        Date.now = () => date() + away;
        Object.defineProperty(document, 'hidden', { get: () => isHidden });
        let line: WebSocket | undefined;
        const Line = window.WebSocket;
        window.WebSocket = class extends Line {
            constructor(...where: ConstructorParameters<typeof Line>) {
                super(...where);
                line = this;
            }
        };
        Object.assign(window, {
            hide(hidden: boolean, ms: number, isLost: boolean) {
                isHidden = hidden;
                away += ms;
                document.dispatchEvent(new Event('visibilitychange'));
                if (!isLost) return;
                line?.close();
                line?.dispatchEvent(new CloseEvent('close')); // the browser's own waits for the server
            },
        });
    });
}
/** `isLost`: the connection is lost in the same moment. */
const hide = ({ player }: Journey, isHidden: boolean, ms = 0, isLost = false): Promise<void> =>
    player.page.evaluate(change => Reflect.get(window, 'hide')(...change), [isHidden, ms, isLost] as const);

async function fight(journey: Journey): Promise<void> {
    const { role } = journey;
    if (!role) throw new Error('The player is not in the game');
    calm.game.world.moveTo(role, FIELD, WOLVES.x, WOLVES.y);
    await journey.arrive();
    const { monsters } = calm.game.world.fieldOf(role);
    await journey.tapUntil(
        async () => {
            const [wolf] = [...monsters.values()].sort((a, b) => far(a, role) - far(b, role));
            if (wolf) await journey.tapCell(wolf.x, wolf.y);
        },
        () => [...monsters.values()].some(({ hp, maxHp }) => hp < maxHp),
        'a wolf',
    );
}

it.concurrent(
    'asks a player who has lost the connection, and goes on at the same place; by itself when the page was hidden',
    async () => {
        const journey = await Journey.begin(calm, SMALL, hideable);
        const { player } = journey;
        await journey.chooseRole();
        await journey.arrive();
        for (const [when, prepare] of [
            ['on the map', async () => {}],
            ['with a window open', () => journey.tapOn('背包', async () => (await journey.find('整理')) !== null)],
            ['in a fight', () => fight(journey)],
        ] as const) {
            await prepare();
            await player.cut();
            await journey.until(() => journey.role === undefined, 'the loss');
            const place = placeOf(journey);
            fellMonsters(journey);
            await journey.until(async () => (await journey.find(LOST)) !== null, `the question ${when}`);
            await journey.tapOn('重 连', async () => (await journey.find(LOST)) === null);
            await goesOn(journey, place, when);
        }
        for (const [when, isEarly] of [
            ['after a loss in the background', true],
            ['after a loss that shows on return', false],
        ] as const) {
            const lines = player.sockets.length;
            await hide(journey, true);
            if (isEarly) await player.cut();
            await hide(journey, false, 10 * MINUTE, !isEarly);
            await journey.until(() => player.sockets.length > lines, `a new connection ${when}`);
            const place = placeOf(journey);
            expect(await journey.find(LOST), when).toBeNull();
            await goesOn(journey, place, when);
        }
        await player.close();
    },
    LIMIT,
);

it.concurrent(
    'says that the server restarts, and leads back to the same place',
    async () => {
        const world = await openWorld();
        Object.assign(world.game.data, { lines: new Map() });
        const journey = await Journey.begin(world, SMALL);
        await journey.chooseRole();
        await journey.arrive();
        world.game.restart(500);
        await journey.until(async () => (await journey.find('服务器正在重启')) !== null, 'the reason');
        const place = placeOf(journey);
        await journey.tapOn('确定', () => journey.player.page.evaluate(() => !window.client).catch(() => true));
        await journey.player.waitForLogin();
        await journey.chooseRole(false);
        await goesOn(journey, place, 'after a restart');
        await journey.player.close();
        await world.close();
    },
    LIMIT,
);

it.concurrent(
    'says nothing of a connection lost while the game loads, and enters with the chosen role',
    async () => {
        const journey = await Journey.begin(calm, SMALL);
        const { player } = journey;
        const tables = '**/resource/data/*config*'; // looked at again even if they have come ahead
        for (const made of [[1003], []]) {
            const lines = player.sockets.length;
            let shown: unknown = 'not asked';
            await player.page.route(tables, async route => {
                const isEntering = player.sockets[lines]?.sent.includes(ENTERS);
                if (!isEntering || shown !== 'not asked') return route.continue();
                shown = 'not yet';
                await player.cut();
                await player.page.waitForTimeout(4000); // long enough for the question to come up
                shown = await journey.find(LOST);
                await route.continue();
            });
            await journey.chooseRole(made.length > 0);
            await journey.arrive();
            expect(shown).toBeNull();
            const asked = player.sockets.slice(lines).map(({ sent }) => sent.filter(id => id !== REPORTS).slice(0, 4));
            expect(asked).toEqual([
                [1106, 1001, ...made, 1028],
                [1106, 1001, 1028, 1008],
            ]);
            await player.page.unroute(tables);
            await player.page.reload();
            await journey.player.waitForLogin();
        }
        expect(player.errors).toEqual([]);
        await player.close();
    },
    LIMIT,
);

/** Loaded beside the game: music, and a font where the device has none. */
const BESIDE = /\/sound\/|noto-sans|\/400-[^/]*\.css/;
/** Comes when the first map is there. */
const AFTERWARDS = /\/(window|word)-sheet|\/minimap\/|\/js\/windows-/;
const FIGURE = /\/anim\//;
/** So many ms after the first ground picture figures are loaded for later, which slow machines may see here. */
const LATER = 9000;

it.concurrent(
    'needs no more than 4 MB up to the first step',
    async () => {
        const loaded: { url: string; begun: number; size: Promise<number> }[] = [];
        const journey = await Journey.begin(calm, SMALL, async page => {
            page.on('requestfinished', request => {
                const size = request.sizes().then(({ responseBodySize }) => responseBodySize);
                size.catch(() => {}); // of what comes when the page is being closed, nobody asks
                loaded.push({ url: request.url(), begun: request.timing().startTime, size });
            });
        });
        await journey.chooseRole();
        await journey.arrive();
        await journey.tapUntil(
            () => journey.tapGround(),
            () => journey.player.sockets[0]?.sent.some(id => STEPS.includes(id)) ?? false,
            'the ground',
        );
        const entered = Math.min(...loaded.filter(({ url }) => url.includes('/map/')).map(({ begun }) => begun));
        const isNeeded = ({ url, begun }: { url: string; begun: number }): boolean =>
            !BESIDE.test(url) &&
            !(AFTERWARDS.test(url) && begun > entered) &&
            !(FIGURE.test(url) && begun > entered + LATER);
        const sizes = await Promise.all(loaded.filter(isNeeded).map(({ size }) => size));
        const total = sizes.reduce((sum, size) => sum + size, 0) / 2 ** 20;
        expect(total).toBeGreaterThan(1);
        expect(total).toBeLessThan(4);
        await journey.player.close();
    },
    LIMIT,
);
