import type { Dict } from './Dict';

/** The rows by one of their numbers, each group in its order. */
export function groupBy<T>(rows: readonly T[], keyOf: (row: T) => number): Dict<T[]> {
    const groups: Dict<T[]> = {};
    for (const row of rows) {
        const group = groups[keyOf(row)] ?? [];
        group.push(row);
        groups[keyOf(row)] = group;
    }
    return groups;
}
