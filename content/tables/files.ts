/** Where the tables lie below `resource/`. */
export const FILES = {
    /** The tables are spread over so many files. */
    tableFiles: 6,
    tables: (file: number, version: string): string => `data/${file}config${version}.json`,
    mapPack: (version: string): string => `data/map${version}`,
    resourceVersions: (version: string): string => `data/resourceVersion${version}.json`,
    positions: 'data/pos.json',
};
