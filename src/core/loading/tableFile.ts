import { cm } from '../cm';
import { TABLES } from '../tables/Row';
import { beginOfObject, entriesOf, readEntries, readJson } from './json';
import { lazyTable } from './lazyTable';
import { isTable, readTable } from './readTable';

/** Table -> its JSON. */
export type TableFile = ReadonlyMap<string, Uint8Array>;

/** Of tables with so many bytes only the rows that somebody asks for are read; others are read sooner than searched. */
const LARGE = 100_000;

export function cutFile(bytes: Uint8Array): TableFile {
    const tables = new Map<string, Uint8Array>();
    for (const [name, from, to] of entriesOf(bytes, 'Tables')) tables.set(name, bytes.subarray(from, to));
    return tables;
}

export function readTableFrom(name: string, json: Uint8Array): unknown {
    const title = `Table ${name}`;
    if (!isTable(name)) return readJson(json, title);
    const read = (value: unknown): object => readTable(name, value) as object;
    const isSearched = json.length >= LARGE && TABLES[name].keys.length > 0 && beginOfObject(json) >= 0; // lists have no keys
    if (!isSearched) return read(readEntries(json, title));
    return lazyTable(title, json, read, (table, rows) => {
        if (cm[name] === table) Object.assign(cm, { [name]: rows });
    });
}
