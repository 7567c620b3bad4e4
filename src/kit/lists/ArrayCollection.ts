import { Signal } from '../Signal';

/** A list of items that tells when it changes. */
export class ArrayCollection<T = unknown> {
    private items: T[];
    private readonly changes = new Signal<readonly unknown[]>();

    constructor(source: readonly T[] = []) {
        this.items = [...source];
    }

    /** Setting it copies the items: later changes leave the list alone that they came from, often a model's own. */
    get source(): T[] {
        return this.items;
    }

    set source(source: readonly T[]) {
        this.items = [...source];
        this.refresh();
    }

    get length(): number {
        return this.items.length;
    }

    getItemAt(index: number): T | undefined {
        return this.items[index];
    }

    /** -1: not here. */
    getItemIndex(item: T): number {
        return this.items.indexOf(item);
    }

    addItem(item: T): void {
        this.addItemAt(item, this.items.length);
    }

    addItemAt(item: T, index: number): void {
        this.items.splice(index, 0, item);
        this.changes.send([item]);
    }

    replaceItemAt(item: T, index: number): void {
        this.items[index] = item;
        this.changes.send([item]);
    }

    removeItemAt(index: number): T | undefined {
        const [item] = this.items.splice(index, 1);
        this.changes.send([]);
        return item;
    }

    removeAll(): void {
        this.items = [];
        this.changes.send([]);
    }

    /** Something in this item changed: its cell is drawn again. */
    itemUpdated(item: T): void {
        this.changes.send([item]);
    }

    /** Anything may have changed: all cells are drawn again. */
    refresh(): void {
        this.changes.send(this.items);
    }

    /** Called after each change with the items that were put in or updated. */
    onChange(changed: (items: readonly unknown[]) => void): () => void {
        return this.changes.add(changed);
    }
}
