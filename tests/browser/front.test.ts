import type { Page } from 'playwright-core';
import { afterAll, afterEach, expect, it } from 'vitest';
import { closeBrowsers, PHONE, Player } from './Player';

/** Takes the client's place: says what it was given, and enters the game on the same connection. */
const CLIENT = `export class Main {
    setConnection(connection) {
        window.given = { isOpen: connection.connected(), uid: String(js_gameVars.acceptedUid) };
        connection.setHandler({ connected() {}, disConnect() {}, connectError() {}, received() {} });
        connection.sendData(1008);
    }
}
window.Main = Main;`;
/** Where things are on the login screen, in the server list and on the role screen. */
const [AGREE, START, SERVER] = [
    [-186, -54],
    [0, -130],
    [0, -220],
] as const;
const [CLOSED_SERVER, OPEN_SERVER, UNDERSTOOD] = [
    [-80, 245],
    [280, 245],
    [0, 423],
] as const;
const [SUBMIT, PLAY] = [
    [330, 548],
    [0, -58],
] as const;

let player: Player;
let account = Date.now();
/** How often the page asked for the client in vain, while it is missing. */
let misses: number | null = null;

async function open(query = '', screen = undefined as typeof PHONE | undefined): Promise<void> {
    player = await Player.open(`?user=journey${account}${query}`, screen, async (page: Page) => {
        await page.route('**/manifest.json*', route => route.fulfill({ json: { game: ['js/test-client.js'] } }));
        await page.route('**/js/test-client.js*', route => {
            if (misses === null) return route.fulfill({ body: CLIENT, contentType: 'text/javascript' });
            misses++;
            return route.abort();
        });
    });
    await player.waitForLogin();
}

/** A page that is slow to draw may miss a tap; then a person taps again. */
const AGAIN = 15_000;
const logIn = async (isNew = true): Promise<void> => {
    let next = 0;
    await player.until(async () => {
        if (player.sockets[0]?.received.includes(1002)) return true;
        if (Date.now() < next) return false;
        next = Date.now() + AGAIN;
        if (isNew) await player.tap(...AGREE); // ticked for whoever was here before
        await player.tap(...START);
        return false;
    }, 'message 1002');
    await player.settle();
};
const given = (): Promise<unknown> => player.page.evaluate(() => (window as { given?: unknown }).given);
const handedOver = (): Promise<void> => player.until(async () => (await given()) !== undefined, 'the hand-over');

afterEach(async () => {
    expect(player.errors).toEqual([]);
    await player.close();
    account++;
    misses = null;
});
afterAll(closeBrowsers);

it.each([
    { on: 'a desktop page', screen: undefined },
    { on: 'a small phone', screen: PHONE },
])(
    'leads a new player from the blank page into the game on one socket, on $on, and back to the same role',
    async ({ screen }) => {
        await open('', screen);
        await logIn();
        await player.tap(...SUBMIT);
        await handedOver();
        await player.hears(8002);
        expect(player.sockets.map(({ sent }) => sent)).toEqual([[1106, 1001, 1003, 1028, 44030, 1008]]);
        const first = await given();
        expect(first).toMatchObject({ isOpen: true });
        await player.close();

        await open('', screen);
        await logIn(false);
        await player.tap(...PLAY);
        await handedOver();
        expect(await given()).toEqual(first);
        expect(player.sockets.map(({ sent }) => sent)).toEqual([[1106, 1001, 1028, 1008]]);
    },
);

it.each([
    { step: 'the login', id: 1106, again: [1106, 1001, 1003, 1028, 44030, 1008] },
    { step: 'making a role', id: 1003, again: [1106, 1001, 1003, 1028, 44030, 1008] },
    { step: 'choosing the role', id: 1028, again: [1106, 1001, 1028, 44030, 1008] },
    { step: 'loading', id: 44030, again: [1106, 1001, 1028, 1008] },
])('goes on after the line broke at $step', async ({ id, again }) => {
    await open();
    let isCut = false;
    player.onSend = (sent, message) => {
        if (sent !== id || isCut) return message;
        isCut = true;
        void player.cut();
        return null;
    };
    await player.tap(...AGREE);
    await player.tap(...START);
    if (id !== 1106) await player.hears(1002);
    else await player.until(() => player.sockets[1]?.received.includes(1002) ?? false, 'a new connection');
    await player.settle();
    await player.tap(...SUBMIT);
    if (id === 1003) {
        await player.until(() => player.sockets[1]?.received.includes(1002) ?? false, 'a new connection');
        await player.settle();
        await player.tap(...SUBMIT); // the same screen, still open
    }
    await handedOver();
    await player.hears(8002);
    expect(player.sockets.length).toBe(2);
    expect(player.sockets[1]?.sent).toEqual(again);
});

it('opens no socket before the player has agreed, nor to a server in maintenance', async () => {
    await open();
    await player.tap(...START);
    await player.tap(...AGREE);
    await player.tap(...SERVER);
    await player.settle();
    await player.tap(...CLOSED_SERVER);
    await player.settle();
    expect(player.sockets).toEqual([]);
    await player.tap(...UNDERSTOOD);
    await player.tap(...SERVER);
    await player.settle();
    await player.tap(...OPEN_SERVER);
    await player.hears(1002);
});

it('does not let the player into the role of somebody else', async () => {
    await open();
    await logIn();
    player.onSend = (id, message) => {
        if (id === 1028) message.writeInt8(message.readInt8(message.length - 1) + 1, message.length - 1);
        return message;
    };
    await player.tap(...SUBMIT);
    await player.hears(7003);
    await player.settle();
    expect(player.sockets[0]?.received).not.toContain(1029);
    expect(await given()).toBeUndefined();
});

it('tries again when the client could not be loaded', async () => {
    misses = 0;
    await open();
    await logIn();
    const ahead = misses;
    await player.tap(...SUBMIT);
    await player.until(() => misses !== ahead, 'the first attempt');
    await player.settle();
    expect(await given()).toBeUndefined();
    misses = null;
    await player.tap(...UNDERSTOOD);
    await handedOver();
    expect(player.sockets.length).toBe(1);
});

it('shows the login screen after 450 kB of code at most', async () => {
    const loaded: Promise<number>[] = [];
    player = await Player.open('', undefined, async page => {
        await page.route('**/manifest.json*', route => route.abort()); // else the client's own code follows at once
        page.on('requestfinished', request => {
            if (!/\.(png|jpg|webp|woff2)/.test(request.url()))
                loaded.push(request.sizes().then(size => size.responseBodySize));
        });
    });
    await player.until(() => player.page.evaluate(() => !document.getElementById('h5-loading-page-lay')), 'the start');
    const sizes = await Promise.all(loaded);
    const total = sizes.reduce((sum, size) => sum + size, 0) / 1024;
    expect(total).toBeGreaterThan(100);
    expect(total).toBeLessThan(450);
});

it('shows all pictures again after the graphics card has lost them', async () => {
    await open();
    const title = { x: 480, y: 40, width: 320, height: 120 };
    const look = (): Promise<Buffer> => player.page.screenshot({ clip: title });
    let before = await look();
    await player.until(async () => {
        const last = before;
        await player.settle();
        before = await look();
        return before.equals(last);
    }, 'the last picture');
    const lose = await player.page.evaluateHandle(() =>
        document.querySelector('canvas')?.getContext('webgl2')?.getExtension('WEBGL_lose_context'),
    );
    await lose.evaluate(card => card?.loseContext());
    await player.until(async () => !(await look()).equals(before), 'the loss');
    await lose.evaluate(card => card?.restoreContext());
    await player.until(async () => (await look()).equals(before), 'the same title');
});
