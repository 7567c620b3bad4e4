import type { ItemData, Share } from '../data';
import type { Belonging } from '../Role';

export interface ShelfSource {
    /** How many cells there are now. */
    cells(): number;
    item(id: number): ItemData | undefined;
    newId(): number;
}

const NO_CELL = -1;

type Goods = Omit<Belonging, 'cell' | 'lid'> & { lid?: number };

/** Cells with things in them. It remembers what has changed until somebody asks. */
export class Shelf {
    private changed = new Set<number>();
    private gone = new Set<number>();

    constructor(
        readonly things: Belonging[],
        protected readonly source: ShelfSource,
    ) {}

    get free(): number {
        return this.source.cells() - this.things.filter(({ itemId }) => this.takesCell(itemId)).length;
    }

    find(lid: number): Belonging | undefined {
        return this.things.find(thing => thing.lid === lid);
    }

    /** How many there are, bound or not. */
    count(itemId: number): number {
        return this.things.reduce((sum, thing) => sum + (thing.itemId === itemId ? thing.count : 0), 0);
    }

    /** Whether there is room for all of it. */
    fits(shares: readonly Share[], bound: boolean): boolean {
        const counts = new Map<number, number>();
        for (const { itemId, count } of shares) counts.set(itemId, (counts.get(itemId) ?? 0) + count);
        let cells = 0;
        for (const [itemId, count] of counts) {
            if (!this.takesCell(itemId)) continue;
            const stack = this.stackOf(itemId);
            const room = this.stacks(itemId, bound).reduce((sum, thing) => sum + stack - thing.count, 0);
            cells += Math.max(0, Math.ceil((count - room) / stack));
        }
        return cells <= this.free;
    }

    /** Fills up the stacks first; a thing that needs a cell of its own keeps its id. */
    add({ itemId, bound, refined, piece, ...goods }: Goods): void {
        const stack = this.stackOf(itemId);
        let { count } = goods;
        for (const thing of this.stacks(itemId, bound)) {
            const more = Math.min(count, stack - thing.count);
            thing.count += more;
            count -= more;
            if (more) this.changed.add(thing.lid);
        }
        for (let lid = goods.lid; count > 0; lid = undefined) {
            const more = Math.min(count, stack);
            const own = { lid: lid ?? this.source.newId(), cell: this.takesCell(itemId) ? this.freeCell() : NO_CELL };
            const thing = { ...own, itemId, count: more, bound, refined, ...(piece && { piece }) };
            this.things.push(thing);
            this.gone.delete(thing.lid);
            this.changed.add(thing.lid);
            count -= more;
        }
    }

    remove(thing: Belonging, count = thing.count): void {
        thing.count -= count;
        if (thing.count > 0) {
            this.changed.add(thing.lid);
            return;
        }
        this.things.splice(this.things.indexOf(thing), 1);
        this.changed.delete(thing.lid);
        this.gone.add(thing.lid);
    }

    /** A thing is not what it was: it is told anew. */
    altered(thing: Belonging): void {
        if (this.things.includes(thing)) this.changed.add(thing.lid);
    }

    /** Puts like to like, from the first cell on. */
    sort(): void {
        const all = this.things.splice(0).sort((a, b) => a.itemId - b.itemId || Number(b.bound) - Number(a.bound));
        for (const thing of all) this.add(thing);
    }

    /** What has changed since the last question. */
    protected changes(): { itemList: Belonging[]; removedIdList: number[] } {
        const { changed, gone } = this;
        this.changed = new Set();
        this.gone = new Set();
        return { itemList: this.things.filter(({ lid }) => changed.has(lid)), removedIdList: [...gone] };
    }

    private stacks(itemId: number, bound: boolean): Belonging[] {
        const stack = this.stackOf(itemId);
        return this.things.filter(thing => thing.itemId === itemId && thing.bound === bound && thing.count < stack);
    }

    /** Pieces of growth systems lie in lists of their own. */
    protected takesCell(itemId: number): boolean {
        return !this.source.item(itemId)?.section;
    }

    private stackOf(itemId: number): number {
        return this.source.item(itemId)?.stack ?? 1;
    }

    private freeCell(): number {
        const taken = new Set(this.things.map(({ cell }) => cell));
        let cell = 0;
        while (taken.has(cell)) cell++;
        return cell;
    }
}
