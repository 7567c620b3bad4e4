/** Entries by number or text; a `Long` is a key by its `toString()`. A missing entry is `undefined`. */
export type Dict<T> = Record<string | number, T>;
