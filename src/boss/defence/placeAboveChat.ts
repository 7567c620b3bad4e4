import { Capability } from '#core/Capability';
import type { UIBase } from '#ui/UIBase';

/** From the lower edge; on touch screens below the fighters, and above the globe, the potions and the chat. */
const ABOVE = { touch: 232, mouse: 280 };

/** Puts the buttons of a defence into the lower middle of the screen. */
export function placeAboveChat(view: UIBase, width: number, height: number): void {
    view.x = Math.floor((width - view.width) / 2);
    view.y = height - (Capability.mobileUI ? ABOVE.touch : ABOVE.mouse);
}
