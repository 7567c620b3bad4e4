import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { runScript } from './clientScript';

afterEach(() => vi.unstubAllGlobals());

const settled = (): Promise<void> => new Promise(resolve => setTimeout(resolve, 20));

it.each([
    { fault: 'lacks a part of which nothing arrives', address: 'http://localhost/main.js', after: 20_000 },
    { fault: 'the browser never runs', address: 'data:text/javascript,await new Promise(() => {})', after: 30_000 },
])('gives up a script that $fault', async ({ address, after }) => {
    const silent = (signal?: AbortSignal | null): Promise<Response> =>
        new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
    vi.stubGlobal('fetch', async (url: string, { signal }: RequestInit) =>
        url.endsWith('part.js') ? silent(signal) : new Response(url.endsWith('main.js') ? 'import "./part.js"' : ''),
    );
    const failed = vi.fn();
    runScript(address, () => {}).catch(failed);
    await settled();
    clock.advance(after - 100);
    await settled();
    expect(failed).not.toHaveBeenCalled();
    clock.advance(200);
    await settled();
    expect(failed).toHaveBeenCalledOnce();
});
