import { frame } from '#platform/frame';
import { log } from '#platform/log';
import type { Size } from '../Box';
import { Group } from '../Group';
import type { Layout } from '../layouts';
import { Signal } from '../Signal';
import type { ControlEvent } from '../touch';
import { ArrayCollection } from './ArrayCollection';
import { ItemRenderer, type RendererClass } from './ItemRenderer';
import { isEven, placeCell, rows, type Spread } from './layouts';
import { TightRow } from './TightRow';

/** A piece of something that scrolls, in its own units. */
export interface Area extends Size {
    x: number;
    y: number;
}

/** What a list wants of the scroller around it. */
export interface ListWindow {
    /** What is in view. */
    readonly visibleArea: Area;
    /** Scrolls no further than needed to have this in view. */
    reveal(area: Area, ms?: number): void;
    /** Scrolls until this stands in the middle, as far as it goes. */
    center(area: Area): void;
}

interface CellTap {
    index: number;
    cell: ItemRenderer;
    event: ControlEvent;
}

/** Lists whose cells are not up to date. */
const stale = new Set<List>();

/** A frame makes so many new cells at most; if there are more, none in the first one, which belongs to the window around them. */
const AT_ONCE = 24;
let frames = 0;

/** With more cells than this, a change in the list would be felt if the whole window had to be planned anew for drawing. */
const FEW = 10;

/**
 * Shows a collection, one cell for each item; in a scroller only the cells in view exist. Cells follow the collection
 * once a frame. Where a row with a `maxWidth` has too many, they are smaller, and roll by under a finger.
 */
export class List<T = unknown> extends Group {
    /** Whether any number of items can be selected, each tap turning one on or off. */
    multiple = false;
    /** Set by the scroller that shows the list. */
    window: ListWindow | null = null;
    private collection = new ArrayCollection<T>();
    private stopListening = (): void => {};
    private renderer: RendererClass = ItemRenderer;
    private cellSkin = '';
    private cellLayout: Layout = rows();
    private spread: Spread | null = null;
    private tightRow: TightRow | null = null;
    private isUneven = false;
    /** The cells that existed when it was drawn last. */
    private range: [from: number, to: number] = [0, 0];
    /** Index -> its cell. */
    private readonly live = new Map<number, ItemRenderer>();
    private readonly spare: ItemRenderer[] = [];
    /** Items whose cells have to be drawn even if they show them already. */
    private readonly updated = new Set<unknown>();
    private chosen: readonly number[] = [];
    /** The last frame in which more cells were wanted than can be made at once. */
    private busyIn = 0;
    private readonly drawn = new Signal();
    private readonly taps = new Signal<CellTap>();
    private readonly selections = new Signal<number>();

    constructor() {
        super();
        super.layout = {
            measure: (_, width) => this.measureCells(width),
            arrange: (_, width, height) => this.arrangeCells(width, height),
        };
        this.items = this.collection;
        this.onTap(event => this.tapped(event));
        this.onDispose(() => {
            this.stopListening();
            stale.delete(this);
            for (const cell of this.spare) cell.dispose();
        });
    }

    get items(): ArrayCollection<T> {
        return this.collection;
    }

    /** A plain list replaces what the collection holds. */
    set items(items: ArrayCollection<T> | readonly T[]) {
        if (!(items instanceof ArrayCollection)) {
            this.collection.source = [...items];
            return;
        }
        this.stopListening();
        this.collection = items;
        this.stopListening = items.onChange(updated => this.itemsChanged(updated));
        this.itemsChanged(items.source);
    }

    /** The class of the cells. */
    get itemRenderer(): RendererClass {
        return this.renderer;
    }

    set itemRenderer(renderer: RendererClass) {
        if (renderer === this.renderer) return;
        this.renderer = renderer;
        this.replaceCells();
    }

    /** The skin of cells whose class has none. */
    get itemSkin(): string {
        return this.cellSkin;
    }

    set itemSkin(skin: string) {
        this.cellSkin = skin;
        this.replaceCells();
    }

    /** Where the cells stand: `rows`, `columns` or `grid`, or any other layout, for which all cells are made. */
    override get layout(): Layout {
        return this.cellLayout;
    }

    override set layout(layout: Layout | null) {
        this.cellLayout = layout ?? rows();
        this.isUneven = false;
        this.changed();
    }

    /** -1: nothing is selected. It stays while items come and go. */
    get selectedIndex(): number {
        return this.selectedIndices[0] ?? -1;
    }

    set selectedIndex(index: number) {
        this.selectedIndices = index < 0 ? [] : [index];
    }

