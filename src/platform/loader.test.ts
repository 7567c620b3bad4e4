import { afterEach, expect, it, vi } from 'vitest';
import { clock } from './clock';
import { loader } from './loader';

afterEach(() => vi.unstubAllGlobals());

it('waits for a picture as long as something of it arrives', async () => {
    const { readable, writable } = new TransformStream<Uint8Array>();
    const line = writable.getWriter();
    vi.stubGlobal('createImageBitmap', async ({ size }: Blob) => size);
    vi.stubGlobal('fetch', async (_url: string, { signal }: RequestInit) => {
        signal?.addEventListener('abort', () => line.abort(signal.reason));
        return new Response(readable);
    });
    const picture = loader.image('large.png');
    for (let piece = 0; piece < 3; piece++) {
        await line.write(new Uint8Array(1)).catch(() => {}); // given up
        await new Promise(resolve => setImmediate(resolve));
        clock.advance(15_000);
    }
    await line.close().catch(() => {});
    await new Promise(resolve => setImmediate(resolve));
    clock.advance(1000);
    expect(await picture).toBe(3);
});
