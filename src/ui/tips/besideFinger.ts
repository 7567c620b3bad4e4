import { Capability } from '#core/Capability';

/** Half a slot and a bit. */
const ASIDE = 36;

/** On touch screens a tip for a point stands right of it, or left of it where there is no room, so that the slot under the finger stays visible. */
export function besideFinger(x: number, y: number, tipWidth: number, width: number): [x: number, y: number] {
    if (!Capability.mobileUI) return [x, y];
    return [x + ASIDE + tipWidth <= width ? x + ASIDE : x - ASIDE - tipWidth, y - ASIDE];
}
