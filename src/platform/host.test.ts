import { zipSync } from 'fflate';
import { afterEach, expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { PageFiles } from '#platform/files';
import { webAddress } from '#platform/host';
import { http } from '#platform/http';
import { log } from '#platform/log';
import { native } from '#platform/native';
import { qrTexture } from '#platform/qr';
import { storage } from '#platform/storage';
import { files } from '../../tests/harness/files';

afterEach(() => vi.unstubAllGlobals());

it('keeps texts for this visit where the browser refuses', () => {
    const old = new Map([['volume', '70']]);
    vi.stubGlobal('localStorage', {
        getItem: (key: string) => old.get(key) ?? null,
        setItem: () => {
            throw new Error('QuotaExceededError');
        },
        removeItem: (key: string) => old.delete(key),
    });
    expect([storage.get('volume'), storage.get('name')]).toEqual(['70', null]);
    storage.set('volume', '30');
    expect(storage.get('volume')).toBe('30');
    storage.remove('volume');
    expect(storage.get('volume')).toBeNull();
});

it('unpacks an archive into a folder and removes the folder again', async () => {
    const disk = new PageFiles();
    disk.write('files/zip/1.zip', zipSync({ '0config.json': new TextEncoder().encode('{"a":"三"}') }));
    await disk.unzip('files/zip/1.zip', 'files/cfg');
    disk.write('files/version.txt', '1#2');
    expect([disk.readText('files/cfg/0config.json'), disk.exists('files/cfg')]).toEqual(['{"a":"三"}', true]);
    disk.remove('files/cfg');
    expect([disk.exists('files/cfg'), new PageFiles().readText('files/version.txt')]).toEqual([false, '1#2']);
});

it('gives the answer of a request, or nothing when it fails or takes too long', async () => {
    files.set('list.json', '[1,2]');
    const answers: unknown[] = [];
    const ask = (address: string): Promise<void> =>
        new Promise(done =>
            http.json(address, answer => {
                answers.push(answer);
                done();
            }),
        );
    await ask('http://localhost/list.json');
    await ask('http://localhost/none.json?token=secret');
    vi.stubGlobal('fetch', (_: string, { signal }: RequestInit) => {
        return new Promise((_, reject) => signal?.addEventListener('abort', () => reject(new Error('aborted'))));
    });
    const slow = ask('http://localhost/slow');
    clock.advance(15_000);
    await slow;
    expect(answers).toEqual([[1, 2], null, null]);
    expect(log.lines.join()).not.toContain('secret');
});

it('talks to the phone app by name, and does nothing without one', () => {
    expect([native.send('ReqLogin', 'ResLogin'), native.safeArea()]).toEqual([false, null]);
    const sent: string[][] = [];
    vi.stubGlobal('Android', {
        send: (...request: string[]) => sent.push(request),
        getSafeArea: () => '0.04,0,0.02,0',
    });
    const heard: string[] = [];
    native.on('ResLogin', text => heard.push(text));
    expect([native.send('ReqLogin', 'ResLogin'), native.safeArea()]).toEqual([true, [0.04, 0, 0.02, 0]]);
    window.nativeCallback?.('ResLogin', 'name:token');
    expect([sent, heard]).toEqual([[['ReqLogin', 'ResLogin']], ['name:token']]);
});

it.each([
    ['https://pay.example/a?b=1', 'https://pay.example/a?b=1'],
    ['help.html', 'http://localhost/help.html'],
    ['javascript:alert(1)', null],
    ['data:text/html,<script>alert(1)</script>', null],
])('takes %s for the web page %s', (address, page) => expect(webAddress(address)).toBe(page));

it('draws a QR code that grows with its text', () => {
    const draw = (text: string): number[] => {
        const { source, width } = qrTexture(text, 200, 'L', 12);
        return [source.pixelWidth, Math.round(width)];
    };
    expect(draw('https://pay.example')).toEqual([3 * (65 + 8), 200]); // type 12: 65 cells and the margin
    expect(draw(`https://pay.example/${'x'.repeat(400)}`)).toEqual([3 * (69 + 8), 200]);
});
