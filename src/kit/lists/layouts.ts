import { type Box, isSet, type Size } from '../Box';
import {
    type Align,
    fixedPlaces,
    horizontal,
    type Layout,
    type LineOptions,
    ring,
    type TileOptions,
    vertical,
} from '../layouts';

/** Where cells of one size stand: enough to find those in view without having the others. */
export interface Spread extends Size {
    /** The width to measure cells with; NaN: their own. */
    given: number;
    /** The room that each cell has. */
    room: Size;
    placeOf(index: number): { x: number; y: number };
    /** The first cell that reaches into this part, and the one after the last. */
    within(left: number, top: number, width: number, height: number): [from: number, to: number];
}

/** A layout that a long list can follow with only the cells in view. */
export interface EvenLayout extends Layout {
    /** The side in which all cells must be equal; where they are not, the list makes them all. */
    readonly along: keyof Size | null;
    /** Where cells stand that are smaller than their room. */
    readonly align: Align;
    /** `cell` is one of them; `width` and `height` are what the list will get, or NaN while that depends on the cells. */
    spread(cell: Box, count: number, width: number, height: number): Spread;
}

export const isEven = (layout: Layout | null): layout is EvenLayout => layout !== null && 'spread' in layout;

const START: Record<Align, number> = { start: 0, center: 0.5, end: 1, justify: 0 };

/** One below the other. */
export function rows(options: LineOptions = {}): EvenLayout {
    const { gap = 6, left = 0, right = 0, top = 0, bottom = 0, align = 'start' } = options;
    return Object.assign(vertical(options), {
        along: 'height' as const,
        align,
        spread(cell: Box, count: number, width: number): Spread {
            const inner = width - left - right;
            const given = align === 'justify' ? inner : cell.widthIn(inner);
            cell.measure(given);
            const { needed } = cell;
            const step = needed.height + gap;
            return {
                width: left + needed.width + right,
                height: top + Math.max(0, count * step - gap) + bottom,
                given,
                room: { width: isSet(inner) ? inner : needed.width, height: needed.height },
                placeOf: index => ({ x: left, y: top + index * step }),
                within: (_left, from, _width, height) => line(from - top, height, needed.height, step, count),
            };
        },
    });
}

/** Side by side. */
export function columns(options: LineOptions = {}): EvenLayout {
    const { gap = 6, left = 0, right = 0, top = 0, bottom = 0, align = 'start' } = options;
    return Object.assign(horizontal(options), {
        along: 'width' as const,
        align,
        spread(cell: Box, count: number, _width: number, height: number): Spread {
            const inner = height - top - bottom;
            cell.measure();
            const { needed } = cell;
            const step = needed.width + gap;
            return {
                width: left + Math.max(0, count * step - gap) + right,
                height: top + needed.height + bottom,
                given: Number.NaN,
                room: { width: needed.width, height: isSet(inner) ? inner : needed.height },
                placeOf: index => ({ x: left + index * step, y: top }),
                within: (from, _top, width) => line(from - left, width, needed.width, step, count),
            };
        },
    });
}

/** The cells that reach into a stretch of a line; always as many, wherever the stretch begins, so that none comes or goes. */
function line(from: number, length: number, size: number, step: number, count: number): [number, number] {
    if (step <= 0) return [0, count];
    const most = Math.ceil((length + size) / step);
    const first = Math.max(0, Math.min(Math.floor((from - size) / step) + 1, count - most));
    return [first, Math.min(count, first + most)];
}

interface GridOptions extends TileOptions {
    /** Number of rows: the tiles then stand column by column. */
    rows?: number;
}

/** Equal tiles: row by row, or column by column where only `rows` is given. */
class Grid implements EvenLayout {
    readonly along = null;
    readonly align: Align;

    constructor(private readonly options: GridOptions) {
        this.align = options.align ?? 'start';
    }

    spread(cell: Box, count: number, width: number): Spread {
        cell.measure();
        return this.spreadTiles(cell.needed, count, width);
    }

    measure(children: readonly Box[], width: number): Size {
        for (const child of children) child.measure();
        const { width: across, height } = this.spreadTiles(largest(children), children.length, width);
        return { width: across, height };
    }

    arrange(children: readonly Box[], width: number): void {
        const spread = this.spreadTiles(largest(children), children.length, width);
        children.forEach((child, index) => {
            const { x, y } = spread.placeOf(index);
            placeCell(child, x, y, spread.room, this.align);
        });
    }

    private spreadTiles(needed: Size, count: number, width: number): Spread {
        const { left = 0, right = 0, top = 0, bottom = 0, gapX = 6, gapY = 6, columns = 0, rows = 0 } = this.options;
        const cell = {
            width: this.options.tileWidth || needed.width,
            height: this.options.tileHeight || needed.height,
        };
        const step = { x: cell.width + gapX, y: cell.height + gapY };
        const byColumn = rows > 0 && columns === 0;
        const fitting = isSet(width) && step.x > 0 ? Math.floor((width - left - right + gapX + 0.01) / step.x) : count;
        const perLine = Math.max(1, byColumn ? rows : columns || fitting);
        const lines = Math.ceil(count / perLine);
        const [across, down] = byColumn ? [lines, Math.min(rows, count)] : [Math.min(perLine, count), lines];
        return {
            width: left + Math.max(0, across * step.x - gapX) + right,
            height: top + Math.max(0, down * step.y - gapY) + bottom,
            given: Number.NaN,
            room: cell,
            placeOf(index) {
                const [along, at] = [index % perLine, Math.floor(index / perLine)];
                return { x: left + (byColumn ? at : along) * step.x, y: top + (byColumn ? along : at) * step.y };
            },
            within(fromX, fromY, seenWidth, seenHeight) {
                const [first, last] = byColumn
                    ? line(fromX - left, seenWidth, cell.width, step.x, lines)
                    : line(fromY - top, seenHeight, cell.height, step.y, lines);
                return [first * perLine, Math.min(count, last * perLine)];
            },
        };
    }
}

export const grid = (options: GridOptions = {}): EvenLayout => new Grid(options);

const largest = (children: readonly Box[]): Size => ({
    width: children.reduce((most, { needed }) => Math.max(most, needed.width), 0),
    height: children.reduce((most, { needed }) => Math.max(most, needed.height), 0),
});

/** Puts a cell into the room that it has; `justify` fills it. */
export function placeCell(cell: Box, x: number, y: number, room: Size, align: Align): void {
    const { width, height } = align === 'justify' ? room : cell.needed;
    cell.arrange(width, height);
    cell.placeCorner(x + (room.width - width) * START[align], y + (room.height - height) * START[align]);
}

/** The layouts of markup. */
export function makeLayout(name: string, options: Readonly<Record<string, unknown>>): Layout {
    switch (name) {
        case 'vertical':
            return rows(options);
        case 'horizontal':
            return columns(options);
        case 'tiles':
            return grid(options);
        case 'ring':
            return ring({ radius: 0, ...options });
        case 'places':
            return fixedPlaces(Array.isArray(options.places) ? options.places : []);
        default:
            throw new Error(`There is no layout "${name}".`);
    }
}
