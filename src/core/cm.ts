import { TABLES, type Table, type TableName } from './tables/Row';

/** The tables by name. A table that the content lacks is empty. */
export type Tables = { -readonly [N in TableName]: Table<N> };

const emptyTables = () =>
    Object.fromEntries(Object.entries(TABLES).map(([name, table]) => [name, table.keys.length > 0 ? {} : []]));

/** Every configuration table: `cm.store[7]`. Rows stand in ascending order; never sort or change them in place. */
export const cm = emptyTables() as Tables;
