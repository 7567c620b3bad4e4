/** A function with its owner and first arguments, called once an answer is there. */
export class CallBack3 {
    constructor(
        private readonly run: (...args: never[]) => unknown,
        private readonly owner?: unknown,
        private readonly args: readonly unknown[] = [],
    ) {}

    /** Calls the function with its own arguments, then `answers`. */
    call(...answers: unknown[]): unknown {
        return Reflect.apply(this.run, this.owner, [...this.args, ...answers]);
    }
}
