/** Something that others want to hear of. */
export class Signal<T = void> {
    private listeners: readonly ((value: T) => void)[] = [];

    /** Returns the function that stops it. */
    add(listener: (value: T) => void): () => void {
        this.listeners = [...this.listeners, listener];
        return () => {
            this.listeners = this.listeners.filter(other => other !== listener);
        };
    }

    send(value: T): void {
        for (const listener of this.listeners) listener(value);
    }
}
