import { deflateSync } from 'node:zlib';
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { MapCell } from '#core/loading/mapFiles';
import { Vars } from '#core/Vars';
import { clock } from '#platform/clock';
import { asked, files } from '../../../../tests/harness/files';
import { openScreen } from '../../../../tests/harness/screen';
import { addMap, openScene, picture, TestEntity } from '../../../../tests/harness/world';
import { TILE_KINDS, tileSource } from './tileSheets';

const none: MapCell = {
    BkImg: -1,
    MidImg: -1,
    FrImg: -1,
    TilesArea: 0,
    SmTilesArea: 0,
    Area: 0,
    AniFrame: 0,
    AniTick: 0,
};

it.each([
    { kind: 0, cell: { BkImg: 512, TilesArea: 2 }, source: ['Tiles/Tiles3_2', '000512.png'] },
    { kind: 0, cell: { BkImg: 0 }, source: ['Tiles/Tiles_1', '000000.png'] },
    { kind: 1, cell: { MidImg: 1000 }, source: ['smtiles/smtiles_2', '001000.png'] },
    { kind: 2, cell: { FrImg: 7 }, source: ['Objects/Objects_1', '000007.png'] },
    { kind: 2, cell: { FrImg: 7, Area: 10 }, source: null }, // no sheets are known for this area
    { kind: 0, cell: { FrImg: 7 }, source: null },
])('finds the picture of a cell: $source', ({ kind, cell, source }) => {
    const tileKind = TILE_KINDS[kind];
    expect(tileKind && tileSource({ ...none, ...cell }, tileKind)).toEqual(source);
});

/** Every cell has ground; one has a tree. */
function addCellFile(columns: number, rows: number, tree: [x: number, y: number]): void {
    const file = Buffer.alloc(5 + columns * rows * 11);
    file.writeInt16LE(columns, 0);
    file.writeInt16LE(rows, 2);
    for (let cell = 0; cell < columns * rows; cell++) {
        const at = 4 + cell * 11;
        file.writeInt16LE(0, at);
        file.writeInt16LE(-1, at + 2);
        file.writeInt16LE(cell === tree[1] * columns + tree[0] ? 0 : -1, at + 4);
    }
    files.set('resource/assets/cell/ND7', deflateSync(file));
    for (const [sheet, w, h] of [
        ['Tiles/Tiles_1', 48, 32],
        ['Objects/Objects_1', 96, 128],
    ] as const) {
        files.set(`resource/assets/celltile/${sheet}.png`, picture(w, h, 'green'));
        files.set(
            `resource/assets/celltile/${sheet}.json`,
            JSON.stringify({ frames: { '000000': { x: 0, y: 0, w, h } } }),
        );
    }
}

it('draws a map cell by cell around the player', async () => {
    const screen = await openScreen();
    const player = new TestEntity('1', 0, 0);
    const scene = openScene([player]);
    addMap(905, 100 * 48, 100 * 32, { fmap: 'ND7' });
    addCellFile(100, 100, [3, 10]);
    scene.changeMap(905);
    expect(scene.isOriginal).toBe(false); // only where it is switched on

    Vars.newmap = true;
    scene.changeMap(905);
    scene.enter();
    await screen.loaded();
    Vars.newmap = false;
    expect(cm.originalData?.width).toBe(100);
    const [tree] = scene.objectsLayer.children;
    expect([tree?.x, tree?.y, scene.objectsLayer.children.length]).toEqual([144, 224, 1]);
    const count = scene.tilesLayer.children.length;
    expect(count).toBe(28 * 30); // 30 columns and 32 rows, less two beyond the left and the upper edge
    player.x = player.y = 2000;
    await screen.loaded();
    expect([scene.tilesLayer.children.length, scene.objectsLayer.children.length]).toEqual([30 * 32, 0]);
    expect(screen.pixel(640, 360)).toEqual([0, 128, 0]);
    expect(asked.filter(file => file.endsWith('Tiles_1.png'))).toHaveLength(1);
    scene.destroy();
    expect(scene.tilesLayer.children.length).toBe(0);
});

it('asks again for cells and sheets that a lost network kept back', async () => {
    const screen = await openScreen();
    const scene = openScene([new TestEntity('1', 2000, 2000)]);
    addMap(906, 100 * 48, 100 * 32, { fmap: 'ND7' });
    addCellFile(100, 100, [3, 10]);
    const lost = ['resource/assets/cell/ND7', 'resource/assets/celltile/Tiles/Tiles_1.png'];
    const kept = lost.map(name => files.get(name));
    for (const name of lost) files.delete(name);
    const wait = async (): Promise<void> => {
        clock.advance(30_000);
        await screen.loaded();
    };
    Vars.newmap = true;
    scene.changeMap(906);
    scene.enter();
    await screen.loaded();
    const shown: unknown[] = [];
    for (const [at, name] of lost.entries()) {
        files.set(name, kept[at] ?? '');
        await wait();
        shown.push([scene.tilesLayer.children.length > 0, screen.pixel(640, 360)[1]]);
    }
    Vars.newmap = false;
    expect(shown).toEqual([
        [true, 0],
        [true, 128],
    ]);
});
