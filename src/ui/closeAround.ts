import { uim } from '#core/late';
import type { Control } from '#kit/Control';
import { UIBase } from './UIBase';

/** Closes the window around a page or cell: it would cover the talk of whoever the player travels to. */
export function closeAround(part: Control): void {
    let view: Control | null = part;
    while (view && !(view instanceof UIBase && view.uiType)) view = view.parent;
    if (view instanceof UIBase) uim.hide(view.uiType);
}
