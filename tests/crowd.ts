import { GridFactory } from '#core/GridFactory';
import { ItemGridData } from '#core/grids/ItemGridData';
import { baseLayer } from '#core/MainLayer';
import { CompoundItemRender } from '#growth/synthesis/CompoundItemRender';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { List } from '#kit/lists/List';
import { isEven } from '#kit/lists/layouts';
import { Scroller } from '#kit/lists/Scroller';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { ZuoQiEquipRender } from '#ui/slots/ZuoQiEquipRender';
import { cardOf, edges, shown } from './harness/shown';

/** As many as a box may show. */
const MANY = 12;
const COUNTS = [8, MANY];
/** Slots print their counts in 18. */
const READABLE = 14 / 18;
/** The cells of what a recipe takes and of a mount's gear: always as many. */
const FIXED = [CompoundItemRender, ZuoQiEquipRender];

/** Rows and grids; longer ones roll by behind a mask. */
function isPrizes({ layout, items, cells, itemRenderer: type }: List): boolean {
    if (!isEven(layout) || layout.along === 'height' || items.length > MANY) return false;
    const isOfSlots = type === BagEquipRender || type.prototype instanceof BagEquipRender;
    const isFilled = items.length ? items.source[0] instanceof ItemGridData : isOfSlots;
    return isFilled && !FIXED.some(fixed => cells[0] instanceof fixed);
}

/** Whether the player reaches the end of the row by scrolling. */
function isScrolled(row: List): boolean {
    let view: Control | null = row.parent;
    while (view && !(view instanceof ItemRenderer) && !(view instanceof Scroller)) view = view.parent;
    const isLine = isEven(row.layout) && row.layout.along;
    return view instanceof Scroller && (isLine ? view.policyX : view.policyY) !== 'off';
}

/** Puts as many things into each row of slots as an operator may, and tells which then can't be read, leave their window or cover a button. */
export function crowd(frame: () => void): string[] {
    const layers = [baseLayer.popLayer, baseLayer.mainLayer];
    const rows = layers
        .flatMap(layer => [...shown(layer)])
        .filter((one): one is List => one instanceof List && !one.window && isPrizes(one) && !isScrolled(one))
        .filter(row => row.toStage().x >= 0); // the panel at the left edge may be folded away
    return COUNTS.flatMap(count => {
        for (const row of rows) {
            const prize = row.items.source[0] ?? GridFactory.createItemGridVo(1, null, 99_999);
            row.items = Array.from({ length: count }, () => prize);
            row.draw();
        }
        frame();
        return rows.flatMap(row => {
            const card = cardOf(row);
            const owner = Object.entries(row.parent ?? {}).find(([, part]) => part === row)?.[0] ?? '';
            const fault = card && faultOf(row, card);
            return fault
                ? [`${card.constructor.name}/${row.parent?.constructor.name}.${owner}: ${count} ${fault}`]
                : [];
        });
    });
}

/** Of a unit, on the stage: a window may still grow while it opens. */
const widthOf = (control: Control): number => control.toStage(1).x - control.toStage(0).x;

function faultOf(row: List, card: Control): string {
    const [left, top, right, bottom] = edges(card);
    const [start, , end] = edges(row);
    const buttons = [...shown(card)].filter(one => one instanceof Button).map(one => edges(one));
    for (const cell of row.cells) {
        if (widthOf(cell) / widthOf(card) < READABLE) return 'are too small';
        const [fromX, y, toX, toY] = edges(cell);
        const [x, far] = row.mask ? [Math.max(fromX, start), Math.min(toX, end)] : [fromX, toX];
        if (x >= far) continue; // out of view
        if (x < left || y < top || far > right || toY > bottom)
            return `leave their ${card instanceof ItemRenderer ? 'cell' : 'window'}`;
        if (buttons.some(([a, b, c, d]) => x < c && a < far && y < d && b < toY)) return 'cover a button';
    }
    return '';
}
