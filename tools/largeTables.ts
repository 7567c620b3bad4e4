import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { FILES } from '../content/tables/files';

/** Between the keys of a row and its next copy. */
const STEP = 10_000_000;

/** Writes the sample tables of `resource/` into `folder`, with each row so many times. */
export function writeLargeTables(folder: string, version: string, times: number): void {
    for (let file = 0; file < FILES.tableFiles; file++) {
        const name = FILES.tables(file, version);
        const tables = JSON.parse(readFileSync(path.join('resource', name), 'utf8')) as Record<string, object>;
        const large = Object.entries(tables).map(([table, rows]) => [table, repeat(rows, times)]);
        mkdirSync(path.dirname(path.join(folder, name)), { recursive: true });
        writeFileSync(path.join(folder, name), JSON.stringify(Object.fromEntries(large)));
    }
}

/** Whatever has no number for a key stays as it is. */
function repeat(rows: object, times: number): object {
    if (Array.isArray(rows)) return rows;
    const entries = Object.entries(rows);
    const copies = Array.from({ length: times }, (_, copy) =>
        entries.map(([key, row]) => [moved(key, copy), withId(row, copy)]),
    );
    return Object.fromEntries(copies.reverse().flat()); // the sample's own rows win over copies of others
}

const moved = (key: string, copy: number): string =>
    key.replace(/^\d+/, number => String(Number(number) + copy * STEP));

/** Rows of `item` are lists, which begin with the id. */
function withId(row: unknown, copy: number): unknown {
    if (typeof row !== 'object' || row === null) return row;
    const column = Array.isArray(row) ? '0' : 'id';
    const id: unknown = Reflect.get(row, column);
    if (typeof id !== 'number') return row;
    return Object.assign(Array.isArray(row) ? [...row] : { ...row }, { [column]: id + copy * STEP });
}
