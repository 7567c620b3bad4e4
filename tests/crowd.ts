import { ItemGridData } from '#core/grids/ItemGridData';
import { baseLayer } from '#core/MainLayer';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { List } from '#kit/lists/List';
import { isEven } from '#kit/lists/layouts';
import { UIBase } from '#ui/UIBase';

/** As many as a box may show. */
const MANY = 12;
/** Frames and shadows of slots may overlap a little. */
const SLACK = 4;

function* shown(control: Control): Generator<Control> {
    if (!control.visible || !control.alpha) return;
    yield control;
    if (control instanceof Group) for (const child of control.children) yield* shown(child);
}

/** From its upper left corner to the lower right one, on the stage. */
function edges(control: Control): [left: number, top: number, right: number, bottom: number] {
    const [from, to] = [control.toStage(0, 0), control.toStage(control.width, control.height)];
    return [from.x + SLACK, from.y + SLACK, to.x - SLACK, to.y - SLACK];
}

function windowOf(control: Control): Control | null {
    let view: Control | null = control;
    while (view && !(view instanceof UIBase && view.uiType)) view = view.parent;
    return view;
}

/** Puts as many things into each row of slots as an operator may, and tells which then leave their window or cover a button. */
export function crowd(frame: () => void): string[] {
    const layers = [baseLayer.popLayer, baseLayer.mainLayer];
    const rows = layers
        .flatMap(layer => [...shown(layer)])
        .filter((one): one is List => one instanceof List && !one.window && isEven(one.layout))
        .filter(
            one => isEven(one.layout) && one.layout.along === 'width' && one.items.source[0] instanceof ItemGridData,
        );
    for (const row of rows) row.items = Array.from({ length: MANY }, () => row.items.source[0]);
    frame();
    return rows.flatMap(row => {
        const window = windowOf(row);
        if (!window || !row.parent) return [];
        const [left, top, right, bottom] = edges(window);
        const buttons = [...shown(window)].filter(one => one instanceof Button).map(one => edges(one));
        const faults = row.cells.flatMap(cell => {
            const [x, y, toX, toY] = edges(cell);
            if (x < left || y < top || toX > right || toY > bottom) return ['leave the window'];
            return buttons.some(([a, b, c, d]) => x < c && a < toX && y < d && b < toY) ? ['cover a button'] : [];
        });
        const owner = Object.entries(row.parent).find(([, part]) => part === row)?.[0] ?? '';
        return faults.length
            ? [`${window.constructor.name}/${row.parent.constructor.name}.${owner}: ${faults[0]}`]
            : [];
    });
}
