import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { Label } from '#kit/Label';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { List } from '#kit/lists/List';
import { Scroller } from '#kit/lists/Scroller';

/** What windows and dialogs take a touch at a point of the stage with. */
export const inWindows = (x: number, y: number): Control | null =>
    touchedAt(baseLayer.popLayer, x, y) ?? touchedAt(baseLayer.getLayerByUIType(UILayer.npcDialogs), x, y);

/** Whether a touch at a point of the stage would be for the control or a part of it, if nothing covered it. */
export const takesTouch = (control: Control, x: number, y: number): boolean => touchedAt(control, x, y) !== null;

/** Whether a window takes touches at a point of the stage. */
export const isOverWindow = (x: number, y: number): boolean => inWindows(x, y) !== null;

/** Whether nothing but the map lies at a point of the stage. */
export const isOverMap = (x: number, y: number): boolean =>
    !isOverWindow(x, y) && !touchedAt(baseLayer.mainLayer, x, y);

/** Whether a touch at a point of the stage would choose a cell in a window's list, and press no button in it. */
export function isOverCell(x: number, y: number): boolean {
    for (let at = inWindows(x, y); at && !(at instanceof Button); at = at.parent) {
        if (at instanceof ItemRenderer) return true;
        if (at instanceof List) return at.children.some(cell => cell.isAt(x, y));
    }
    return false;
}

/** What inside `around` answers to a touch: a button, link or slot, a text that scrolls, or nothing. */
export function partAt(around: Control, x: number, y: number): 'key' | 'scroller' | null {
    for (let at = touchedAt(around, x, y); at && at !== around; at = at.parent) {
        if (at instanceof Scroller) {
            if (at.canScroll('x') || at.canScroll('y')) return 'scroller';
        } else if (at.touchEnabled && (!(at instanceof Label) || at.linkAt(x, y))) return 'key';
    }
    return null;
}

/** The innermost control that takes a touch at a point of the stage. */
function touchedAt(control: Control, x: number, y: number): Control | null {
    if (!control.visible || (control.mask && !control.isAt(x, y))) return null;
    if (control.touchChildren && control instanceof Group) {
        for (let index = control.children.length - 1; index >= 0; index--) {
            const child = control.children[index];
            const touched = child && touchedAt(child, x, y);
            if (touched) return touched;
        }
    }
    return control.touchEnabled && control.isAt(x, y) ? control : null;
}
