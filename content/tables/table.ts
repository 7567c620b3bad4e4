import type { Row, TABLES, TableName } from '#core/tables/Row';

type Keyed<K, V> = K extends readonly [string, ...infer Rest] ? Record<string | number, Keyed<Rest, V>> : V;

type Entry<N extends TableName> = (typeof TABLES)[N]['shape'] extends 'rows'
    ? Partial<Row<N>>
    : (typeof TABLES)[N]['shape'] extends 'lists'
      ? Partial<Row<N>>[]
      : string;

/** A table as it is written: rows hold the columns that are set. */
export type Written<N extends TableName> = Keyed<(typeof TABLES)[N]['keys'], Entry<N>>;

/** Checks what is written for a table of the client. */
export const table = <N extends TableName>(_name: N, entries: Written<N>): Written<N> => entries;
