/** The content server's list: name of a file -> its hash and size. */
export type Manifest = Record<string, { v: string; s: number }>;

/** Whether an address names its server. */
export const isRemotePath = (address: string): boolean => /^(https?:)?\/\//.test(address);

/** The content server keeps each listed file under its hash and size, so no cache holds an old one. */
export function contentAddress(name: string, server: string, manifest?: Manifest): string {
    const file = manifest?.[name];
    if (!file) return isRemotePath(name) ? name : server + name;
    const [extension = ''] = /\.[^./]*$/.exec(name) ?? []; // map packs have none
    return `${server}resource/${file.v.slice(0, 2)}/${file.v}_${file.s}${extension}`;
}

/** The tables are shared out over so many files. */
export const TABLE_FILES = 6;

/** The name of a file with tables. `query` ends it, and is another one for new tables. */
export const tableFile = (file: number, version: string, query = ''): string =>
    `resource/data/${file}config${version}.json${query}`;
