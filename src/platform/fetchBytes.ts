import { clock } from './clock';

/** A fetch is given up when nothing arrives for so long. */
export const STALLED = 20_000;

/**
 * Fetches a file at this very address; `arrived` hears the length of each piece. Throws when it can't be had, stalls, or is
 * broken off by `control`.
 */
export async function fetchBytes(
    url: string,
    arrived: (length: number) => void = () => {},
    control = new AbortController(),
    priority: RequestPriority = 'auto',
): Promise<Uint8Array> {
    let timer = clock.after(STALLED, () => control.abort());
    try {
        const response = await fetch(url, { signal: control.signal, priority });
        if (!response.ok) throw new Error(`status ${response.status}`);
        if (!response.body) return new Uint8Array(await response.arrayBuffer());
        const chunks: Uint8Array[] = [];
        const reader = response.body.getReader();
        for (let part = await reader.read(); !part.done; part = await reader.read()) {
            chunks.push(part.value);
            arrived(part.value.length);
            clock.cancel(timer);
            timer = clock.after(STALLED, () => control.abort());
        }
        return join(chunks);
    } finally {
        clock.cancel(timer);
    }
}

function join(chunks: Uint8Array[]): Uint8Array {
    const [first] = chunks;
    if (first && chunks.length === 1) return first;
    const all = new Uint8Array(chunks.reduce((length, chunk) => length + chunk.length, 0));
    let at = 0;
    for (const chunk of chunks) {
        all.set(chunk, at);
        at += chunk.length;
    }
    return all;
}
