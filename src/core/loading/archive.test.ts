import { deflateSync } from 'node:zlib';
import { zipSync } from 'fflate';
import { afterEach, expect, it } from 'vitest';
import { PageFiles } from '#platform/files';
import { useHost } from '#platform/host';
import { files } from '../../../tests/harness/files';
import { openScreen } from '../../../tests/harness/screen';
import { cm } from '../cm';
import { provide } from '../late';
import { js_gameVars } from '../settings';
import { ConfigManager } from './ConfigManager';

afterEach(() => {
    js_gameVars.isWX = false;
});

it("starts in a mini-game host with the tables' archive, later without it, and fetches the next version's", async () => {
    await openScreen();
    provide({ gcm: { addWinNum() {}, triggerGC() {} } });
    const disk = new PageFiles();
    const asked: string[] = [];
    const fetched: string[] = [];
    const fetchArchive = (version: string, id: number): void => {
        const tables = new TextEncoder().encode(JSON.stringify({ lang: { [id]: 'text' } }));
        disk.write(`files/zip/${version}.zip`, zipSync({ '0config.json': tables }));
    };
    useHost({ files: disk, dialog: async ({ text }) => asked.push(text) > 0 });
    Object.assign(globalThis, { platform: { downLoadCfgZip: () => fetchArchive(String(fetched.push('2') + 1), 3) } });
    Object.assign(js_gameVars, { isWX: true, zipFilePath: 'zip', targetPath: 'cfg', cfgTotalCount: 1 });
    const start = async (version: string): Promise<unknown> => {
        files.set(`resource/data/map${version}`, deflateSync(Buffer.alloc(2)));
        Object.assign(cm, { lang: {} });
        js_gameVars.cdn_version = version;
        await ConfigManager.Instance.initConfigItems();
        return cm.lang;
    };
    fetchArchive('1', 7);
    expect(await start('1')).toEqual({ 7: 'text' });
    expect(disk.exists('files/zip')).toBe(false);
    js_gameVars.wxVersionTxt = '?v=2#1'; // the front has found new files, but no new tables
    expect(await start('1')).toEqual({ 7: 'text' });
    expect([asked, fetched, disk.readText('files/version.txt')]).toEqual([[], [], '?v=2#1']);
    expect(await start('2')).toEqual({ 3: 'text' });
    expect([asked.length, fetched.length]).toEqual([1, 1]);
});
