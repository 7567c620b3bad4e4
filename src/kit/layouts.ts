import { type Box, isSet, type Size } from './Box';

/** Places the visible children of a group, one after another or by a rule of its own. */
export interface Layout {
    /** The size that the children need. `width`: what the group will get, or NaN while only its content decides. */
    measure(children: readonly Box[], width: number): Size;
    /** Gives each child its size (`arrange`) and its place (`placeCorner`). */
    arrange(children: readonly Box[], width: number, height: number): void;
}

/** Where something stands in the room it has; `justify` fills it. */
export type Align = 'start' | 'center' | 'end' | 'justify';

interface Padding {
    left?: number;
    right?: number;
    top?: number;
    bottom?: number;
}

export interface LineOptions extends Padding {
    /** Room between two children; less than 0 lets them overlap. */
    gap?: number;
    /** Across the line. */
    align?: Align;
    /** Along the line, when there is more room than the children need. */
    pack?: Align;
}

const START: Record<Align, number> = { start: 0, center: 0.5, end: 1, justify: 0 };

/** The children side by side, or one below the other. */
class Line implements Layout {
    private readonly gap: number;
    private readonly edges: Required<Padding>;

    constructor(
        private readonly isRow: boolean,
        private readonly options: LineOptions,
    ) {
        const { gap = 6, left = 0, right = 0, top = 0, bottom = 0 } = options;
        this.gap = gap;
        this.edges = { left, right, top, bottom };
    }

    measure(children: readonly Box[], width: number): Size {
        const { left, right, top, bottom } = this.edges;
        const inner = width - left - right;
        let [along, across] = [this.gaps(children), 0];
        for (const child of children) {
            const fills = !this.isRow && this.options.align === 'justify';
            child.measure(fills ? inner : this.isRow ? Number.NaN : child.widthIn(inner));
            const { width, height } = child.needed;
            along += this.isRow ? width : height;
            across = Math.max(across, this.isRow ? height : width);
        }
        if (this.isRow && isSet(inner)) across = this.measureShares(children, inner, across);
        return this.isRow
            ? { width: along + left + right, height: across + top + bottom }
            : { width: across + left + right, height: along + top + bottom };
    }

    arrange(children: readonly Box[], width: number, height: number): void {
        const { isRow, gap } = this;
        const { align = 'start', pack = 'start' } = this.options;
        const { left, right, top, bottom } = this.edges;
        const [innerWidth, innerHeight] = [width - left - right, height - top - bottom];
        const share = this.share(children, isRow ? innerWidth : innerHeight);
        const lengths = children.map(child => share(child) ?? (isRow ? child.needed.width : child.needed.height));
        const free = (isRow ? innerWidth : innerHeight) - lengths.reduce((sum, one) => sum + one, this.gaps(children));
        let at = (isRow ? left : top) + Math.max(0, free) * START[pack];
        children.forEach((child, index) => {
            const length = lengths[index] ?? 0;
            const room = isRow ? innerHeight : innerWidth;
            const given = isRow ? child.heightIn(room) : child.widthIn(room);
            const needed = isRow ? child.needed.height : child.needed.width;
            const across = align === 'justify' ? room : isSet(given) ? given : needed;
            child.arrange(isRow ? length : across, isRow ? across : length);
            const aside = (isRow ? top : left) + (room - across) * START[align];
            child.placeCorner(isRow ? at : aside, isRow ? aside : at);
            at += length + gap;
        });
    }

    private gaps(children: readonly Box[]): number {
        return Math.max(0, children.length - 1) * this.gap;
    }

    /** What children with a percentage get: their part of what the others leave. */
    private share(children: readonly Box[], room: number): (child: Box) => number | undefined {
        const part = (child: Box): number => (this.isRow ? child.percentWidth : child.percentHeight) || 0;
        let [total, left] = [0, room - this.gaps(children)];
        for (const child of children) {
            total += part(child);
            if (!part(child)) left -= this.isRow ? child.needed.width : child.needed.height;
        }
        return child => (part(child) ? (Math.max(0, left) * part(child)) / Math.max(100, total) : undefined);
    }

    /** Texts that fill what is left of a row may wrap there and get higher. */
    private measureShares(children: readonly Box[], room: number, height: number): number {
        const share = this.share(children, room);
        for (const child of children) {
            const width = share(child);
            if (width === undefined) continue;
            child.measure(width);
            height = Math.max(height, child.needed.height);
        }
        return height;
    }
}

