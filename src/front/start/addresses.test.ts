import { beforeEach, expect, it, vi } from 'vitest';
import { clock } from '#platform/clock';
import { host, useHost } from '#platform/host';
import { isVersion, scriptAddress } from '../loading/clientScript';
import { Qufu, qufu } from '../qufu';
import { js_gameVars } from '../settings';
import { QufuVersionController } from './QufuVersionController';
import { VekScreenAdapter } from './VekScreenAdapter';
import { clearCache } from './versionFile';

beforeEach(() => {
    for (const key of Object.keys(js_gameVars)) delete js_gameVars[key];
    Object.assign(qufu, new Qufu());
});

it.each([
    [{}, 'qufu_resource1/assets/a.png', 'qufu_resource1/assets/a.png?v='],
    [
        { qufu_version: '5', qufuResVer: 7, cdnServer: 'https://cdn/' },
        'qufu_resource1/assets/a.png',
        'https://cdn/5qufu_resource1/t2/assets/a.png?v=7',
    ],
    [{ qufu_version: '5', qufuResVer: 7 }, 'img/a.png', 'img/a.png?v=7'],
    [{ qufuResVer: 7, cdnServer: 'https://cdn/' }, 'https://other/a.png', 'https://other/a.png'],
])('with %j a file %s lies at %s', (settings, name, address) => {
    Object.assign(js_gameVars, settings);
    if ('qufu_version' in settings) qufu.uitemplate = 't2';
    expect(new QufuVersionController().getVirtualUrl(name)).toBe(address);
});

it('keeps the stage within what the page allows, and turns a notch into units once', () => {
    const size = (width = 2400): object =>
        new VekScreenAdapter().calculateStageSize('fixedWide', width, 1080, 1280, 720);
    expect(size()).toEqual({ stageWidth: 1600, stageHeight: 720, displayWidth: 2400, displayHeight: 1080 });
    js_gameVars.gameWidth = 1500;
    expect(size()).toEqual({ stageWidth: 1500, stageHeight: 720, displayWidth: 2400, displayHeight: 1080 });
    Object.assign(js_gameVars, { isWX: 1, adaptationBang: 90, wxSystemInfo: { screenWidth: 2400 } });
    useHost({ menuButton: () => ({ left: 2120, top: 30, right: 2340, bottom: 90 }) });
    size();
    size();
    expect(js_gameVars.adaptationBang).toBe(60);
    clock.advance(2500);
    expect([js_gameVars.adaptationMenuBtn, js_gameVars.menuBtnBottom]).toEqual([200, 60]);
});

it.each([
    ['js/client.js', '', 'http://localhost/js/client.js'],
    ['js/client.js', 'https://cdn.net/v1/', 'https://cdn.net/v1/js/client.js'],
    ['//evil.net/client.js', '', null],
    ['https://evil.net/client.js', '', null],
    ['.evil.net/client.js', 'https://cdn.net', null],
    ['data:text/javascript,alert(1)', '', null],
])('runs %s with the content server "%s" from %s', (name, cdnServer, address) => {
    js_gameVars.cdnServer = cdnServer;
    expect(scriptAddress(name)).toBe(address);
});

it('takes only a version for a version', () => {
    expect(['100', '1.2-beta', '', '1/2', '1?x', '../a', '1_0', '1\n'].map(isVersion)).toEqual([
        true,
        true,
        ...Array(6).fill(false),
    ]);
});

it.each([
    { held: '?v=1#100#5', front: '5', template: '', removed: [], text: '?v=1#100#5' },
    { held: '?v=1#100#4', front: '5', template: '', removed: ['temp_qufu', 'temp_img'], text: '?v=1#100#5' },
    {
        held: '?v=1#100#5#t1',
        front: '5',
        template: 't2',
        removed: ['temp_qufu', 'temp_img', 'temp_local'],
        text: '?v=1#100#5#t2',
    },
    { held: null, front: '5', template: '', removed: ['temp_qufu', 'temp_img'], text: null },
])("clears a mini-game host's folders that hold another version: $held", ({ held, front, template, removed, text }) => {
    const gone: string[] = [];
    let written = held;
    vi.spyOn(host, 'files', 'get').mockReturnValue({
        root: 'root',
        exists: path => (path.endsWith('version.txt') ? held !== null : true),
        readText: () => held ?? '',
        write: (_path, content) => {
            written = String(content);
        },
        makeFolder() {},
        remove: path => gone.push(path.slice('root/'.length)),
        unzip: async () => {},
    });
    js_gameVars.qufu_version = front;
    qufu.uitemplate = template;
    let isOver = false;
    clearCache(() => {
        isOver = true;
    });
    expect([gone, written, isOver]).toEqual([removed, text, true]);
});
