import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { Rect } from '#kit/Rect';
import { clock } from '#platform/clock';
import { input } from '#platform/input';
import type { UIBase } from '../UIBase';
import { takesTouch } from '../underPoint';

/** So long, in ms, and so far around the first tap. */
const [TIME, REACH] = [400, 30];

let releasedAt = Number.NaN;
input.on('end', () => {
    releasedAt = clock.now;
});

/**
 * A window closes. If a tap on it does that, a second one at the same place was meant for it, too: neither the main screen
 * nor the map hears of it. Another window does, so that several can be closed quickly.
 */
export function catchSecondTap(window: UIBase): void {
    const { x, y } = input.pointer;
    const offers = baseLayer.getLayerByUIType(UILayer.offers);
    const layers = [baseLayer.popLayer, baseLayer.getLayerByUIType(UILayer.alerts)];
    if (window.uiType) layers.push(offers); // offers of gear have none: they lie over keys that a fight needs at once
    const isAbove = layers.some(at => at === window.parent);
    if (releasedAt !== clock.now || !isAbove || !takesTouch(window, x, y)) return;
    const rect = Object.assign(new Rect(0x000000, 0), { x: x - REACH, y: y - REACH });
    Object.assign(rect, { width: 2 * REACH, height: 2 * REACH, touchEnabled: true });
    offers.addChild(rect);
    clock.after(TIME, () => rect.dispose());
}
