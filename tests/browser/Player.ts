import { type Browser, chromium, type Page, type WebSocketRoute } from 'playwright-core';
import { inject } from 'vitest';
import { findChromium } from '../../tools/chromium';

/** A screen to play on, in its own points. */
export interface Screen {
    width: number;
    height: number;
    density?: number;
    touch?: boolean;
}

export const DESKTOP: Screen = { width: 1280, height: 720 };
export const PHONE: Screen = { width: 640, height: 360, density: 3, touch: true };

const HEARTBEAT = 1009;
/** Machines that do much else take their time to show a page. */
const SLOW = 90_000;
/** Players at the same time have a browser each, since a browser draws all its pages in one process. */
const browsers = new Set<Browser>();
/** Those that nobody plays in now. */
const idle = new Set<Browser>();

export async function closeBrowsers(): Promise<void> {
    await Promise.all([...browsers].map(browser => browser.close()));
    browsers.clear();
    idle.clear();
}

async function takeBrowser(): Promise<Browser> {
    for (const browser of idle) {
        idle.delete(browser);
        return browser;
    }
    const browser = await chromium.launch({
        executablePath: findChromium(),
        args: ['--no-sandbox', '--use-angle=swiftshader', '--enable-unsafe-swiftshader', '--ignore-gpu-blocklist'],
    });
    browsers.add(browser);
    return browser;
}

/** Somebody who plays in a real browser. Places are in units of the stage: across from its middle, down from its top or, below 0, up from its bottom. */
export class Player {
    /** Ids of the messages on each socket that the page opened, heartbeats aside. */
    readonly sockets: { sent: number[]; received: number[] }[] = [];
    readonly errors: string[] = [];
    /** Changes what the page sends, or holds it back with `null`. */
    onSend = (_id: number, message: Buffer): Buffer | null => message;
    private line: WebSocketRoute | null = null;

    private constructor(
        readonly page: Page,
        private screen: Screen,
    ) {}

    static async open(
        address: string,
        screen = DESKTOP,
        prepare = async (_page: Page): Promise<void> => {},
    ): Promise<Player> {
        const browser = await takeBrowser();
        const { width, height, density = 1, touch = false } = screen;
        const context = await browser.newContext({
            viewport: { width, height },
            deviceScaleFactor: density,
            hasTouch: touch,
            isMobile: touch,
        });
        context.setDefaultNavigationTimeout(SLOW);
        const player = new Player(await context.newPage(), screen);
        await player.listen();
        await prepare(player.page);
        await player.page.goto(new URL(address, inject('address')).href);
        return player;
    }

    async tap(across: number, down: number): Promise<void> {
        const { width, height } = this.screen;
        const unit = Math.min(width / 1280, height / 720);
        await this.tapAt(width / 2 + across * unit, down < 0 ? height + down * unit : down * unit);
    }

    /** A point of the page. */
    async tapAt(x: number, y: number): Promise<void> {
        if (this.screen.touch) await this.page.touchscreen.tap(x, y);
        else await this.page.mouse.click(x, y);
    }

    /** Turns the phone from upright to sideways, or back. */
    async turn(): Promise<void> {
        const { width, height } = this.screen;
        this.screen = { ...this.screen, width: height, height: width };
        await this.page.setViewportSize({ width: height, height: width });
        await this.settle();
    }

    /** Waits until the page has received a message on the socket opened last. */
    async hears(id: number): Promise<void> {
        await this.until(() => this.sockets[this.sockets.length - 1]?.received.includes(id) ?? false, `message ${id}`);
    }

    async until(isSo: () => boolean | Promise<boolean>, what: string, ms = 60_000): Promise<void> {
        for (const end = Date.now() + ms; !(await isSo()); await this.page.waitForTimeout(50))
            if (Date.now() > end) throw new Error(`Waited in vain for ${what}`);
    }

    /** Until the login screen takes taps: some pictures have been drawn, and it has faded in. */
    async waitForLogin(): Promise<void> {
        const { page } = this;
        const hasOpened = (): Promise<boolean> =>
            page.evaluate(() => document.readyState !== 'loading' && !document.getElementById('h5-loading-page-lay'));
        await this.until(hasOpened, 'the start');
        await this.settle();
    }

    /** Lets the page draw a few pictures, however slow it is, and end what moves. */
    async settle(): Promise<void> {
        await this.page.evaluate(
            () =>
                new Promise<void>(done => {
                    let left = 10;
                    const next = (): unknown => (left-- > 0 ? requestAnimationFrame(next) : done());
                    next();
                }),
        );
        await this.page.waitForTimeout(400);
    }

    /** The network loses the connection. */
    async cut(): Promise<void> {
        await this.line?.close({ code: 3000 });
    }

    async close(): Promise<void> {
        const context = this.page.context();
        const browser = context.browser();
        await context.close();
        if (browser) idle.add(browser);
    }

    private async listen(): Promise<void> {
        this.page.on('pageerror', error => this.errors.push(error.message));
        await this.page.routeWebSocket(/./, line => {
            const messages: Player['sockets'][number] = { sent: [], received: [] };
            const server = line.connectToServer();
            this.line = line;
            this.sockets.push(messages);
            line.onMessage(message => {
                const bytes = Buffer.from(message);
                const id = bytes.readInt32BE(4);
                const sent = this.onSend(id, bytes);
                if (!sent) return;
                if (id !== HEARTBEAT) messages.sent.push(id);
                server.send(sent);
            });
            server.onMessage(message => {
                const bytes = Buffer.from(message);
                for (let at = 0; at < bytes.length; at += bytes.readInt32BE(at))
                    messages.received.push(bytes.readInt32BE(at + 4));
                line.send(message);
            });
        });
    }
}
