import { deflateSync } from 'node:zlib';
import { afterEach, expect, it } from 'vitest';
import { ResKind, ResUrl } from '../ResUrl';
import { js_gameVars } from '../settings';
import { Vars } from '../Vars';
import { GameVersionController } from './GameVersionController';
import { MapCells } from './mapFiles';

const controller = new GameVersionController();

afterEach(() => {
    js_gameVars.isWX = false;
});

it.each([
    ['a listed file by its hash and size', 'resource/default.res.json', 'cdn/resource/f5/f55e149b_141460.json'],
    ['with a short hash', 'a.b/c.png', 'cdn/resource/db/dbef27_7.png'],
    ['without an extension', 'resource/data/map100', 'cdn/resource/fd/fd713f03_760'],
    ['any other as it is', 'resource/x.json', 'cdn/resource/x.json'],
    ['a whole address as it is', 'https://other.example/x', 'https://other.example/x'],
])('finds %s', (_, name, address) => {
    Vars.cdnServer = 'cdn/';
    js_gameVars.allManifast = {
        'resource/default.res.json': { v: 'f55e149b', s: 141460 },
        'a.b/c.png': { v: 'dbef27', s: 7 },
        'resource/data/map100': { v: 'fd713f03', s: 760 },
    };
    expect(controller.getVirtualUrl(name)).toBe(address);
});

it.each([
    ['pictures lie below the version', 'resource/assets/a.png', 'cdn/42/resource/assets/a.png'],
    ['or in a folder of their own', 'resource/assets/b.png', 'cdn/42/7/resource/assets/b.png'],
    ['so do the lists', 'resource/default.res.json', 'cdn/42/resource/default.res.json'],
    ['others do not', 'resource/data/x.json', 'cdn/resource/data/x.json'],
])('in mini-game hosts %s', (_, name, address) => {
    Object.assign(js_gameVars, { isWX: true, cdn_version: '42', resourceVersion: { 'resource/assets/b.png': '7' } });
    expect(controller.getVirtualUrl(name)).toBe(address);
});

it('keeps each kind of resource in its place', () => {
    expect([
        ResUrl.url(`${ResUrl.getSourceID(9003, 1, 4)}${ResUrl.PNGExt}`, ResKind.action, 9003),
        ResUrl.url('7.jpg', ResKind.mapTile, 101),
        ResUrl.url('town', ResKind.wholeMap),
        ResUrl.url('buff201', ResKind.skill),
        ResUrl.url('banner', ResKind.activity, '', ResUrl.JPGExt),
        ResUrl.url('pos', ResKind.positions),
    ]).toEqual([
        'resource/assets/anim/9003/9003_1_4.png',
        'resource/assets/map/101/7.jpg',
        'resource/assets/mapimg/town.jpg',
        'resource/assets/icon/skill/buff201.png',
        'resource/assets/activity/banner.jpg',
        'resource/data/pos.json',
    ]);
});

it('reads the cells of a map row by row', () => {
    const bytes = Buffer.alloc(71);
    bytes.writeInt16LE(2, 0);
    bytes.writeInt16LE(3, 2);
    const fourth = 4 + 3 * 11;
    bytes.writeInt16LE(1234, fourth);
    bytes.writeInt16LE(-1, fourth + 2);
    bytes.writeInt8(-2, fourth + 8);
    bytes.writeUInt8(200, fourth + 10);
    bytes.writeUInt8(9, 70);
    const cells = new MapCells(deflateSync(bytes));
    expect(cells.at(1, 1)).toMatchObject({ BkImg: 1234, MidImg: -1, Area: -2, AniTick: 200 });
    expect([cells.version, cells.at(2, 0)]).toEqual([9, undefined]);
});
