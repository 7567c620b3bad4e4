import { Capability } from '#core/Capability';
import type { UIBase } from '#ui/UIBase';

/** From the lower edge: between the fighters and the chat on touch screens, where thumbs hold both sides. */
const ABOVE = { touch: 190, mouse: 280 };

/** Puts the buttons of a defence into the lower middle of the screen. */
export function placeAboveChat(view: UIBase, width: number, height: number): void {
    view.x = Math.floor((width - view.width) / 2);
    view.y = height - (Capability.mobileUI ? ABOVE.touch : ABOVE.mouse);
}
