import { deliverToFindNpc } from '#core/gating/deliver';
import { checkLinkOpen2 } from '#core/gating/links';
import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { UIBase } from './UIBase';

/** Leads to a place, and closes the window around what was tapped; answers whether the player is on his way. */
export function travelFrom(part: Control, way: number, showErr = false): boolean {
    const leaves = deliverToFindNpc(way, showErr);
    if (leaves) leaveWindow(part);
    return leaves;
}

/** Follows a link, and closes that window if the link leads to a place; answers whether it does. */
export function followFrom(part: Control, link: string | null | undefined): boolean {
    const leaves = checkLinkOpen2(link);
    if (leaves) leaveWindow(part);
    return leaves;
}

/** Closes the window around a page or cell: it would cover whoever stands where the player is going. */
export function leaveWindow(part: Control): void {
    let view: Control | null = part;
    while (view && !(view instanceof UIBase && view.uiType)) view = view.parent;
    if (view instanceof UIBase) uim.hide(view.uiType);
}
