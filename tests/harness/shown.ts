import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { PopUpBase } from '#ui/PopUpBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';

/** Frames and shadows may overlap a little. */
export const SLACK = 4;

/** All that is drawn of a control, itself first. */
export function* shown(control: Control): Generator<Control> {
    if (!control.visible || !control.alpha) return;
    yield control;
    if (control instanceof Group) for (const child of control.children) yield* shown(child);
}

export type Area = [left: number, top: number, right: number, bottom: number];

/** Where a control, or a part of it, lies on the stage. */
export function areaOf(control: Control, x = 0, y = 0, toX = control.width, toY = control.height): Area {
    const [from, to] = [control.toStage(x, y), control.toStage(toX, toY)];
    return [from.x, from.y, to.x, to.y];
}

/** The same without its margin. */
export function edges(control: Control): Area {
    const [left, top, right, bottom] = areaOf(control);
    return [left + SLACK, top + SLACK, right - SLACK, bottom - SLACK];
}

/** What it must stay in: the cell of the list around it, else its window. Counts of slots are wider than these. */
export function cardOf(control: Control): Control | null {
    let view: Control | null = control.parent;
    const isCard = (one: Control): boolean =>
        (one instanceof ItemRenderer && !(one instanceof BagEquipRender)) ||
        one instanceof PopUpBase ||
        (one instanceof UIBase && one.uiType > 0);
    while (view && !isCard(view)) view = view.parent;
    return view;
}
