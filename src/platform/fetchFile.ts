import { clock } from './clock';

/** A fetch is given up when nothing arrives for so long. */
export const STALLED = 20_000;

/**
 * Fetches a file at this very address and answers what `read` takes from it; `arrived` hears the length of each piece.
 * Throws when it can't be had, stalls, or is broken off by `control`.
 */
export async function fetchFile<T>(
    url: string,
    read: (response: Response) => Promise<T>,
    arrived: (length: number) => void = () => {},
    control = new AbortController(),
    priority: RequestPriority = 'auto',
): Promise<T> {
    const wait = () => clock.after(STALLED, () => control.abort());
    let timer = wait();
    const hear = (length: number): void => {
        arrived(length);
        clock.cancel(timer);
        timer = wait();
    };
    try {
        const response = await fetch(url, { signal: control.signal, priority });
        if (!response.ok) throw new Error(`status ${response.status}`);
        // the browser itself puts the pieces together, which takes it less than scripts
        const [file] = await Promise.all([read(response.clone()), listen(response, hear)]);
        return file;
    } finally {
        clock.cancel(timer);
    }
}

async function listen({ body }: Response, hear: (length: number) => void): Promise<void> {
    const reader = body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) hear(part.value.length);
}

export const readAll = async (response: Response): Promise<Uint8Array> => new Uint8Array(await response.arrayBuffer());
