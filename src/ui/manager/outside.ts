import { baseLayer } from '#core/MainLayer';
import { Rect } from '#kit/Rect';
import { gameArea } from '../gameArea';
import type { UIBase } from '../UIBase';

const views = new Set<UIBase>();
let catcher: Rect | null = null;

/** From now on a tap on the map closes the view and does nothing else. Answers the function that ends this. */
export function closeByOutsideTap(view: UIBase): () => void {
    views.add(view);
    catcher ??= makeCatcher();
    return () => {
        views.delete(view);
        if (views.size) return;
        catcher?.dispose();
        catcher = null;
    };
}

/** Lies over the map and below everything else. */
function makeCatcher(): Rect {
    const rect = new Rect(0x000000, 0);
    const { width, height } = gameArea();
    Object.assign(rect, { width, height, percentWidth: 100, percentHeight: 100 });
    rect.onTap(() => {
        for (const view of [...views]) view.closeUI();
    });
    return baseLayer.mainLayer.addChildAt(rect, 0);
}
