import type { MapCells } from './loading/mapFiles';
import { type Row, TABLES, type Table, type TableName } from './tables/Row';

/** The tables by name. A table that the content lacks is empty. */
export type Tables = { -readonly [N in TableName]: Table<N> };

interface Extras {
    /** Map id -> its block of the map pack. */
    mapDatas: Record<number, Uint8Array>;
    /** The pictures of the cells of the map that is open, where it is drawn from cells. */
    originalData: MapCells | null;
    /** Values for the namespace `constants` (assumed). */
    constants: Record<string, unknown>;
    getMonsterConfig(monsterId: number): Row<'monster'> | null;
}

const emptyTables = () =>
    Object.fromEntries(Object.entries(TABLES).map(([name, table]) => [name, table.keys.length > 0 ? {} : []]));

/** Every configuration table: `cm.store[7]`. Rows stand in ascending order; never sort or change them in place. */
export const cm: Tables & Extras = {
    ...(emptyTables() as Tables),
    mapDatas: {},
    originalData: null,
    constants: {},
    getMonsterConfig: monsterId => cm.monster[monsterId] ?? null,
};

/** Puts a table into `cm` that is read when somebody asks for it: most are never needed, and large ones take long. */
export function putTable(name: string, read: () => unknown): void {
    const common = { configurable: true, enumerable: true };
    const set = (value: unknown): void => void Object.defineProperty(cm, name, { ...common, value, writable: true });
    const get = (): unknown => {
        set(read());
        return Reflect.get(cm, name);
    };
    Object.defineProperty(cm, name, { ...common, get, set });
}
