import type { MouseMoveContract } from '#core/contracts/MouseMoveContract';
import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { onDrag } from '#kit/touch';
import { gameArea } from '../gameArea';
import { PopUpBase } from '../PopUpBase';
import type { UIBase } from '../UIBase';

/** This much of a window stays on the stage, so that it can be moved back. */
const LEFT_OVER = 120;

/** Lets the player move windows by their handles; reached as `mum`. */
export class SSMouseManger implements MouseMoveContract {
    /** Window -> whether it can be moved by its handle yet. */
    private readonly views = new Map<PopUpBase, boolean>();

    resiger(view: UIBase): void {
        if (!(view instanceof PopUpBase) || this.views.has(view)) return;
        this.views.set(view, false);
        view.onDispose(() => this.views.delete(view));
    }

    /** Forgets the disposed windows of this type; a new one may be open already. */
    destory(uiType: number): void {
        for (const view of this.views.keys()) if (view.uiType === uiType && view.isDisposed) this.views.delete(view);
    }

    /** Brings moved windows back onto the stage. */
    ressize(): void {
        for (const view of this.views.keys()) {
            const place = uim.uiPoint[view.uiType];
            if (place) Object.assign(place, this.moveTo(view, ...place));
        }
    }

    /** The windows that have a handle by now can be moved by it. */
    popMouseStart(): void {
        for (const [view, follows] of this.views) {
            if (follows || !view.dropimg) continue;
            this.follow(view, view.dropimg);
            this.views.set(view, true);
        }
    }

    /** Nothing is moved any more. */
    stopMouse(): void {
        for (const view of this.views.keys()) view.ingmove = false;
    }

    private follow(view: PopUpBase, handle: Control): void {
        let grip = { x: 0, y: 0 };
        onDrag(handle, {
            start: touch => {
                grip = { x: touch.x - view.x, y: touch.y - view.y };
                view.ingmove = view.drapbol;
            },
            move: touch => {
                if (view.ingmove) uim.uiPoint[view.uiType] = this.moveTo(view, touch.x - grip.x, touch.y - grip.y);
            },
            end: () => {
                view.ingmove = false;
            },
        });
    }

    private moveTo(view: PopUpBase, x: number, y: number): [x: number, y: number] {
        const { width, height } = gameArea();
        view.x = Math.round(Math.max(LEFT_OVER - view.width, Math.min(x, width - LEFT_OVER)));
        view.y = Math.round(Math.max(0, Math.min(y, height - LEFT_OVER)));
        return [view.x, view.y];
    }
}
