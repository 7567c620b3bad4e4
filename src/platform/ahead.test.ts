/*
 * Checks how files fetched ahead are joined, handed over, fetched again and forgotten. `fetch` is
 * replaced by one that puts its requests into `requests`, in the order they were made, where each
 * waits until a test answers it.
 */
import { afterEach, expect, it, vi } from 'vitest';
import { ahead } from './ahead';
import { clock } from './clock';
import { readBytes } from './loader';

interface Request {
    url: string;
    answer(status?: number, body?: BodyInit): void;
    signal?: AbortSignal | null;
}

const requests: Request[] = [];
vi.stubGlobal(
    'fetch',
    (url: string, { signal }: RequestInit) =>
        new Promise<Response>((resolve, reject) => {
            signal?.addEventListener('abort', () => reject(signal.reason));
            requests.push({
                url,
                signal,
                answer: (status = 200, body = 'body') => resolve(new Response(body, { status })),
            });
        }),
);

afterEach(() => {
    ahead.forget();
    requests.length = 0;
});

it('joins a request that is under way, and hands a file over once', async () => {
    void ahead.fetch('a');
    const arrived = vi.fn();
    const joined = readBytes('a', arrived);
    // The reader above has taken 'a', so this gives `null` without a request; if it joined
    // instead, it would wait for an answer that comes later.
    await ahead.fetch('a'); // somebody has it already
    requests[0]?.answer();
    expect([(await joined).length, arrived.mock.calls]).toEqual([4, [[4]]]);
    readBytes('a').catch(() => {}); // never answered
    await Promise.resolve();
    expect(requests.map(({ url }) => url)).toEqual(['a', 'a']);
});

it('fetches what failed as if nobody had tried', async () => {
    void ahead.fetch('a');
    const joined = readBytes('a');
    requests[0]?.answer(500);
    // The 500 becomes `null` in `ahead`, and the reader then asks by itself, some promise steps
    // later.
    await vi.waitFor(() => expect(requests).toHaveLength(2));
    requests[1]?.answer();
    expect(await joined).toHaveLength(4);
});

it('keeps nothing for long, and breaks off only what nobody has joined', async () => {
    const files = ['old', 'wrong', 'joined'].map(url => ahead.fetch(url));
    requests[0]?.answer();
    await files[0];
    const joined = readBytes('joined');
    await Promise.resolve();
    ahead.forget(true);
    // 'old' has arrived but still lies in `ahead`, so its signal is aborted too, without effect;
    // 'joined' left the map when it was taken, so `forget` can't reach it.
    expect(requests.map(({ signal }) => signal?.aborted)).toEqual([true, true, false]);
    requests[2]?.answer();
    expect(await joined).toHaveLength(4);

    const fetched = ahead.fetch('b');
    requests[3]?.answer();
    await fetched;
    // Longer than the 180 s for which `ahead` keeps a file that has come, so reading 'b' makes a
    // fifth request.
    clock.advance(200_000);
    readBytes('b').catch(() => {});
    await Promise.resolve();
    expect(requests).toHaveLength(5);
});

it('lets a file be joined that has been under way for minutes', async () => {
    void ahead.fetch('long');
    const { readable, writable } = new TransformStream<Uint8Array>();
    const line = writable.getWriter();
    requests[0]?.answer(200, readable);
    // 26 pieces, 15 s apart, make 390 s: past two rounds of forgetting, yet each gap is below the
    // 20 s after which a fetch counts as stalled.
    for (let piece = 0; piece < 26; piece++) {
        await line.write(new Uint8Array(1));
        // Lets the piece be heard, which restarts the stall timer, before time moves on.
        await new Promise(resolve => setImmediate(resolve));
        clock.advance(15_000);
    }
    const joined = readBytes('long');
    await Promise.resolve();
    expect(requests).toHaveLength(1);
    await line.close();
    expect(await joined).toHaveLength(26);
});
