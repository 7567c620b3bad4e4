import type { UIBase } from '#ui/UIBase';

/** Goes on to the next place after so many ms; `left`: how many come after it. */
type Pace = (left: number) => number;

/** Leads a frame or a marker from place to place. Answers the function that stops it. */
export function walk(view: UIBase, path: readonly number[], pace: Pace, show: (at: number) => void, end: () => void) {
    let stop = (): void => {};
    const go = (step: number): void => {
        const place = path[step];
        if (place === undefined) {
            end();
            return;
        }
        stop = view.later(pace(path.length - step), () => {
            show(place);
            go(step + 1);
        });
    };
    go(0);
    return (): void => stop();
}

/** The places from the one after `from` to `to`, after at least so many steps round the ring. */
export function pathTo(from: number, to: number, places: number, steps: number): number[] {
    const begin = from + steps + 1;
    const rest = (((to - begin) % places) + places) % places;
    return Array.from({ length: steps + rest + 1 }, (_, step) => (from + 1 + step) % places);
}
