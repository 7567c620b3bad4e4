import type { EventSystem } from 'pixi.js';
import { Point } from './display';

/** Fingers, mouse and keys of the whole stage. */
class Input {
    /** Where the pointer was last, and the last button pressed: 0 left or a finger, 1 middle, 2 right. */
    readonly pointer = { x: 0, y: 0, button: 0 };
    private events: EventSystem | null = null;

    /** Follows what happens on `canvas`; called once by the stage. */
    listen(canvas: HTMLCanvasElement, events: EventSystem): void {
        this.events = events;
        const follow = (event: PointerEvent): void => {
            const at = new Point();
            this.events?.mapPositionToPoint(at, event.clientX, event.clientY);
            this.pointer.x = at.x;
            this.pointer.y = at.y;
            if (event.type === 'pointerdown') this.pointer.button = event.button;
        };
        canvas.addEventListener('pointerdown', follow, true);
        document.addEventListener('pointermove', follow, true);
    }
}

export const input = new Input();
