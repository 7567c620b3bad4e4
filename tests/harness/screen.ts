import { writeFileSync } from 'node:fs';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { loader } from '#platform/loader';
import { type Insets, stage } from '#platform/stage';
import '#platform/text/QuadView'; // texts are only painted if this was there before the stage

interface Finger {
    id?: number;
    button?: number;
}

/** What is loaded has mostly come after so many frames. */
const USUAL_FRAMES = 100;

/** The real stage without a browser: touch it, let frames pass, look at it. */
export class Screen {
    readonly root = stage.root;

    constructor(private readonly canvas: HTMLCanvasElement & { toBuffer(type: 'image/png'): Buffer }) {}

    /** Lets `ms` of the clock pass in one frame. */
    frame(ms = 16): void {
        frame.run(clock.now + ms);
    }

    /** Lets a window that has just opened become whole: many cells take some frames. */
    settle(): void {
        for (let frames = 0; frames < 3; frames++) this.frame();
    }

    /** Lets frames pass until nothing is being loaded. On a busy machine that takes many, so they soon get short. */
    async loaded(): Promise<void> {
        let frames = 0;
        do {
            this.frame(frames++ < USUAL_FRAMES ? undefined : 1);
            await new Promise(resolve => setImmediate(resolve));
        } while (loader.pending);
        this.frame();
    }

    press(x: number, y: number, finger?: Finger): void {
        this.send([globalThis, this.canvas], 'pointerdown', x, y, finger);
    }

    move(x: number, y: number, finger?: Finger): void {
        this.send([globalThis, document], 'pointermove', x, y, finger);
    }

    release(x: number, y: number, finger?: Finger): void {
        this.send([globalThis], 'pointerup', x, y, finger);
    }

    /** The device takes the finger away, as for a call or a system gesture. */
    cancel(x: number, y: number, finger?: Finger): void {
        this.send([globalThis], 'pointercancel', x, y, finger);
    }

    /** A physical key such as "KeyQ". */
    key(type: 'keydown' | 'keyup', code: string): void {
        globalThis.dispatchEvent(Object.assign(new Event(type, { cancelable: true }), { code }));
    }

    tap(x: number, y: number, finger?: Finger): void {
        this.frame(); // lays out and places what was just added
        this.press(x, y, finger);
        this.release(x, y, finger);
    }

    /** The picture as it stands, after one more frame; also written to `file`. */
    png(file?: string): Buffer {
        this.frame();
        const png = this.canvas.toBuffer('image/png');
        if (file) writeFileSync(file, png);
        return png;
    }

    /** Red, green and blue of the last frame at a place. */
    pixel(x: number, y: number): [number, number, number] {
        const [red = 0, green = 0, blue = 0] = this.canvas.getContext('2d')?.getImageData(x, y, 1, 1).data ?? [];
        return [red, green, blue];
    }

    /** In a page the event passes the window first. */
    private send(targets: EventTarget[], type: string, x: number, y: number, finger: Finger = {}): void {
        const { id = 1, button = 0 } = finger;
        for (const target of targets) {
            const event = new PointerEvent(type, {
                clientX: x,
                clientY: y,
                pointerId: id,
                pointerType: id === 1 ? 'mouse' : 'touch',
                isPrimary: id === 1,
                button,
            });
            target.dispatchEvent(Object.assign(event, { composedPath: () => [this.canvas] }));
        }
    }
}

const NO_NOTCH: Insets = { left: 0, right: 0, top: 0, bottom: 0 };
let open: Screen | null = null;

/** Opens the stage of this test file; a later call empties and resizes it. `safe`: what a notch covers. */
export async function openScreen(width = 1280, height = 720, safe = NO_NOTCH): Promise<Screen> {
    if (!open) {
        const canvas = document.createElement('canvas');
        const getBoundingClientRect = (): object => ({ left: 0, top: 0, width: canvas.width, height: canvas.height });
        Object.assign(canvas, { isConnected: true, getBoundingClientRect });
        await stage.start(canvas);
        open = new Screen(canvas as HTMLCanvasElement & { toBuffer(type: 'image/png'): Buffer });
    }
    stage.root.removeChildren();
    stage.resize(width, height, safe);
    return open;
}