    get selectedIndices(): readonly number[] {
        return this.chosen.filter(index => index < this.collection.length);
    }

    set selectedIndices(indices: readonly number[]) {
        this.chosen = [...indices];
        for (const [index, cell] of this.live) cell.selected = this.chosen.includes(index);
    }

    get selectedItem(): T | undefined {
        return this.collection.getItemAt(this.selectedIndex);
    }

    /** The cells that exist now, in the order of their items. */
    get cells(): readonly ItemRenderer[] {
        return [...this.live].sort(([a], [b]) => a - b).map(([, cell]) => cell);
    }

    /** `null`: out of view, or not drawn yet. */
    getCell(index: number): ItemRenderer | null {
        return this.live.get(index) ?? null;
    }

    /** Called whenever the cells have been brought up to date. */
    onDrawn(drawn: () => void): () => void {
        return this.drawn.add(drawn);
    }

    /** Called when the player taps a cell, after it has been selected. */
    onItemTap(tapped: (item: T, tap: CellTap) => void): () => void {
        return this.taps.add(tap => {
            const item = this.collection.getItemAt(tap.index);
            if (item !== undefined) tapped(item, tap);
        });
    }

    /** Called with the index when the player has changed the selection. */
    onSelect(selected: (index: number) => void): () => void {
        return this.selections.add(selected);
    }

    /** Scrolls no further than needed to have the item in view. */
    reveal(index: number, ms = 0): void {
        const area = this.areaOf(index);
        if (area) this.window?.reveal(area, ms);
    }

    /** Scrolls until the item stands in the middle, as far as the list goes. */
    center(index: number): void {
        const area = this.areaOf(index);
        if (area) this.window?.center(area);
    }

    /** For the scroller: another part is in view. */
    scrolled(): void {
        const [from, to] = this.findVisible();
        if (from !== this.range[0] || to !== this.range[1]) stale.add(this);
    }

    /** For every frame: brings the cells up to date, many new ones bit by bit. */
    drawSome(): void {
        if (!stale.has(this) || this.busyIn === frames) return;
        const [from, to] = this.findVisible();
        if (to - from - this.live.size < AT_ONCE) return this.draw();
        let left = this.busyIn ? AT_ONCE : 0;
        this.busyIn = frames;
        for (let index = from; index < to && left > 0; index++) {
            if (this.live.has(index)) continue;
            this.showItem(index);
            this.updated.delete(this.collection.getItemAt(index));
            left--;
        }
    }

    /** Brings the cells up to date now instead of in the next frame. */
    draw(): void {
        if (!stale.has(this)) return;
        super.validate();
        stale.delete(this);
        this.busyIn = 0;
        const [from, to] = this.findVisible();
        this.range = [from, to];
        for (const [index, cell] of this.live) {
            if (index >= from && index < to) continue;
            this.live.delete(index);
            this.spare.push(cell);
        }
        for (let index = from; index < to; index++) {
            const item = this.collection.getItemAt(index) ?? null;
            const cell = this.live.get(index);
            if (!cell || cell.data !== item || this.updated.has(item)) this.showItem(index);
        }
        this.updated.clear();
        for (const cell of this.spare) this.removeChild(cell);
        if (this.live.size > FEW) this.view.enableRenderGroup();
        this.drawn.send();
    }

    override validate(): void {
        super.validate();
        if (!this.isUneven || !stale.has(this)) return;
        this.draw();
        super.validate();
    }

    protected override takesPoint(x: number, y: number): boolean {
        return this.tightRow?.rolls ? super.takesPoint(x, y) : this.findCell(x, y) !== null;
    }

    private areaOf(index: number): Area | null {
        this.draw();
        this.validate();
        const place = this.spread ? this.spread.placeOf(index) : this.getCell(index);
        const size = this.spread?.room ?? this.getCell(index);
        return place && size ? { x: place.x, y: place.y, width: size.width, height: size.height } : null;
    }

    private itemsChanged(updated: readonly unknown[]): void {
        for (const item of updated) this.updated.add(item);
        this.changed();
    }

    private changed(): void {
        stale.add(this);
        this.invalidate();
        if (this.live.size || !this.collection.length) return;
        this.showItem(0); // its size tells the size of all
        this.updated.delete(this.collection.getItemAt(0));
    }

    private showItem(index: number): void {
        const item = this.collection.getItemAt(index);
        const cell = this.live.get(index) ?? this.takeCell();
        this.live.set(index, cell);
        try {
            cell.showItem(item ?? null, index, this.chosen.includes(index));
        } catch (error) {
            log.error(error); // the other cells can still be shown
        }
    }

