import { readFileSync } from 'node:fs';

/** What the content server holds in this test, by path; anything else is read from the project's folder. */
export const files = new Map<string, Buffer | string>();

/** Every path that was asked for, in order. */
export const asked: string[] = [];

/** The file behind an address of the page, or `null`. */
export function readFile(address: string): Buffer | null {
    const { host, pathname } = new URL(address, 'http://localhost/');
    const path = decodeURIComponent(pathname.slice(1));
    if (host !== 'localhost') return null;
    asked.push(path);
    const file = files.get(path);
    if (file !== undefined) return Buffer.from(file);
    try {
        return readFileSync(path);
    } catch {
        return null;
    }
}
