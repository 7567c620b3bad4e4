import { beforeEach, expect, it, onTestFinished } from 'vitest';
import { cm } from '#core/cm';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { late, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { blankAnswer, decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import { receiveBag, sampleItems } from '../testItems';
import type { BagPop } from '../window/BagPop';
import type { RecyclePop } from './RecyclePop';

const screen = await openScreen();
const scene = await loadScene('RecyclePop');
/** Warriors' sabres of the first and the second tier; a mage's staff of the second. */
const [SABRE, BETTER, STAFF] = [101110, 101120, 101210];
const [EXCELLENT, OWN_CAREER, WITH_GEMS] = [1241, 1242, 1244];
let place: Group | null = null;
let recycling: RecyclePop;
const sent: unknown[][] = [];
const errors: string[] = [];

beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'nothing ticked');
    AudioManager.Instance.isSoundMute = true;
    recycling = uim.getUI(UIType.RecyclePop) as RecyclePop;
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
    Object.assign(late.ncm, { err: (text: string) => errors.push(text) });
    Object.assign(gd.player, { career: 1, sex: 1, equipInfo: { 1: { itemId: BETTER } } });
    for (const list of [sent, errors]) list.length = 0;
});

const hold = (itemId: number, more: Partial<BagItem> = {}): void => {
    receiveBag(sampleItems(1, () => ({ lid: Long.from(5), itemId, count: 1, ...more })));
    screen.frame();
};
const set = (id: number, state: boolean): void => {
    receive(8024, { id, state, state1: false, value: 0, value2: 0 });
    screen.frame();
};
const excellent = { jiPinBean: { power: 0, attributeType: [1], attributeValue: [Long.from(9)] } };

it.each<{
    what: string;
    itemId: number;
    more?: Partial<BagItem>;
    setting?: [number, boolean];
    worn?: Record<number, never>;
    careers?: string;
    condition?: string;
    goes: boolean;
}>([
    { what: 'a worse piece', itemId: SABRE, goes: true },
    { what: 'another career’s piece', itemId: STAFF, goes: true },
    { what: 'a better piece', itemId: SABRE, worn: {}, goes: false },
    { what: 'a better piece of several careers', itemId: STAFF, worn: {}, careers: '1&2', goes: false },
    { what: 'a piece with a gem', itemId: SABRE, more: { gemId: 1007 }, goes: false },
    { what: 'a piece with a gem, allowed', itemId: SABRE, more: { gemId: 7 }, setting: [WITH_GEMS, true], goes: true },
    { what: 'an excellent piece', itemId: SABRE, more: excellent, goes: true },
    { what: 'an excellent piece, kept', itemId: SABRE, more: excellent, setting: [EXCELLENT, false], goes: false },
    { what: 'the own career’s piece, kept', itemId: SABRE, setting: [OWN_CAREER, false], goes: false },
    { what: 'a piece that may not be recycled yet', itemId: SABRE, condition: '99999', goes: false },
])('recycles $what: $goes', ({ itemId, more, setting, worn, careers, condition, goes }) => {
    const rule = cm.huishou[itemId];
    if (rule && condition) {
        cm.huishou[itemId] = { ...rule, condition };
        onTestFinished(() => void Object.assign(cm.huishou, { [itemId]: rule }));
    }
    const row = cm.item[itemId];
    if (row && careers) {
        cm.item[itemId] = { ...row, [ITEM.careers]: careers };
        onTestFinished(() => void Object.assign(cm.item, { [itemId]: row }));
    }
    if (worn) gd.player.equipInfo = worn;
    hold(itemId, more);
    recycling.clickRender(cm.huishou[itemId]);
    if (setting) set(...setting);
    sent.length = 0;
    recycling.doRecycle();
    expect([sent, errors]).toEqual(goes ? [[[10007, [Long.from(5)]]], []] : [[], ['请选择要回收的装备']]);
});

it('ticks a group with all that belongs to it, and follows what the server says', () => {
    hold(SABRE);
    const group = cm.huishou[SABRE]?.type1 ?? 0;
    recycling.clickRender(cm.huishou[SABRE]);
    expect([sent, recycling.selectId[group], Object.keys(gd.bag.recycleLids)]).toEqual([
        [[10036, 0, group, true]],
        1,
        ['5'],
    ]);
    receive(10037, { equipLevelIds: [] });
    screen.frame();
    expect([recycling.selectId[group], gd.bag.recycleLids]).toEqual([0, {}]);
});

it('keeps what was marked and unmarked by hand when something enters the bag, until its group is ticked anew', () => {
    const item = (lid: number, itemId: number) => sampleItems(1, () => ({ lid: Long.from(lid), itemId, count: 1 }));
    receiveBag([...item(5, SABRE), ...item(6, SABRE), ...item(7, BETTER)]);
    screen.frame();
    recycling.clickRender(cm.huishou[SABRE]);
    const bag = uim.show(UIType.BagPop) as BagPop;
    const tap = (lid: number): unknown =>
        bag.recycleSelect(Object.assign(new BagEquipGridData(), { lid: Long.from(lid) }));
    const marked = (): string[] => {
        screen.frame();
        return Object.keys(gd.bag.recycleLids).sort();
    };
    for (const lid of [5, 7]) tap(lid);
    receive(10003, { ...blankAnswer(10003), itemList: item(8, SABRE) });
    expect(marked()).toEqual(['6', '7', '8']);
    for (const _ of ['off', 'on']) recycling.clickRender(cm.huishou[SABRE]);
    expect(marked()).toEqual(['5', '6', '7', '8']);
    receive(10003, { ...blankAnswer(10003), removedIdList: [Long.from(7)] }); // he wears it for a while
    receive(10003, { ...blankAnswer(10003), itemList: item(7, BETTER) });
    expect(marked()).toEqual(['5', '6', '8']);
});

it('needs the privilege to recycle by itself', () => {
    recycling.clickRender(undefined);
    expect([sent, errors, gd.bag.autoRecycleBoo]).toEqual([[], ['需激活钻石赞助'], false]);
});
