import type { Feature } from './feature';

/** Every feature of the practice world, found by its place: nobody keeps a list of them. */
const FILES = import.meta.glob<{ default: Feature }>('../features/*/server.ts', { eager: true });

let known: readonly Feature[] | undefined;

/** Asked for only while the world runs: features use the modules that ask for them. */
export const features = (): readonly Feature[] => {
    known ??= Object.values(FILES).map(file => file.default);
    return known;
};

/** The entries that features have under this name. */
export const ofFeatures = <K extends 'ladders' | 'uses' | 'stores'>(name: K): NonNullable<Feature[K]> =>
    joined<Feature[K]>(
        name,
        features().map(one => one[name]),
    );

/** All entries in one table. Each belongs to one place: of two, one would never be heard of again. */
export function joined<T extends object | undefined>(what: string, tables: readonly T[]): NonNullable<T> {
    const all: object = {};
    for (const table of tables) {
        const twice = Object.keys(table ?? {}).find(key => key in all);
        if (twice) throw new Error(`Two places of the practice world have an entry ${twice} in ${what}: join them.`);
        Object.assign(all, table);
    }
    return all as NonNullable<T>;
}
