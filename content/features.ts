import { TABLES, type TableName } from '#core/tables/Row';
import type { Content } from './feature';
import type { Written } from './tables/table';

/** Every feature's rows, found by their place: nobody keeps a list of them. */
const FILES = import.meta.glob<{ default: () => Content }>('../practice/features/*/content.ts', { eager: true });

let written: readonly Content[] | undefined;
const contents = (): readonly Content[] => {
    written ??= Object.values(FILES).map(file => file.default());
    return written;
};

type Entries<T> = [key: string, entry: NonNullable<T>[keyof NonNullable<T>]][];

/** What all features have under this name, entry by entry. */
export const ofFeatures = <K extends Exclude<keyof Content, 'tables' | 'townsfolk'>>(name: K): Entries<Content[K]> =>
    contents().flatMap(one => Object.entries(one[name] ?? {}) as Entries<Content[K]>);

export const newTownsfolk = () => contents().flatMap(({ townsfolk = [] }) => townsfolk);

type Node = Record<string, unknown>;

/** Puts the rows of `more` into a table with so many keys. */
function merge(own: Node, more: Node, keys: number): Node {
    const merged = { ...own };
    for (const [key, entry] of Object.entries(more))
        merged[key] = keys > 1 && key in own ? merge(own[key] as Node, entry as Node, keys - 1) : entry;
    return merged;
}

/** Rows, things, people and activities that two features claim: one of them would be lost. */
export function clashes(): string[] {
    const owners = new Map<string, number>();
    const claim = (at: number, what: string): string[] => {
        const isTaken = owners.has(what) && owners.get(what) !== at;
        owners.set(what, at);
        return isTaken ? [what] : [];
    };
    const keysOf = (rows: Node, keys: number): string[] =>
        Object.entries(rows).flatMap(([key, entry]) =>
            keys > 1 ? keysOf(entry as Node, keys - 1).map(rest => `${key}/${rest}`) : [key],
        );
    return contents().flatMap(({ tables = {}, things = {}, activities = {}, townsfolk = [] }, at) => [
        ...(Object.entries(tables) as [TableName, Node][]).flatMap(([name, rows]) =>
            keysOf(rows, TABLES[name].keys.length).flatMap(key => claim(at, `${name} ${key}`)),
        ),
        ...Object.keys(things).flatMap(id => claim(at, `thing ${id}`)),
        ...Object.keys(activities).flatMap(id => claim(at, `activity ${id}`)),
        ...townsfolk.flatMap(({ id }) => claim(at, `townsman ${id}`)),
    ]);
}

/** The tables with the rows of all features. */
export function withFeatures<T extends { [N in TableName]?: unknown }>(
    tables: T,
): T & { [N in Exclude<TableName, keyof T>]?: Written<N> } {
    const all: Partial<Record<TableName, Node>> = { ...tables } as Partial<Record<TableName, Node>>;
    for (const { tables: more = {} } of contents())
        for (const [name, rows] of Object.entries(more) as [TableName, Node][])
            all[name] = merge(all[name] ?? {}, rows, TABLES[name].keys.length);
    return all as T & { [N in Exclude<TableName, keyof T>]?: Written<N> };
}