    private takeCell(): ItemRenderer {
        const used = this.spare.pop();
        const cell = used ?? new this.renderer();
        if (!used && !cell.skinName) cell.skinName = this.cellSkin;
        if (!cell.parent) return this.addChild(cell);
        this.invalidate(); // it still stands where it was, even if it will look the same
        return cell;
    }

    private replaceCells(): void {
        for (const cell of [...this.live.values(), ...this.spare]) cell.dispose();
        this.live.clear();
        this.spare.length = 0;
        this.isUneven = false;
        this.changed();
    }

    /** Which cells have to exist: from the first to the one before the last. */
    private findVisible(): [from: number, to: number] {
        const { length } = this.collection;
        if (!this.window || !isEven(this.cellLayout)) return [0, length];
        const { x, y, width, height } = this.window.visibleArea; // lays out, and may so find cells that differ
        if (this.isUneven) return [0, length];
        if (!this.spread) return [0, Math.min(1, length)]; // it has no place yet, as on a hidden page
        const [from, to] = this.spread.within(x, y, width, height);
        return [Math.min(from, length), Math.min(to, length)];
    }

    private measureCells(width: number): Size {
        const { cellLayout: layout, live } = this;
        const [sample] = live.values();
        if (!sample || !this.collection.length) return { width: 0, height: 0 };
        if (isEven(layout) && !this.isUneven) {
            const spread = layout.spread(sample, this.collection.length, width, Number.NaN);
            const { along } = layout;
            for (const cell of live.values()) {
                cell.measure(spread.given);
                if (along && cell.needed[along] !== sample.needed[along]) this.isUneven = true;
            }
            if (!this.isUneven) return { width: spread.width, height: spread.height };
            stale.add(this); // the others are needed, too
        }
        return layout.measure(this.cells, width);
    }

    private arrangeCells(width: number, height: number): void {
        const { cellLayout: layout, live } = this;
        const [sample] = live.values();
        const isPlain = isEven(layout) && !this.isUneven;
        const spread = isPlain && sample ? layout.spread(sample, this.collection.length, width, height) : null;
        this.spread = spread;
        const isRow = Number.isFinite(this.maxWidth) && !this.window;
        if (sample && spread && isRow && spread.width > width + 0.5)
            return this.squeezeCells(spread, sample.needed, { width, height });
        this.tightRow?.rest();
        if (!isPlain) layout.arrange(this.cells, width, height);
        else if (spread)
            for (const [index, cell] of live) {
                const { x, y } = spread.placeOf(index);
                placeCell(cell, x, y, spread.room, layout.align);
                if (isRow) cell.scaleX = cell.scaleY = 1;
            }
    }

    /** Leaves no cell outside. */
    private squeezeCells(spread: Spread, cell: Size, room: Size): void {
        const gap = spread.placeOf(1).x - spread.placeOf(0).x - spread.room.width;
        this.tightRow ??= new TightRow(this);
        this.tightRow.arrange(this.live, this.collection.length, cell, gap, room);
    }

    private tapped(event: ControlEvent): void {
        const { x, y } = this.fromStage(event.x, event.y);
        const found = this.findCell(x, y);
        if (!found) return;
        const [index, cell] = found;
        const before = this.chosen;
        if (!this.multiple) this.selectedIndex = index;
        else if (before.includes(index)) this.selectedIndices = before.filter(other => other !== index);
        else this.selectedIndices = [...before, index];
        if (this.multiple || before[0] !== index) this.selections.send(index);
        this.taps.send({ index, cell, event });
    }

    /** The topmost cell at this point. */
    private findCell(x: number, y: number): [index: number, cell: ItemRenderer] | null {
        let best: [number, ItemRenderer] | null = null;
        for (const entry of this.live) {
            const [, cell] = entry;
            const [left, top] = [x - cell.x, y - cell.y];
            if (left < 0 || top < 0 || left >= cell.width * cell.scaleX || top >= cell.height * cell.scaleY) continue;
            if (!best || this.getChildIndex(cell) > this.getChildIndex(best[1])) best = entry;
        }
        return best;
    }
}

/** Draws what changed; layouts may find that a list needs other cells, so it happens before them and after. */
function drawLists(): void {
    for (const list of [...stale]) {
        list.drawSome();
        list.validate();
    }
}

frame.add('redraw', () => {
    frames++;
    drawLists();
});
frame.add('layout', drawLists);
