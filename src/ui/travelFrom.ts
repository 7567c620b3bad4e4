import { deliverToFindNpc } from '#core/gating/deliver';
import { checkLinkOpen2 } from '#core/gating/links';
import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { waiting, windowsAndDialogs } from './manager/openWindows';
import { UIBase } from './UIBase';

/**
 * Leads to a place, and to a monster there (`prey`), and closes the windows that what was tapped lies in and over; answers
 * whether the player is on his way.
 */
export function travelFrom(part: Control, way: number, showErr = false, prey = 0): boolean {
    const leaves = deliverToFindNpc(way, showErr, { prey });
    if (leaves) leaveWindow(part);
    return leaves;
}

/** Follows a link, and closes those windows if the link leads to a place; answers whether it does. */
export function followFrom(part: Control, link: string | null | undefined): boolean {
    const leaves = checkLinkOpen2(link);
    if (leaves) leaveWindow(part);
    return leaves;
}

/**
 * Closes the window around a page or cell (the topmost one, if none is named) and those behind it: they would cover
 * whoever stands where the player is going.
 */
export function leaveWindow(part: Control | undefined = windowsAndDialogs().at(-1)): void {
    let view: Control | null | undefined = part;
    while (view && !(view instanceof UIBase && view.uiType)) view = view.parent;
    if (!(view instanceof UIBase)) return;
    const windows = windowsAndDialogs();
    const behind = windows.slice(0, Math.max(0, windows.indexOf(view))).filter(window => !waiting.has(window));
    for (const { uiType } of [...behind, view]) uim.hide(uiType);
}
