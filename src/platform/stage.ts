import { type Renderer, Ticker, unsafeEvalSupported, WebGLRenderer } from 'pixi.js';
import { clock } from './clock';
import { Container, type ImageSource, Rectangle } from './display';
import { frame } from './frame';
import { host as device } from './host';
import { input, isTextField } from './input';
import { inTime } from './inTime';
import { log } from './log';
import { native } from './native';
import { page } from './page';
import { contentSize, type ScaleMode, ScreenAdapter, type StageSize } from './screen';

/** More pixels than this for one unit cost time and are not seen. */
const SHARPEST = 2;
/** A graphics context that is not back after this time will not come. */
const GIVEN_UP = 8000;
/** Phones report their new size, and close their keyboard, a little late. */
const SETTLES = 400;
/** Ms between pictures that only show how far the game has loaded. */
const RARELY = 100;

interface StageOptions {
    /** The picture that asks to turn a phone held upright. */
    turnPicture?: string;
}

export interface Insets {
    left: number;
    right: number;
    top: number;
    bottom: number;
}

/**
 * The one surface that everything is drawn on, in units: 1280 x 720, wider on long screens, taller on square ones, and up to
 * half as large again on desktop pages.
 */
class Stage {
    readonly root = new Container({ label: 'stage', isRenderGroup: true, eventMode: 'static' });
    width = 1280;
    height = 720;
    /** What a notch or rounded corner covers on each side, in units. */
    readonly safe: Insets = { left: 0, right: 0, top: 0, bottom: 0 };
    /** Where the pointer was last, and the last button pressed: 0 left or a finger, 1 middle, 2 right. */
    readonly pointer = input.pointer;
    scaleMode: ScaleMode = 'fixedWide';
    /** `null` until `start` is done. */
    renderer: Renderer | null = null;
    /** Whether the player can only wait: then few pictures are drawn, and the device's strength goes to what he waits for. */
    isWaiting = (): boolean => false;
    private drawnAt = 0;
    private rules = new ScreenAdapter();
    private host: HTMLElement | null = null;
    private canvas: HTMLCanvasElement | null = null;
    private turn: HTMLElement | null = null;
    private readonly listeners = new Set<(width: number, height: number) => void>();

    /** What turns the screen's size into the stage's. */
    get adapter(): ScreenAdapter {
        return this.rules;
    }

    set adapter(adapter: ScreenAdapter) {
        this.rules = adapter;
        this.fit();
    }

    /** Screen points (CSS pixels) per unit. */
    get scale(): number {
        return (this.canvas?.getBoundingClientRect().width ?? this.width) / this.width;
    }

    /** Called with the new width and height whenever one of them or a safe inset changed. */
    onResize(listener: (width: number, height: number) => void): () => void {
        this.listeners.add(listener);
        return () => this.listeners.delete(listener);
    }

    /** Draws into `host` from now on; a canvas (tests) is drawn on as it is, without the page around it. */
    async start(host: HTMLElement | HTMLCanvasElement, options: StageOptions = {}): Promise<void> {
        Ticker.system.autoStart = false; // the frame is ours alone
        Ticker.system.stop();
        const bare = 'getContext' in host;
        const canvas = bare ? host : document.createElement('canvas');
        input.listen(canvas, (x, y) => this.toStage(x, y));
        this.canvas = canvas;
        if (!bare) page.start(); // what loads meanwhile needs the time
        this.renderer = await createRenderer(canvas, this.width, this.height);
        this.root.hitArea = new Rectangle(0, 0, this.width, this.height);
        frame.add('draw', () => this.draw());
        if (bare) {
            this.resize(host.width, host.height, this.safe);
            return;
        }
        this.host = host;
        host.appendChild(canvas);
        host.style.userSelect = 'none';
        document.documentElement.style.overscrollBehavior = 'none';
        canvas.addEventListener('webglcontextlost', () => clock.after(GIVEN_UP, () => this.checkContext()));
        // the library still takes some pictures for bound to the new context: they would stay black
        canvas.addEventListener('webglcontextrestored', () => this.renderer?.resetState());
        this.turn = options.turnPicture ? turnPicture(options.turnPicture) : null;
        this.watch();
        this.fit();
    }

    /** A point of the page (CSS pixels) in units of the stage. */
    toStage(clientX: number, clientY: number): { x: number; y: number } {
        const { left = 0, top = 0, width = 1, height = 1 } = this.canvas?.getBoundingClientRect() ?? {};
        return { x: ((clientX - left) * this.width) / width, y: ((clientY - top) * this.height) / height };
    }

    /** A point of the stage in CSS pixels of the page. */
    toPage({ x, y }: { x: number; y: number }): { x: number; y: number } {
        const { left = 0, top = 0 } = this.canvas?.getBoundingClientRect() ?? {};
        return { x: left + x * this.scale, y: top + y * this.scale };
    }

    /** Hands a picture to the graphics card before it is drawn for the first time. */
    upload(source: ImageSource): void {
        const { renderer } = this;
        if (renderer instanceof WebGLRenderer && !renderer.gl.isContextLost()) renderer.texture.initSource(source);
    }

    /** Somebody else has taken over the page. */
    private get isGone(): boolean {
        return this.host !== null && !this.canvas?.isConnected;
    }

    private draw(): void {
        if (!this.renderer || this.isGone) return;
        if (clock.now - this.drawnAt < RARELY && this.isWaiting()) return;
        this.drawnAt = clock.now;
        Ticker.system.update(performance.now());
        this.renderer.render(this.root);
    }

