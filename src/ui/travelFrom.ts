import { deliverToFindNpc } from '#core/gating/deliver';
import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { UIBase } from './UIBase';

/** Leads to a place, and closes the window around the page or cell that was tapped: it would cover whoever stands there. */
export function travelFrom(part: Control, way: number, showErr = false): void {
    if (!deliverToFindNpc(way, showErr)) return;
    let view: Control | null = part;
    while (view && !(view instanceof UIBase && view.uiType)) view = view.parent;
    if (view instanceof UIBase) uim.hide(view.uiType);
}
