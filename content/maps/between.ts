import type { Spot } from './plan';

/** `count` places from one to another, both included. */
export const between = ([x, y]: Spot, [toX, toY]: Spot, count: number): Spot[] =>
    Array.from({ length: count }, (_, i) => [x + ((toX - x) * i) / (count - 1), y + ((toY - y) * i) / (count - 1)]);