export interface TileOptions extends Padding {
    gapX?: number;
    gapY?: number;
    /** Number of columns; without it, as many as the width holds. */
    columns?: number;
    /** Size of a tile; without it, the size of the largest child. */
    tileWidth?: number;
    tileHeight?: number;
    /** In each tile. */
    align?: Align;
}

/** Equal tiles, row by row. */
class Tiles implements Layout {
    constructor(private readonly options: TileOptions) {}

    measure(children: readonly Box[], width: number): Size {
        for (const child of children) child.measure();
        const { left = 0, right = 0, top = 0, bottom = 0, gapX = 6, gapY = 6 } = this.options;
        const tile = this.tile(children);
        const columns = Math.min(this.columns(tile, width), children.length);
        const rows = columns ? Math.ceil(children.length / columns) : 0;
        const length = (count: number, size: number, gap: number): number =>
            count ? count * size + (count - 1) * gap : 0;
        return {
            width: left + right + length(columns, tile.width, gapX),
            height: top + bottom + length(rows, tile.height, gapY),
        };
    }

    arrange(children: readonly Box[], width: number): void {
        const { left = 0, top = 0, gapX = 6, gapY = 6, align = 'start' } = this.options;
        const tile = this.tile(children);
        const columns = this.columns(tile, width);
        children.forEach((child, index) => {
            const { needed } = child;
            const fills = align === 'justify';
            child.arrange(fills ? tile.width : needed.width, fills ? tile.height : needed.height);
            const x = left + (index % columns) * (tile.width + gapX);
            const y = top + Math.floor(index / columns) * (tile.height + gapY);
            const part = START[align];
            child.placeCorner(x + (tile.width - needed.width) * part, y + (tile.height - needed.height) * part);
        });
    }

    private tile(children: readonly Box[]): Size {
        const { tileWidth = 0, tileHeight = 0 } = this.options;
        const largest = (side: keyof Size): number =>
            children.reduce((most, { needed }) => Math.max(most, needed[side]), 0);
        return { width: tileWidth || largest('width'), height: tileHeight || largest('height') };
    }

    private columns(tile: Size, width: number): number {
        const { left = 0, right = 0, gapX = 6, columns = 0 } = this.options;
        if (columns) return columns;
        const step = tile.width + gapX;
        if (!isSet(width) || step <= 0) return Number.POSITIVE_INFINITY;
        return Math.max(1, Math.floor((width - left - right + gapX + 0.01) / step));
    }
}

export const vertical = (options: LineOptions = {}): Layout => new Line(false, options);
export const horizontal = (options: LineOptions = {}): Layout => new Line(true, options);
export const tiles = (options: TileOptions = {}): Layout => new Tiles(options);

/** Each child in turn on a place of its own; further children stay where they are. */
export const fixedPlaces = (places: readonly (readonly [x: number, y: number])[]): Layout => ({
    measure(children) {
        const size = { width: 0, height: 0 };
        children.forEach((child, index) => {
            child.measure();
            const [x, y] = places[index] ?? [0, 0];
            size.width = Math.max(size.width, x + child.needed.width);
            size.height = Math.max(size.height, y + child.needed.height);
        });
        return size;
    },
    arrange(children) {
        children.forEach((child, index) => {
            const place = places[index];
            child.arrange(child.needed.width, child.needed.height);
            if (place) child.placeCorner(...place);
        });
    },
});

interface RingOptions {
    radius: number;
    /** Degrees from the top, clockwise, at which the first child stands. */
    start?: number;
    /** Degrees from one child to the next; without it, the children share the whole ring. */
    step?: number;
}

/** The middles of the children on a circle around the group's middle. */
export const ring = ({ radius, start = 0, step }: RingOptions): Layout => ({
    measure(children) {
        let [width, height] = [0, 0];
        for (const child of children) {
            child.measure();
            width = Math.max(width, child.needed.width);
            height = Math.max(height, child.needed.height);
        }
        return { width: 2 * radius + width, height: 2 * radius + height };
    },
    arrange(children, width, height) {
        children.forEach((child, index) => {
            const angle = ((start + index * (step ?? 360 / children.length)) * Math.PI) / 180;
            const { needed } = child;
            child.arrange(needed.width, needed.height);
            child.placeCorner(
                (width - needed.width) / 2 + Math.sin(angle) * radius,
                (height - needed.height) / 2 - Math.cos(angle) * radius,
            );
        });
    },
});
