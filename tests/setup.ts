import { createRequire } from 'node:module';
import { readFile } from './harness/files';
import { standIn } from './harness/standIns';

/**
 * Runs before every test file: just enough of a page for the display library to measure, lay out and paint.
 * The canvas library and its font are loaded with the first canvas, so that a test of plain rules costs nothing.
 */
type Canvas = typeof import('@napi-rs/canvas');

const FONT = 'Noto Sans SC';
/** Face of a device -> the part of the font that it stands for: 釭 and 辂 are not among the common characters. */
const RARE = { 'Noto Sans CJK SC': 31, 'Source Han Sans SC': 33 };
const NAVIGATOR = { userAgent: 'node', appVersion: 'node', platform: 'node', maxTouchPoints: 0 };
const require = createRequire(import.meta.url);
let loaded: Canvas | null = null;

function canvasLibrary(): Canvas {
    if (!loaded) {
        loaded = require('@napi-rs/canvas') as Canvas;
        const { GlobalFonts } = loaded;
        for (const [name, part] of Object.entries({ [FONT]: 'chinese-simplified', ...RARE })) {
            const font = `@fontsource/noto-sans-sc/files/noto-sans-sc-${part}-400-normal.woff2`;
            GlobalFonts.registerFromPath(require.resolve(font), name);
        }
        for (const name of ['sans-serif', 'Arial']) GlobalFonts.setAlias(FONT, name); // the same everywhere
    }
    return loaded;
}

/** Gives a plain object the three methods of an event target. */
function makeTarget<T extends object>(object: T): T & EventTarget {
    const target = new EventTarget();
    return Object.assign(object, {
        addEventListener: target.addEventListener.bind(target),
        removeEventListener: target.removeEventListener.bind(target),
        dispatchEvent: target.dispatchEvent.bind(target),
    });
}

class FakePointerEvent extends Event {
    constructor(type: string, fields: object) {
        super(type, { cancelable: true });
        for (const [key, value] of Object.entries(fields)) Object.defineProperty(this, key, { value, writable: true });
    }
}

function createElement(name: string): unknown {
    if (name !== 'canvas') throw new Error(`Tests without a browser have no <${name}>`);
    return makeTarget(Object.assign(canvasLibrary().createCanvas(1, 1), { style: {} }));
}

/** Loads from the test's files; as in a page, the size is known once `onload` runs. */
function createImage(): unknown {
    const image = new (canvasLibrary().Image)();
    const load = (address: string): void => {
        const file = address && readFile(address);
        Object.getPrototypeOf(image)
            .__lookupSetter__('src')
            .call(image, file || Buffer.from('no picture'));
    };
    return Object.defineProperty(image, 'src', { set: load });
}

const fetchAny = globalThis.fetch;

/** Addresses of the page itself are files; everything else (a practice server) goes out. */
async function fetchFile(input: string | URL | Request, options?: RequestInit): Promise<Response> {
    const address = input instanceof Request ? input.url : String(input);
    if (/^https?:/.test(address) && !address.startsWith('http://localhost/')) return fetchAny(input, options);
    const file = readFile(address);
    return new Response(file ? new Uint8Array(file) : null, { status: file ? 200 : 404 });
}

if (!('document' in globalThis)) {
    makeTarget(globalThis);
    const lazy = (get: () => unknown): PropertyDescriptor => ({ get, configurable: true });
    Object.defineProperties(globalThis, {
        CanvasRenderingContext2D: lazy(() => canvasLibrary().createCanvas(1, 1).getContext('2d').constructor),
        HTMLCanvasElement: lazy(() => canvasLibrary().createCanvas(1, 1).constructor),
        HTMLImageElement: lazy(() => canvasLibrary().Image),
        // a getter of newer Nodes
        navigator: lazy(() => NAVIGATOR),
    });
    Object.assign(globalThis, {
        window: globalThis,
        fetch: fetchFile,
        Image: function Image() {
            return createImage();
        },
        PointerEvent: FakePointerEvent,
        document: makeTarget({
            baseURI: 'http://localhost/',
            hidden: false,
            activeElement: null,
            createElement,
            body: { contains: () => true },
        }),
    });
}

standIn();
