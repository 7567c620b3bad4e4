import type { Dict } from '../Dict';
import { type Entry, entriesOf, readEntries, readJson } from './json';

/** Who has no weapon or an empty slot asks for this row, which mostly isn't there: the whole table would be searched for it. */
const NOTHING = '0';
/** Where so many rows come in their order, row 0 can only be the first. */
const FIRST = 16;

/**
 * A table whose entries are read one by one, when somebody asks for them. For who goes through it all of them are read, and
 * `whole` hears what can take its place. `read` makes a table of what JSON holds, `name` is for the log.
 */
export function lazyTable(
    name: string,
    json: Uint8Array,
    read: (value: unknown) => object,
    whole: (table: object, rows: object) => void,
): object {
    const places = new Map<string, Entry>();
    const rest = entriesOf(json, name);
    let isWhole = false;
    let isOrdered: boolean | undefined;

    const readOn = (): boolean => {
        const next = rest.next().value;
        if (next) places.set(next[0], next);
        return next !== undefined;
    };
    const find = (key: string): Entry | undefined => {
        if (key === NOTHING) {
            while (places.size < FIRST && readOn());
            isOrdered ??= isAscending([...places.keys()].slice(0, FIRST));
        }
        if (key !== NOTHING || !isOrdered) while (!places.has(key) && readOn());
        return places.get(key);
    };
    const readAll = (rows: Dict<unknown>): Dict<unknown> => {
        if (isWhole) return rows;
        isWhole = true;
        const asked = { ...rows }; // whoever has one of them keeps it
        for (const key of Object.keys(asked)) delete rows[key]; // else it would come before the others
        Object.assign(rows, read(readEntries(json, name)), asked);
        places.clear();
        whole(table, rows);
        return rows;
    };
    const table = new Proxy<Dict<unknown>>(
        {},
        {
            get(rows, key) {
                const row: unknown = Reflect.get(rows, key);
                if (row !== undefined || isWhole || typeof key !== 'string') return row;
                const place = find(key);
                if (place) {
                    const entry = readJson(json.subarray(place[1], place[2]), `${name}, ${key}`);
                    Object.assign(rows, read({ [key]: entry }));
                }
                return Reflect.get(rows, key);
            },
            has: (rows, key) => key in readAll(rows),
            ownKeys: rows => Reflect.ownKeys(readAll(rows)),
            getOwnPropertyDescriptor: (rows, key) => Reflect.getOwnPropertyDescriptor(readAll(rows), key),
            deleteProperty: (rows, key) => Reflect.deleteProperty(readAll(rows), key),
        },
    );
    return table;
}

const isAscending = (keys: readonly string[]): boolean =>
    keys.every((key, at) => at === 0 || Number(key) > Number(keys[at - 1]));
