import { checkLinkOpen, checkLinkOpen2 } from '#core/gating/links';
import { leaveActivities } from '../framework/leaveActivities';

/** Ways that begin with what they do: a window, a teleport, something to get, an instance, a web page. */
const KINDS = 5;

/** Follows an activity's link, out of its window if it leads to a place; answers whether it does. */
export function followLink(link: string | number): boolean {
    const leaves = takeLink(link);
    if (leaves) leaveActivities();
    return leaves;
}

/** The same, but the window stays open. Some rows name only a window and its tab. */
export function takeLink(link: string | number): boolean {
    const text = String(link);
    if (Number.parseInt(text, 10) <= KINDS) return checkLinkOpen2(text);
    checkLinkOpen(text);
    return false;
}
