import { fixedPlaces, type Layout } from '#kit/layouts';

/** Cells of one size round a rectangle, clockwise from its upper left corner: so many above each other's `across` and `down`. */
export function square(across: number, down: number, cell: number): Layout {
    const side = (count: number): number[] => Array.from({ length: count - 1 }, (_, at) => at);
    const [right, bottom] = [across - 1, down - 1];
    return fixedPlaces(
        [
            ...side(across).map(at => [at, 0] as const),
            ...side(down).map(at => [right, at] as const),
            ...side(across).map(at => [right - at, bottom] as const),
            ...side(down).map(at => [0, bottom - at] as const),
        ].map(([x, y]) => [x * cell, y * cell]),
    );
}
