import { clock } from './clock';
import { keyNumber } from './keys';
import { log } from './log';
import { page } from './page';

/** One finger, or the mouse while a button is down; places are in units of the stage. */
export interface Touch {
    readonly id: number;
    readonly button: number;
    readonly startX: number;
    readonly startY: number;
    /** The clock's time when it went down. */
    readonly startedAt: number;
    x: number;
    y: number;
}

/** `delta`: how far to scroll, in units; positive is down. */
export interface Wheel {
    delta: number;
    x: number;
    y: number;
}

/** What happens anywhere on the stage. Events of a single object come from the display library's own listeners. */
interface InputEvents {
    begin: Touch;
    move: Touch;
    end: Touch;
    /** The touch is over without having been released: taken away by the device, or nobody looks any more. */
    cancel: Touch;
    wheel: Wheel;
    /** The number of a key, once for each press. */
    keyDown: number;
    keyUp: number;
}

type ToStage = (clientX: number, clientY: number) => { x: number; y: number };
type Listeners = { [K in keyof InputEvents]: Set<(event: InputEvents[K]) => void> };

/** F5, F11 and F12: a new page, the whole screen, and what developers need. */
const BROWSERS_OWN = [116, 122, 123];
const LINE = 40;

/** Fingers, mouse and keys of the whole stage. */
class Input {
    /** Where the pointer was last, and the last button pressed: 0 left or a finger, 1 middle, 2 right. */
    readonly pointer = { x: 0, y: 0, button: 0 };
    /** Fingers that are down, by pointer id. */
    readonly touches = new Map<number, Touch>();
    /** Keys that are down. */
    readonly keys = new Set<number>();
    shift = false;
    ctrl = false;
    alt = false;
    private readonly listeners: Listeners = {
        begin: new Set(),
        move: new Set(),
        end: new Set(),
        cancel: new Set(),
        wheel: new Set(),
        keyDown: new Set(),
        keyUp: new Set(),
    };

    on<K extends keyof InputEvents>(name: K, listener: (event: InputEvents[K]) => void): () => void {
        const listeners: Set<(event: InputEvents[K]) => void> = this.listeners[name];
        listeners.add(listener);
        return () => listeners.delete(listener);
    }

    /** Ends every touch and key that is held, as when the page loses the focus. */
    cancelAll(): void {
        for (const touch of [...this.touches.values()]) this.cancel(touch);
        for (const key of [...this.keys]) this.release(key);
        this.shift = this.ctrl = this.alt = false;
    }

    /** Follows what happens on `canvas`; called by the stage before the display library listens. */
    listen(canvas: HTMLCanvasElement, toStage: ToStage): void {
        const on = <K extends keyof WindowEventMap>(name: K, listener: (event: WindowEventMap[K]) => void): void =>
            window.addEventListener(name, listener, { capture: true, passive: false });
        const isOurs = (event: Event): boolean => event.composedPath()[0] === canvas;

        on('pointerdown', event => {
            if (!isOurs(event)) return;
            leaveTextField();
            this.follow(event, toStage);
            this.pointer.button = event.button;
            const { x, y } = this.pointer;
            const { pointerId: id, button } = event;
            const touch = { id, button, x, y, startX: x, startY: y, startedAt: clock.now };
            this.touches.set(id, touch);
            this.tell('begin', touch);
        });
        on('pointermove', event => {
            this.follow(event, toStage);
            const touch = this.touches.get(event.pointerId);
            if (touch) this.tell('move', Object.assign(touch, toStage(event.clientX, event.clientY)));
        });
        on('pointerup', event => {
            const touch = this.touches.get(event.pointerId);
            if (!touch) return;
            this.follow(event, toStage);
            this.touches.delete(touch.id);
            this.tell('end', Object.assign(touch, toStage(event.clientX, event.clientY)));
        });
        on('pointercancel', event => {
            const touch = this.touches.get(event.pointerId);
            if (touch) this.cancel(touch);
        });
        on('wheel', event => {
            if (!isOurs(event)) return;
            event.preventDefault(); // else the browser zooms the page
            const { x, y } = toStage(event.clientX, event.clientY);
            this.tell('wheel', { delta: event.deltaMode ? event.deltaY * LINE : event.deltaY, x, y });
        });
        on('keydown', event => {
            this.modifiers(event);
            const key = keyNumber(event.code);
            if (!key || isTextField(document.activeElement)) return;
            if (!event.ctrlKey && !event.metaKey && !BROWSERS_OWN.includes(key)) event.preventDefault();
            if (event.repeat || this.keys.has(key)) return;
            this.keys.add(key);
            this.tell('keyDown', key);
        });
        on('keyup', event => {
            this.modifiers(event);
            this.release(keyNumber(event.code));
        });
        window.addEventListener('blur', () => this.cancelAll());
        page.onShown(shown => {
            if (!shown) this.cancelAll();
        });
        holdOffGestures(canvas);
    }

    private follow(event: PointerEvent, toStage: ToStage): void {
        Object.assign(this.pointer, toStage(event.clientX, event.clientY));
        this.modifiers(event);
    }

    private modifiers(event: PointerEvent | KeyboardEvent): void {
        this.shift = event.shiftKey;
        this.ctrl = event.ctrlKey;
        this.alt = event.altKey;
    }

    private cancel(touch: Touch): void {
        this.touches.delete(touch.id);
        this.tell('cancel', touch);
        // the display library knows no cancelled touches: what was pressed hears "released outside"
        const { id: pointerId, button } = touch;
        window.dispatchEvent(new PointerEvent('pointerup', { pointerId, button, pointerType: 'touch' }));
    }

    private release(key: number): void {
        if (this.keys.delete(key)) this.tell('keyUp', key);
    }

    private tell<K extends keyof InputEvents>(name: K, event: InputEvents[K]): void {
        const listeners: Set<(event: InputEvents[K]) => void> = this.listeners[name];
        for (const listener of [...listeners]) {
            try {
                listener(event);
            } catch (error) {
                log.error(error);
            }
        }
    }
}

export const isTextField = (element: Element | null): element is HTMLElement =>
    element !== null && /^(INPUT|TEXTAREA)$/.test(element.tagName);

/** Ends the typing. Holding off the browser's gestures also keeps a touch on the canvas from doing so. */
export function leaveTextField(): void {
    const { activeElement } = document;
    if (isTextField(activeElement)) activeElement.blur();
}

/** No scrolling, zoom, selection, long-press menu or pull-to-refresh on the canvas. */
function holdOffGestures(canvas: HTMLCanvasElement): void {
    const stop = (event: Event): void => {
        if (event.cancelable) event.preventDefault();
    };
    for (const name of ['touchstart', 'touchmove', 'contextmenu', 'gesturestart', 'dragstart', 'selectstart'])
        canvas.addEventListener(name, stop, { passive: false });
}

export const input = new Input();
