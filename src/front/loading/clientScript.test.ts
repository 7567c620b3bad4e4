import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { runScript } from './clientScript';

afterEach(() => vi.unstubAllGlobals());

it('gives up a script of which nothing arrives for 20 seconds, also one that another imports', async () => {
    const silent = (signal?: AbortSignal | null): Promise<Response> =>
        new Promise((_, reject) => signal?.addEventListener('abort', () => reject(signal.reason)));
    vi.stubGlobal('fetch', async (url: string, { signal }: RequestInit) =>
        url.endsWith('main.js') ? new Response('import "./part.js"') : silent(signal),
    );
    const failed = vi.fn();
    runScript('http://localhost/main.js', () => {}).catch(failed);
    await new Promise(resolve => setTimeout(resolve, 20));
    clock.advance(19_900);
    await new Promise(resolve => setTimeout(resolve, 5));
    expect(failed).not.toHaveBeenCalled();
    clock.advance(200);
    await new Promise(resolve => setTimeout(resolve, 5));
    expect(failed).toHaveBeenCalledOnce();
});
