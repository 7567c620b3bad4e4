import { ItemGridData } from '#core/grids/ItemGridData';
import { baseLayer } from '#core/MainLayer';
import { CompoundItemRender } from '#growth/synthesis/CompoundItemRender';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { List } from '#kit/lists/List';
import { isEven } from '#kit/lists/layouts';
import { Scroller } from '#kit/lists/Scroller';
import { ZuoQiEquipRender } from '#ui/slots/ZuoQiEquipRender';
import { cardOf, edges, shown } from './harness/shown';

/** As many as a box may show. */
const MANY = 12;
/** The cells of what a recipe takes and of a mount's gear: always as many. */
const FIXED = [CompoundItemRender, ZuoQiEquipRender];

/** Longer rows roll by behind a mask. */
function isPrizes({ layout, items, cells }: List): boolean {
    const isRow = isEven(layout) && layout.along === 'width' && items.length <= MANY;
    return isRow && items.source[0] instanceof ItemGridData && !FIXED.some(type => cells[0] instanceof type);
}

/** Whether the player reaches the end of the row by scrolling. */
function isScrolled(row: Control): boolean {
    let view: Control | null = row.parent;
    while (view && !(view instanceof ItemRenderer) && !(view instanceof Scroller)) view = view.parent;
    return view instanceof Scroller && view.policyX !== 'off';
}

/** Puts as many things into each row of slots as an operator may, and tells which then leave their window or cover a button. */
export function crowd(frame: () => void): string[] {
    const layers = [baseLayer.popLayer, baseLayer.mainLayer];
    const rows = layers
        .flatMap(layer => [...shown(layer)])
        .filter((one): one is List => one instanceof List && !one.window && isPrizes(one) && !isScrolled(one))
        .filter(row => row.toStage().x >= 0); // the panel at the left edge may be folded away
    for (const row of rows) row.items = Array.from({ length: MANY }, () => row.items.source[0]);
    frame();
    return rows.flatMap(row => {
        const card = cardOf(row);
        if (!card || !row.parent) return [];
        const [left, top, right, bottom] = edges(card);
        const buttons = [...shown(card)].filter(one => one instanceof Button).map(one => edges(one));
        const faults = row.cells.flatMap(cell => {
            const [x, y, toX, toY] = edges(cell);
            if (x < left || y < top || toX > right || toY > bottom)
                return [`leave their ${card instanceof ItemRenderer ? 'cell' : 'window'}`];
            return buttons.some(([a, b, c, d]) => x < c && a < toX && y < d && b < toY) ? ['cover a button'] : [];
        });
        const owner = Object.entries(row.parent).find(([, part]) => part === row)?.[0] ?? '';
        return faults.length ? [`${card.constructor.name}/${row.parent.constructor.name}.${owner}: ${faults[0]}`] : [];
    });
}
