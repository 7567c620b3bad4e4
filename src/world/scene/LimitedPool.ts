/** An object that is used again and again. */
export interface ILimitedPoolItem {
    /** Forgets everything; the object looks like new afterwards. */
    returnToPool(): void;
    /** The pool is full: the object goes for good. */
    disposePermanent(): void;
}

/** Keeps up to `limit` idle objects of a class. */
export class LimitedPool<T extends ILimitedPoolItem> {
    private readonly idle: T[] = [];

    constructor(
        private readonly type: new () => T,
        readonly limit: number,
    ) {}

    /** An idle object, or a new one. */
    pop(): T {
        return this.idle.pop() ?? new this.type();
    }

    /** Takes an object back; whoever had it must forget it. */
    push(item: T): void {
        if (this.idle.includes(item)) return; // given back twice: two would get the same one
        item.returnToPool();
        if (this.idle.length < this.limit) this.idle.push(item);
        else item.disposePermanent();
    }
}
