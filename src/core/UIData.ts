/** What a window is opened with: its `data`, then its tab, its sub-tab and whatever else it takes. */
export class UIData {
    readonly args: unknown[];

    constructor(
        public data?: unknown,
        ...args: unknown[]
    ) {
        this.args = args;
    }
}
