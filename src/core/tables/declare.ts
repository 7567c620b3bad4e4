import type { Numbers } from '../text/lists';

/**
 * How tables are declared: the keys from the outermost in, then the columns with the value that means "not set",
 * 0 for a number and '' for a text. The row types follow from these values.
 * "(assumed)" in a comment: no operator's table has confirmed this name, or all names of the table.
 */
export type Columns = Record<string | number, string | number | Numbers>;

interface TableDef<K extends readonly string[], C extends Columns, S extends 'rows' | 'lists' | 'texts'> {
    keys: K;
    columns: C;
    shape: S;
}

/** A column that holds numbers in some rows and texts in others; it is left as it stands. */
export const mixed: string | number = Number.NaN;

/** A column that holds numbers joined by "#", such as the prices of the first, second and third one. */
export const numbers = '' as Numbers;

/** One row under the last key. */
export const rows = <const K extends readonly string[], const C extends Columns>(
    keys: K,
    columns: C,
): TableDef<K, C, 'rows'> => ({ keys, columns, shape: 'rows' });

/** A list of rows under the last key. */
export const lists = <const K extends readonly string[], const C extends Columns>(
    keys: K,
    columns: C,
): TableDef<K, C, 'lists'> => ({ keys, columns, shape: 'lists' });

/** One text under each key. */
export const texts = <const K extends string>(key: K): TableDef<readonly [K], Record<never, never>, 'texts'> => ({
    keys: [key],
    columns: {},
    shape: 'texts',
});
