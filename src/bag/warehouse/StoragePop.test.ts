import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import { sampleItems } from '../testItems';
import type { StoragePop } from './StoragePop';

const screen = await openScreen();
const scene = await loadScene('StoragePop');
let place: Group | null = null;
let storage: StoragePop;
const sent: unknown[][] = [];

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'two warehouses');
    Capability.mobileUI = true;
    AudioManager.Instance.isSoundMute = true;
    storage = uim.getUI(UIType.StoragePop) as StoragePop;
    screen.settle();
    sent.length = 0;
    wire.send = (id, bytes) => {
        if (!isRequest(id)) return;
        const fields = decodeRequest(id, bytes) as unknown[];
        sent.push([id, ...fields.map(field => (field instanceof Long ? field.toNumber() : field))]);
    };
});

const cells = (): GridData[] => [...storage.itemContainer.items.source] as GridData[];
const hold = (maxGridCount: number, ...gridIndices: number[]): void => {
    const itemList = sampleItems(gridIndices.length, at => ({ lid: Long.from(at), gridIndex: gridIndices[at] }));
    receive(10022, { maxGridCount, itemList });
    screen.frame();
};

it.each([
    { max: 60, warehouse: 1, page: 0, locked: 0, found: [[47, 0]] },
    { max: 60, warehouse: 1, page: 1, locked: 36, found: [[0, 1]] },
    { max: 60, warehouse: 1, page: 2, locked: 48, found: [] },
    { max: 480, warehouse: 1, page: 4, locked: 0, found: [[47, 2]] },
    { max: 480, warehouse: 2, page: 0, locked: 0, found: [[0, 3]] },
    { max: 240, warehouse: 2, page: 0, locked: 48, found: [] },
])('shows page $page of warehouse $warehouse with $max cells', ({ max, warehouse, page, locked, found }) => {
    hold(max, 47, 48, 239, 240);
    storage.selectStorage = warehouse;
    storage.onRadioSelected(page);
    expect(cells().filter(({ storageSuo }) => storageSuo)).toHaveLength(locked);
    expect(cells().flatMap(({ lid }, at) => (lid ? [[at, lid.toNumber()]] : []))).toEqual(found);
});

it('hands things back by a double tap, or by a single one while fast storage is on', () => {
    hold(60, 5);
    const tap = (): void => {
        const { x, y } = storage.itemContainer.getCell(5)?.toStage(30, 30) ?? { x: 0, y: 0 };
        screen.tap(x, y);
    };
    tap();
    expect(sent).toEqual([]);
    tap();
    storage.onClick({ control: storage.btn_fast } as never);
    tap();
    expect(sent).toEqual([
        [10025, 0, 1],
        [10025, 0, 1],
    ]);
    uim.hide(UIType.StoragePop);
    expect(gd.bag.storageFast).toBe(false);
});
