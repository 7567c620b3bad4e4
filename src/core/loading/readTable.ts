import { log } from '#platform/log';
import { blankRow, TABLES, type TableName } from '../tables/Row';

type Json = Record<string, unknown>;

const isObject = (value: unknown): value is Json => typeof value === 'object' && value !== null;

/** Column -> the first value that is no such number or text. */
type Misfits = Map<string, unknown>;

/**
 * A row with every column that its table declares, each as the number or the text that it is declared as. Records begin as
 * copies of `blank`, so that the browser knows all of a table as one kind of object: others take it several times as long.
 */
function readRow(
    from: Json,
    columns: readonly (readonly [name: string, unset: string | number])[],
    blank: Readonly<Json>,
    misfits: Misfits,
): Json {
    const row = Array.isArray(from) ? (from as unknown as Json) : { ...blank, ...from };
    for (const [name, unset] of columns) {
        const value = row[name];
        if (value === undefined || value === null) row[name] = blank[name];
        else if (unset === 0) {
            if (typeof value === 'number') continue;
            const number = Number(value);
            if (Number.isNaN(number)) misfits.set(name, misfits.get(name) ?? value);
            row[name] = number || 0;
        } else if (unset === '' && typeof value !== 'string') {
            if (isObject(value)) misfits.set(name, misfits.get(name) ?? value);
            row[name] = String(value);
        }
    }
    return row;
}

/**
 * Makes a table file's value a table: rows with all their columns. What is no row, or stands where another key should be,
 * is left out. Of data in another form than declared the log has a line for each column.
 */
export function readTable(name: TableName, value: unknown): unknown {
    const { keys, columns, shape } = TABLES[name];
    const declared = Object.entries(columns);
    const blank = blankRow(name);
    if (shape === 'texts') return isObject(value) ? value : {};
    const misfits: Misfits = new Map();
    let strangers = 0;
    const readOne = (from: unknown): Json | undefined => {
        const isRow = isObject(from) && (declared.some(([column]) => column in from) || !Object.keys(from).length);
        if (!isRow) strangers++;
        return isObject(from) ? readRow(from, declared, blank, misfits) : undefined;
    };
    const read = (from: unknown, depth: number): unknown => {
        if (depth === keys.length) {
            if (shape !== 'lists') return readOne(from);
            return Object.values(isObject(from) ? from : {}).flatMap(row => readOne(row) ?? []);
        }
        if (!isObject(from)) {
            strangers++;
            return undefined;
        }
        for (const [key, inner] of Object.entries(from)) {
            const made = read(inner, depth + 1);
            if (made === undefined) delete from[key];
            else from[key] = made;
        }
        return from;
    };
    const table = read(value, 0) ?? (keys.length > 0 ? {} : []);
    if (strangers) log.once(`rows of ${name}`, `Table ${name}: ${strangers} entries are no rows`);
    for (const [column, misfit] of misfits)
        log.once(
            `column ${column} of ${name}`,
            `Table ${name}, column ${column}: ${JSON.stringify(misfit)} is no ${columnKind(columns, column)}`,
        );
    return table;
}

const columnKind = (columns: Readonly<Json>, column: string): string => (columns[column] === 0 ? 'number' : 'text');

export const isTable = (name: string): name is TableName => name in TABLES;