    /** Browsers give a lost graphics context back, but some phones never do: then only a new page helps. */
    private checkContext(): void {
        const { renderer } = this;
        if (!(renderer instanceof WebGLRenderer) || !renderer.gl.isContextLost() || this.isGone) return;
        if (page.shown) device.reload();
        else clock.after(GIVEN_UP, () => this.checkContext());
    }

    private watch(): void {
        const settled = (): void => void clock.after(SETTLES, () => this.fit());
        const changed = (): void => {
            this.fit();
            settled();
        };
        window.addEventListener('resize', changed);
        window.addEventListener('orientationchange', changed);
        screen.orientation?.addEventListener?.('change', changed); // from one side to the other: the notch moves
        window.addEventListener('blur', settled, true); // a text field that goes with its focus tells nothing else
    }

    /** Measures the page and resizes what changed. */
    private fit(): void {
        const { host, canvas, renderer } = this;
        if (!host || !canvas || !renderer || isTyping()) return; // a phone's keyboard squeezes the page
        let [across, down] = [host.clientWidth, host.clientHeight];
        if (!across || !down) return;
        const upright = isPhone() && down > across;
        if (this.turn) this.turn.style.display = upright ? 'flex' : 'none';
        if (upright) {
            if (canvas.style.width) return; // steady while turned
            [across, down] = [down, across];
        }
        const content = contentSize(isPhone(), across, down);
        const size = this.rules.calculateStageSize(this.scaleMode, across, down, ...content);
        const density = window.devicePixelRatio || 1;
        const resolution = Math.min((size.displayHeight * density) / size.stageHeight, SHARPEST);
        this.resize(size.stageWidth, size.stageHeight, readInsets(size, across, down), resolution);
        const points = (pixels: number, shown: number): string => {
            const exact = pixels / density; // a pixel of the canvas is a pixel of the screen, unless it is stretched
            return `${Math.abs(exact - shown) < 2 ? exact : shown}px`;
        };
        canvas.style.width = points(canvas.width, size.displayWidth);
        canvas.style.height = points(canvas.height, size.displayHeight);
    }

    /** Sets the size in units and tells everybody if it changed. */
    resize(width: number, height: number, safe: Insets = this.safe, resolution = 1): void {
        this.renderer?.resize(width, height, resolution);
        const { left, right, top, bottom } = this.safe;
        const moved = left !== safe.left || right !== safe.right || top !== safe.top || bottom !== safe.bottom;
        if (!moved && width === this.width && height === this.height) return;
        Object.assign(this.safe, safe);
        this.width = width;
        this.height = height;
        this.root.hitArea = new Rectangle(0, 0, width, height);
        for (const listener of [...this.listeners]) {
            try {
                listener(width, height);
            } catch (error) {
                log.error(error);
            }
        }
    }
}

async function createRenderer(canvas: HTMLCanvasElement, width: number, height: number): Promise<Renderer> {
    const options = {
        canvas,
        width,
        height,
        autoDensity: false,
        antialias: false,
        backgroundColor: 0x000000,
        skipExtensionImports: true,
    };
    if (!unsafeEvalSupported()) await inTime(import('./renderer-strict'));
    if (typeof WebGLRenderingContext !== 'undefined') {
        try {
            const renderer = new WebGLRenderer();
            await renderer.init(options);
            return renderer;
        } catch (error) {
            log.error(error);
        }
    }
    const { PlainRenderer } = await inTime(import('./renderer-canvas'));
    const renderer = new PlainRenderer();
    await renderer.init(options);
    return renderer;
}

/** Fingers are what the device is made for; a laptop that can be touched, too, has a mouse. */
export const isPhone = (): boolean => navigator.maxTouchPoints > 0 && matchMedia('(pointer: coarse)').matches;

const isTyping = (): boolean => isPhone() && isTextField(document.activeElement);

/** What the phone's app or browser says is covered at each edge, in units. */
function readInsets({ stageWidth, stageHeight }: StageSize, across: number, down: number): Insets {
    const app = native.safeArea();
    if (app) {
        const [left, top, right, bottom] = app;
        return {
            left: left * stageWidth,
            right: right * stageWidth,
            top: top * stageHeight,
            bottom: bottom * stageHeight,
        };
    }
    const probe = document.createElement('div');
    const inset = (edge: string): string => `padding-${edge}:env(safe-area-inset-${edge})`;
    probe.style.cssText = `position:fixed;visibility:hidden;${['left', 'right', 'top', 'bottom'].map(inset).join(';')}`;
    document.body.appendChild(probe);
    const { paddingLeft, paddingRight, paddingTop, paddingBottom } = getComputedStyle(probe);
    probe.remove();
    const units = (padding: string, perPoint: number): number => Math.floor(Number.parseFloat(padding) * perPoint) || 0;
    return {
        left: units(paddingLeft, stageWidth / across),
        right: units(paddingRight, stageWidth / across),
        top: units(paddingTop, stageHeight / down),
        bottom: units(paddingBottom, stageHeight / down),
    };
}

function turnPicture(source: string): HTMLElement {
    const cover = document.createElement('div');
    cover.style.cssText =
        'position:fixed;inset:0;z-index:1000;display:none;align-items:center;justify-content:center;background:#120809;color:#e8bc62;font:22px sans-serif';
    const picture = document.createElement('img');
    picture.src = source;
    picture.alt = '请将手机横过来'; // the picture says so, too, if it can be had
    picture.style.cssText = 'max-width:70%;max-height:70%';
    cover.appendChild(picture);
    document.body.appendChild(cover);
    return cover;
}

export const stage = new Stage();
