import { js_gameVars } from '#front/settings';
import { inTime } from '#platform/inTime';
import { readBytes } from '#platform/loader';
import { storage } from '#platform/storage';

/** The list of the client's scripts that a development build writes. */
export interface ScriptList {
    game?: string[];
}

/** How long the client's scripts are together: as they were last time, at first about this. */
const SIZE_KEY = 'client_size';
const USUAL_SIZE = 3 << 20;
/** The scripts that a script can't run without. */
const IMPORT = /\b(?:from|import)\s*["'](\.{1,2}\/[^"']+)["']/g;

/** Scripts that need not be read again before they run. */
const compiled = new Set<string>();

/** Only these make a version: it becomes part of an address from which code is run. */
export const isVersion = (text: string): boolean => /^[A-Za-z0-9.-]+$/.test(text);

/** The full address of a script of ours, on the page's own origin or on the content server; `null`: it is elsewhere. */
export function scriptAddress(name: string): string | null {
    const { cdnServer = '' } = js_gameVars;
    const { baseURI } = document;
    try {
        const address = new URL(cdnServer + name, baseURI);
        const origins = [new URL(baseURI).origin, new URL(cdnServer, baseURI).origin];
        return origins.includes(address.origin) ? address.href : null;
    } catch {
        return null;
    }
}

/** Loads a script with all that it imports and runs it; `progress` hears which part has arrived. Throws when it can't be had. */
export async function runScript(address: string, progress: (part: number) => void): Promise<void> {
    if (!compiled.delete(address)) {
        const expected = Number(storage.get(SIZE_KEY)) || USUAL_SIZE;
        let received = 0;
        await readScripts(address, script =>
            readBytes(script, length => {
                received += length;
                progress(Math.min(0.99, received / expected));
            }),
        );
        storage.set(SIZE_KEY, String(received));
    }
    await inTime(import(/* @vite-ignore */ address)); // the browser has kept the files
}

/** Reads a script with all that it imports and lets the browser compile what it has kept, without running it. */
export async function compileScript(address: string, read: (script: string) => Promise<Uint8Array>): Promise<void> {
    let isWhole = true;
    const imported = await readScripts(address, script =>
        read(script).catch(error => {
            isWhole = false;
            throw error;
        }),
    );
    if (!isWhole) return; // some browsers never ask again for a script that they could not have
    for (const href of imported)
        document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
    compiled.add(address);
}

/** Answers the addresses of all that the script imports. */
async function readScripts(address: string, read: (script: string) => Promise<Uint8Array>): Promise<readonly string[]> {
    const asked = new Set<string>();
    const load = async (script: string): Promise<void> => {
        if (asked.has(script)) return;
        asked.add(script);
        const text = new TextDecoder().decode(await read(script));
        const imported = [...text.matchAll(IMPORT)].map(([, name = '']) => new URL(name, script).href);
        await Promise.all(imported.map(one => load(one).catch(unlessStalled)));
    };
    await load(address);
    return [...asked].slice(1);
}

/** What is truly missing shows when the script runs; what never arrives would hold that up for ever. */
function unlessStalled(error: unknown): void {
    if (error instanceof Error && error.name === 'AbortError') throw error;
}
