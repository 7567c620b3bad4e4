/**
 * Tells a view that is drawn anew whether it shows another thing than before.
 *
 * Every coin, drop and potion changes the bag and redraws the windows that show what is held. What the player has set by
 * hand must outlast that: a view sets it anew only when `isNew` says so, or after a result, by `forget`.
 */
export class Shown<T> {
    private last: { thing: T } | null = null;

    isNew(thing: T): boolean {
        const isNew = this.last?.thing !== thing;
        this.last = { thing };
        return isNew;
    }

    /** Whatever is shown next is new. */
    forget(): void {
        this.last = null;
    }
}
