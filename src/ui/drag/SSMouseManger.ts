import type { MouseMoveContract } from '#core/contracts/MouseMoveContract';
import { uim } from '#core/late';
import { onDrag } from '#kit/touch';
import { gameArea } from '../gameArea';
import { PopUpBase } from '../PopUpBase';
import type { UIBase } from '../UIBase';

/** This much of a window stays on the stage, so that it can be moved back. */
const LEFT_OVER = 120;

/** Lets the player move windows by their handles; reached as `mum`. */
export class SSMouseManger implements MouseMoveContract {
    /** Window -> what ends its moving; `null`: it has no handle yet. */
    private readonly views = new Map<PopUpBase, (() => void) | null>();

    resiger(view: UIBase): void {
        if (view instanceof PopUpBase && !this.views.has(view)) this.views.set(view, null);
    }

    destory(uiType: number): void {
        for (const [view, stop] of this.views) {
            if (view.uiType !== uiType) continue;
            stop?.();
            this.views.delete(view);
        }
    }

    /** Brings moved windows back onto the stage. */
    ressize(): void {
        for (const view of this.views.keys()) if (uim.uiPoint[view.uiType]) this.moveTo(view, view.x, view.y);
    }

    /** The windows that have a handle by now can be moved by it. */
    popMouseStart(): void {
        for (const [view, stop] of this.views) if (!stop && view.dropimg) this.views.set(view, this.follow(view));
    }

    /** Nothing is moved any more. */
    stopMouse(): void {
        for (const view of this.views.keys()) view.ingmove = false;
    }

    private follow(view: PopUpBase): () => void {
        let grip = { x: 0, y: 0 };
        return view.dropimg
            ? onDrag(view.dropimg, {
                  start: touch => {
                      grip = { x: touch.x - view.x, y: touch.y - view.y };
                      view.ingmove = view.drapbol;
                  },
                  move: touch => {
                      if (view.ingmove) this.moveTo(view, touch.x - grip.x, touch.y - grip.y);
                  },
                  end: () => {
                      view.ingmove = false;
                  },
              })
            : () => {};
    }

    private moveTo(view: PopUpBase, x: number, y: number): void {
        const { width, height } = gameArea();
        view.x = Math.round(Math.max(LEFT_OVER - view.width, Math.min(x, width - LEFT_OVER)));
        view.y = Math.round(Math.max(0, Math.min(y, height - LEFT_OVER)));
        uim.uiPoint[view.uiType] = [view.x, view.y];
    }
}
