import type { UIBase } from '#ui/UIBase';

/** From one place to the next. */
const STEP = 100;

interface Options {
    /** How many places the ring has. */
    places: number;
    /** Steps of a run before it heads for its place; `pending`: how many places are still to be reached. */
    steps(pending: number): number;
    /** The arrow, or what was won, has changed. */
    show(): void;
    /** All have been reached. */
    end(): void;
    /** The view was closed before that. */
    cut?(): void;
}

/** An arrow that runs round a ring of prizes to each place that was won. */
export class ArrowRun {
    /** Where the arrow stands. */
    nowIndex = 0;
    /** Places still to be reached; the last one comes first. */
    cIndex: number[] = [];
    /** Places of this result that have been reached. */
    tempIndex: number[] = [];
    isRunning = false;

    constructor(
        private readonly view: UIBase,
        private readonly options: Options,
    ) {}

    /** Takes a new result. A run that is under way ends at its own place first. */
    run(places: readonly number[]): void {
        this.cIndex = [...places];
        this.tempIndex = [];
        if (this.isRunning) return;
        this.isRunning = true;
        const letGo = this.view.hold(() => {
            if (this.isRunning) this.options.cut?.();
            this.isRunning = false;
        });
        this.next(() => {
            this.isRunning = false;
            letGo();
            this.options.end();
        });
    }

    /** Shows a result at once; the arrow stays where it is. */
    reveal(places: readonly number[]): void {
        this.tempIndex = [...places];
        this.options.show();
    }

    private next(end: () => void): void {
        const { places, steps, show } = this.options;
        const base = steps(this.cIndex.length);
        const target = this.cIndex.pop();
        if (target === undefined) {
            end();
            return;
        }
        const way = target - this.nowIndex;
        let left = base + (way > 0 ? way : places + way);
        const stop = this.view.every(STEP, () => {
            this.nowIndex = (this.nowIndex + 1) % places;
            left--;
            if (left === 0) this.tempIndex.push(target);
            show();
            if (left > 0) return;
            stop();
            this.next(end);
        });
    }
}
