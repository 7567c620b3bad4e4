import { TABLES, type TableName } from '../tables/Row';

type Json = Record<string, unknown>;

const isObject = (value: unknown): value is Json => typeof value === 'object' && value !== null;

/** Gives a row every column that its table declares, each as the number or the text that it is declared as. */
function readRow(from: Json, columns: readonly (readonly [name: string, unset: string | number])[]): Json {
    for (const [name, unset] of columns) {
        const value = from[name];
        if (value === undefined || value === null) from[name] = unset === 0 ? 0 : '';
        else if (unset === 0) {
            if (typeof value !== 'number') from[name] = Number(value) || 0;
        } else if (unset === '' && typeof value !== 'string') from[name] = String(value);
    }
    return from;
}

/**
 * Makes a table file's value a table: rows with all their columns. What is no row, or stands where another key should be,
 * is left out.
 */
export function readTable(name: TableName, value: unknown): unknown {
    const { keys, columns, shape } = TABLES[name];
    const declared = Object.entries(columns);
    if (shape === 'texts') return isObject(value) ? value : {};
    const read = (from: unknown, depth: number): unknown => {
        if (depth === keys.length) {
            if (shape === 'lists')
                return Object.values(isObject(from) ? from : {})
                    .filter(isObject)
                    .map(row => readRow(row, declared));
            return isObject(from) ? readRow(from, declared) : undefined;
        }
        if (!isObject(from)) return undefined;
        for (const [key, inner] of Object.entries(from)) {
            const made = read(inner, depth + 1);
            if (made === undefined) delete from[key];
            else from[key] = made;
        }
        return from;
    };
    return read(value, 0) ?? (keys.length > 0 ? {} : []);
}

export const isTable = (name: string): name is TableName => name in TABLES;
