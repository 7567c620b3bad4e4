import { log } from '#platform/log';
import { TABLES, type TableName } from '../tables/Row';

type Json = Record<string, unknown>;

const isObject = (value: unknown): value is Json => typeof value === 'object' && value !== null;

/** Column -> the first value that is no such number or text. */
type Misfits = Map<string, unknown>;

/** Gives a row every column that its table declares, each as the number or the text that it is declared as. */
function readRow(
    from: Json,
    columns: readonly (readonly [name: string, unset: string | number])[],
    misfits: Misfits,
): Json {
    for (const [name, unset] of columns) {
        const value = from[name];
        if (value === undefined || value === null) from[name] = unset === 0 ? 0 : '';
        else if (unset === 0) {
            if (typeof value === 'number') continue;
            const number = Number(value);
            if (Number.isNaN(number)) misfits.set(name, misfits.get(name) ?? value);
            from[name] = number || 0;
        } else if (unset === '' && typeof value !== 'string') {
            if (isObject(value)) misfits.set(name, misfits.get(name) ?? value);
            from[name] = String(value);
        }
    }
    return from;
}

/**
 * Makes a table file's value a table: rows with all their columns. What is no row, or stands where another key should be,
 * is left out. Of data in another form than declared the log has a line for each column.
 */
export function readTable(name: TableName, value: unknown): unknown {
    const { keys, columns, shape } = TABLES[name];
    const declared = Object.entries(columns);
    if (shape === 'texts') return isObject(value) ? value : {};
    const misfits: Misfits = new Map();
    let strangers = 0;
    const readOne = (from: unknown): Json | undefined => {
        const isRow = isObject(from) && (declared.some(([column]) => column in from) || !Object.keys(from).length);
        if (!isRow) strangers++;
        return isObject(from) ? readRow(from, declared, misfits) : undefined;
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
    if (strangers) log.warn(`Table ${name}: ${strangers} entries are no rows`);
    for (const [column, misfit] of misfits)
        log.warn(`Table ${name}, column ${column}: ${JSON.stringify(misfit)} is no ${columnKind(columns, column)}`);
    return table;
}

const columnKind = (columns: Readonly<Json>, column: string): string => (columns[column] === 0 ? 'number' : 'text');

export const isTable = (name: string): name is TableName => name in TABLES;
