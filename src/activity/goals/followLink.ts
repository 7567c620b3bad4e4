import { checkLinkOpen, checkLinkOpen2 } from '#core/gating/links';

/** Ways that begin with what they do: a window, a teleport, something to get, an instance, a web page. */
const KINDS = 5;

/** Follows an activity's link. Some rows name only a window and its tab. */
export function followLink(link: string | number): void {
    const text = String(link);
    if (Number.parseInt(text, 10) <= KINDS) checkLinkOpen2(text);
    else checkLinkOpen(text);
}
