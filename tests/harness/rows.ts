import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { type Row, row, TABLES, type TableName } from '#core/tables/Row';
import type { Group } from '#kit/Group';

type Some<N extends TableName> = Partial<Row<N>>;
/** Entries under the table's first key, with the columns that matter. */
export type LentRows = { [N in TableName]?: Dict<Some<N> | Some<N>[] | Dict<Some<N> | Some<N>[]>> };

/** What else is done to each lent entry: tests of scenes make its texts longer. */
export const lending = { change: (_table: string, _entry: object): void => {} };

/** For scenes: gives tables further rows, in place of those of the same keys, until the scene closes. */
export function lendRows(place: Group, rows: LentRows): void {
    for (const [key, entries] of Object.entries(rows)) {
        const name = key as TableName;
        const table = cm[name];
        const lent = Object.fromEntries(
            Object.entries(entries).map(([id, entry]) => [id, complete(name, entry, TABLES[name].keys.length)]),
        );
        lending.change(name, lent);
        Object.assign(cm, { [name]: { ...table, ...lent } });
        place.onDispose(() => Object.assign(cm, { [name]: table }));
    }
}

/** Fills in the other columns; `depth`: how many keys lead to a row. */
function complete(name: TableName, entry: object, depth: number): object {
    if (Array.isArray(entry)) return entry.map(columns => row(name, columns));
    if (depth === 1) return row(name, entry);
    return Object.fromEntries(Object.entries(entry).map(([key, inner]) => [key, complete(name, inner, depth - 1)]));
}
