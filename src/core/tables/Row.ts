import type { Dict } from '../Dict';
import type { Numbers } from '../text/lists';
import { activities } from './activities';
import { bosses } from './bosses';
import { character } from './character';
import { crossserver } from './crossserver';
import { draws } from './draws';
import { growth } from './growth';
import { screen } from './interface';
import { items } from './items';
import { social } from './social';
import { store } from './store';
import { system } from './system';
import { tasks } from './tasks';
import { world } from './world';

/** Every table of `cm` with its keys and columns. */
export const TABLES = {
    ...activities,
    ...bosses,
    ...character,
    ...crossserver,
    ...draws,
    ...growth,
    ...items,
    ...screen,
    ...social,
    ...store,
    ...system,
    ...tasks,
    ...world,
};

export type TableName = keyof typeof TABLES;

type Cell<V> = [Numbers] extends [V] ? Numbers : V extends string ? string : number;

/** One row of a table. Every column is there: 0 or '' means "not set". */
export type Row<N extends TableName> = {
    -readonly [C in keyof (typeof TABLES)[N]['columns']]: Cell<(typeof TABLES)[N]['columns'][C]>;
};

type Nested<K extends readonly string[], V> = K extends readonly [string, ...infer Rest extends readonly string[]]
    ? Dict<Nested<Rest, V>>
    : V;

type Entry<N extends TableName> = (typeof TABLES)[N]['shape'] extends 'rows'
    ? Row<N>
    : (typeof TABLES)[N]['shape'] extends 'lists'
      ? Row<N>[]
      : string;

/** A whole table: its entries under all its keys, in ascending order. */
export type Table<N extends TableName> = Nested<(typeof TABLES)[N]['keys'], Entry<N>>;

/** The values of a row in which nothing is set. */
export const blankRow = (name: TableName): Record<string, string | number> =>
    Object.fromEntries(Object.entries(TABLES[name].columns).map(([column, unset]) => [column, unset === 0 ? 0 : '']));

/** A row with the given columns and all others not set: `row('store', { id: 7, singleLimit: '1#10' })`. */
export function row<N extends TableName>(name: N, columns: Partial<Row<N>> = {}): Row<N> {
    return { ...(blankRow(name) as Row<N>), ...columns };
}
