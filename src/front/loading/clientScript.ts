import { js_gameVars } from '#front/settings';
import { log } from '#platform/log';

/** Roughly what a script takes whose size nobody tells. */
const USUAL_SIZE = 6 << 20;
/** Packed scripts grow by about this when they are unpacked. */
const UNPACKED = 4;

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

/**
 * Loads a script and runs it. `progress` hears which part has arrived; `size`: its length in bytes, if it is known.
 * Throws when it can't be had.
 */
export async function runScript(address: string, progress: (part: number) => void, size = 0): Promise<void> {
    await download(address, progress, size); // the browser keeps it, so that running it loads nothing twice
    await import(/* @vite-ignore */ address);
}

async function download(address: string, progress: (part: number) => void, size: number): Promise<void> {
    const response = await fetch(address);
    if (!response.ok) throw new Error(`status ${response.status}`);
    const reader = response.body?.getReader();
    if (!reader) return;
    const packed = response.headers.get('content-encoding') ? UNPACKED : 1;
    const expected = size || Number(response.headers.get('content-length')) * packed || USUAL_SIZE;
    let received = 0;
    for (let piece = await reader.read(); !piece.done; piece = await reader.read()) {
        received += piece.value.length;
        progress(Math.min(0.99, received / expected));
    }
    log.info(`Loaded the client: ${Math.round(received / 1024)} kB`);
}
