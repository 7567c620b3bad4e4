import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { PopUpBase } from '#ui/PopUpBase';
import { UIBase } from '#ui/UIBase';

/** Frames and shadows may overlap a little. */
const SLACK = 4;

/** All that is drawn of a control, itself first. */
export function* shown(control: Control): Generator<Control> {
    if (!control.visible || !control.alpha) return;
    yield control;
    if (control instanceof Group) for (const child of control.children) yield* shown(child);
}

/** From its upper left corner to the lower right one, on the stage. */
export function edges(control: Control): [left: number, top: number, right: number, bottom: number] {
    const [from, to] = [control.toStage(0, 0), control.toStage(control.width, control.height)];
    return [from.x + SLACK, from.y + SLACK, to.x - SLACK, to.y - SLACK];
}

/** What it must stay in: the cell of the list around it, else its window. */
export function cardOf(control: Control): Control | null {
    let view: Control | null = control.parent;
    const isCard = (one: Control): boolean =>
        one instanceof ItemRenderer || one instanceof PopUpBase || (one instanceof UIBase && one.uiType > 0);
    while (view && !isCard(view)) view = view.parent;
    return view;
}
