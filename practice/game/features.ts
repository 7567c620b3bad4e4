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
export const ofFeatures = <K extends 'ladders' | 'uses'>(name: K): NonNullable<Feature[K]> =>
    Object.assign({}, ...features().map(one => one[name]));
