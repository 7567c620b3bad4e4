/*
 * Searches breadth first from the start over the eight neighbours of a cell, so the way found has
 * the fewest steps, a diagonal one counting as one. Cells pass through the queue as single
 * numbers, y * columns + x: with 100 columns, (5, 2) is 205. `back` follows `cameFrom` from the
 * end to the start and turns the numbers into spots again.
 */
import type { Spot } from '../data';
import type { Field } from './Field';

const AROUND = [
    [0, -1],
    [1, 0],
    [0, 1],
    [-1, 0],
    [1, -1],
    [1, 1],
    [-1, 1],
    [-1, -1],
] as const;

/** The cells from beside `from` to the first one that is near enough to `goal`; empty: there is no way, or none is needed. */
export function findWay(field: Pick<Field, 'grid' | 'isFree'>, from: Spot, goal: Spot, near = 0): Spot[] {
    const { columns } = field.grid;
    const isThere = (x: number, y: number): boolean => Math.max(Math.abs(x - goal.x), Math.abs(y - goal.y)) <= near;
    if (isThere(from.x, from.y)) return [];
    const start = from.y * columns + from.x;
    const cameFrom = new Map<number, number>([[start, start]]);
    const queue = [start];
    // The loop also reaches cells that are pushed while it runs, and it ends once no free cell is
    // left to try.
    for (const cell of queue) {
        const [x, y] = [cell % columns, Math.floor(cell / columns)];
        if (isThere(x, y)) return back(cameFrom, cell, start, columns);
        for (const [dx, dy] of AROUND) {
            const next = (y + dy) * columns + x + dx;
            if (cameFrom.has(next) || !field.isFree(x + dx, y + dy)) continue;
            cameFrom.set(next, cell);
            queue.push(next);
        }
    }
    return [];
}

function back(cameFrom: ReadonlyMap<number, number>, end: number, start: number, columns: number): Spot[] {
    const way: Spot[] = [];
    for (let cell = end; cell !== start; cell = cameFrom.get(cell) ?? start)
        way.unshift({ x: cell % columns, y: Math.floor(cell / columns) });
    return way;
}
