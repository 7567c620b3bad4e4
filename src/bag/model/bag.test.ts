import { beforeEach, describe, expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { BagItem, In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { LocalCache } from '#core/LocalCache';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import { blankAnswer, decodeRequest, type OutId } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { bagItem } from '#net/messages/records/BagItem';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { GameObjectCreator } from '#world/entities/GameObjectCreator';
import { BagData } from './BagData';

type Columns = Partial<Record<keyof typeof ITEM, string | number>>;
const item = (id: number, kind: number, columns: Columns = {}): void => {
    const fields = Object.entries({ name: `item ${id}`, ...columns, id, kind });
    cm.item[id] = row('item', Object.fromEntries(fields.map(([name, value]) => [ITEM[name as 'id'], value])));
};
const lid = (id: number): Long => Long.from(id);
const entry = (id: number, itemId: number, count = 1, more: Partial<BagItem> = {}): BagItem => ({
    ...(blank(bagItem) as BagItem),
    lid: lid(id),
    itemId,
    count,
    ...more,
});
const piece = (id: number, configId: number, count = 1) => ({ uniqueId: lid(id), configId, count, data: [] });
const coin = (itemId: number, count: number) => ({ itemId, count: Long.from(count) });

let bag: BagData;
const sent: [id: number, ...fields: unknown[]][] = [];
const opened: [uiType: number, data: unknown][] = [];
const alerts: [id: number, values: unknown][] = [];
const lines: string[] = [];
const news: [id: number, data: unknown][] = [];

/** What the lines say, without their colours. */
const plain = (text: string): string =>
    Html.toEle(text)
        .map(run => run.text)
        .join('');
const fill = (record: Partial<In<10002>>): void => bag.setBagInfo({ ...blankAnswer(10002), ...record });
const change = (record: Partial<In<10003>>, gainEffects?: boolean, prompts?: boolean): void =>
    bag.change({ ...blankAnswer(10003), emptyFastGridCount: 40, ...record }, gainEffects, prompts);
/** A monster has left the things, or somebody else. */
const pickUp = (...itemList: BagItem[]): void => {
    for (const { lid, itemId, count } of itemList)
        bag.reachFor(GameObjectCreator.createDrop({ itemId, lid, count, monsterId: 1 }));
    change({ itemList }, false, false);
};

beforeEach(() => {
    for (const list of [sent, opened, alerts, lines, news]) list.length = 0;
    for (const table of [cm.item, cm.huishou, cm.global, cm.recharge])
        for (const key of Object.keys(table)) delete table[key];
    wire.send = (id, bytes) => sent.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    provide({
        ncm: Object.assign(Object.create(null), { show: (texts: string[]) => lines.push(...texts.map(plain)) }),
        uim: Object.assign(Object.create(null), {
            show: (uiType: number, data?: UIData) => opened.push([uiType, data?.data]),
            getUI: () => undefined,
        }),
        AlertDialog: Object.assign(Object.create(null), {
            showAlertById: (id: number, _callback: unknown, values: string[]) => alerts.push([id, values.map(plain)]),
        }),
    });
    bag = gd.bag = new BagData();
    bag.addObserver({ update: (id, data) => news.push([id, data]) });
    Object.assign(gd.player, { equipInfo: {}, itemKeys: {}, career: 1, sex: 1, level: 50 });
    Object.assign(gd.player, { getEquipByPos: (at: number) => gd.player.equipInfo[at], getSetState: () => null });
    Object.assign(gd.privilege, { zidonghuishou: false, use: '' });
    for (const id of [1, 499, 2, 61]) item(id, 1);
});

it('counts what the player holds', () => {
    item(10, 3, { boundTwin: 11 });
    item(11, 3, { boundTwin: 10 });
    item(20, 2, { slot: 2, boundTwin: 21 });
    item(21, 2, { slot: 2 });
    item(30, 8);
    item(40, 7);
    expect(bag.getCount(10)).toBe(0);
    fill({
        coinList: [coin(1, 100), coin(499, 50)],
        itemList: [entry(1, 10, 4), entry(2, 11, 6), entry(3, 20), entry(4, 99), entry(5, 40, 3)],
        baoShiList: [piece(6, 30, 2), piece(7, 30, 5)],
    });
    const wear = (itemIds: Record<number, number>): void => {
        const worn = Object.entries(itemIds).map(([at, itemId]) => [at, { itemId }]);
        Object.assign(gd.player, { equipInfo: Object.fromEntries(worn) });
    };
    wear({ 2: 20, 9: 20 });
    expect([bag.getCount(1), bag.getCount(1, true), bag.getCount(499, true)]).toEqual([100, 150, 150]);
    expect([bag.getCount(10), bag.getCount(10, true), bag.getCount(30), bag.getCount(40)]).toEqual([4, 10, 7, 3]);
    expect(bag.getCount(20, false, true, true, true)).toBe(3);
    expect(bag.getCount(20, false, false, true, true)).toBe(1);
    wear({ 2: 21 });
    expect(bag.getCount(20, false, true, true, true)).toBe(2);
    expect([Object.keys(bag.bagDic), bag.getCount(99)]).toEqual([['1', '2', '3'], 0]);
    fill({});
    expect([bag.getCount(1), bag.gold, bag.getCount(10), bag.getCount(30)]).toEqual([0, 100, 0, 0]);
});

it('remembers what ran out in a quick-use slot until something else lies there', () => {
    item(10, 3);
    item(11, 3);
    const [first, second] = [10001, 10002];
    const inSlot = (id: number, itemId: number, gridIndex: number) => entry(id, itemId, 1, { gridIndex });
    fill({ itemList: [inSlot(1, 10, first), inSlot(2, 11, second)] });
    change({ removedIdList: [lid(1)] });
    fill({ itemList: [entry(2, 11)] }); // moved into the bag
    expect(bag.usedUpItems).toEqual({ [first]: 10 });
    bag = gd.bag = new BagData();
    fill({});
    expect(bag.usedUpItems).toEqual({ [first]: 10 });
    fill({ itemList: [inSlot(2, 11, first)] });
    fill({});
    expect(bag.usedUpItems).toEqual({});
});

it('applies a change and tells what came and went', () => {
    item(10, 3);
    item(20, 2);
    item(30, 8);
    fill({ coinList: [coin(1, 100)], itemList: [entry(1, 10, 5), entry(2, 20)], baoShiList: [piece(6, 30, 5)] });
    const held = bag.bagDic[1];
    news.length = 0;
    change({
        coinList: [coin(1, 70), coin(2, 8), coin(61, 5)],
        baoShiList: [piece(6, 30, 4), piece(7, 30, 1)],
        itemList: [entry(1, 10, 9, { time: 77 }), null, entry(3, 10, 2), entry(4, 99)],
        removedIdList: [lid(2), lid(6), lid(12345)],
    });
    expect(lines).toEqual([
        '消耗 item 1 *30',
        '获得 item 2 *8',
        '获得 item 30',
        '获得 item 10*4',
        '获得 item 10*2',
        '消耗 item 20',
    ]);
    expect([held?.count, held?.time, bag.bagDic[1] === held, bag.itemList[0] === held]).toEqual([9, 77, true, true]);
    expect([bag.getCount(10), bag.getCount(20), bag.getCount(30), bag.equipList]).toEqual([11, 0, 1, []]);
    expect(news).toEqual([
        [Notif.currenciesChanged, undefined],
        [Notif.bagChanged, true],
    ]);
});

it.each([
    { action: 1, flags: [false, false], said: ['获得 item 2 *8'] },
    { action: 140, said: [], after: 200, opens: [[198, { 2: 8, 10: 7 }]] },
    { action: 675, said: [], after: 200, opens: [[198, { 2: 8, 10: 7 }]] },
    { action: 134, said: [], alert: [[60, ['item 2 *8item 10*4item 10*3']]] },
    { action: 572, said: [], after: 3000, later: ['获得 item 2 *8', '获得 item 10*4', '获得 item 10*3'] },
    { action: 588, said: ['获得 item 2 *8', '获得 item 10*4', '获得 item 10*3'] },
])(
    'shows gains for reason $action in its way',
    ({ action, flags = [], said, after = 0, later, opens = [], alert = [] }) => {
        item(10, 3);
        fill({});
        change({ action, coinList: [coin(2, 8)], itemList: [entry(1, 10, 4), entry(2, 10, 3)] }, ...flags);
        expect([lines, alerts]).toEqual([said, alert]);
        if (after) clock.advance(after - 1);
        change({ action: 1 });
        expect(opened).toEqual([]);
        clock.advance(1);
        expect([lines, opened]).toEqual([later ?? said, opens]);
    },
);

it('tells of what recycling brings by lines when the player wants no dialog', () => {
    Object.assign(gd.player, { getSetState: (id: number) => (id === 1248 ? false : null) });
    fill({});
    change({ action: 140, coinList: [coin(2, 8)] });
    clock.advance(1000);
    expect([lines, opened]).toEqual([['获得 item 2 *8'], []]);
});

it('keeps the lines of a draw until it has been shown', () => {
    fill({});
    change({ action: 825, coinList: [coin(2, 8)] });
    change({ action: 825, coinList: [coin(2, 9)] });
    expect(lines).toEqual([]);
    bag.showErrArrs2();
    bag.showErrArrs2();
    expect(lines).toEqual(['获得 item 2 *8', '获得 item 2 *1']);
});

it('redraws for ingots from blows at most every 800 ms, and forgets no item meanwhile', () => {
    item(10, 3);
    fill({});
    const told = (): unknown[] => news.splice(0).filter(([id]) => id === Notif.bagChanged);
    told();
    change({ action: 1018 });
    expect(told()).toEqual([[Notif.bagChanged, false]]);
    change({ action: 1018, itemList: [entry(1, 10)] });
    change({ action: 1018 });
    clock.advance(799);
    expect(told()).toEqual([]);
    clock.advance(1);
    expect(told()).toEqual([[Notif.bagChanged, true]]);
    change({ action: 1018 });
    change({ action: 1018, itemList: [entry(2, 10)] });
    change({ action: 1 });
    expect(told()).toEqual([
        [Notif.bagChanged, false],
        [Notif.bagChanged, true],
    ]);
    clock.advance(2000);
    expect(told()).toEqual([]);
});

it('rests a thing on a key for a second when some of it was used', () => {
    item(10, 3, { hasCoolDown: 1 });
    item(11, 3, { hasCoolDown: 1 });
    Object.assign(gd.player, { itemKeys: { 10: 0 } });
    fill({ itemList: [entry(1, 10, 4), entry(2, 11, 4)] });
    change({ itemList: [entry(1, 10, 5)] });
    expect(bag.itemCDs).toEqual({});
    change({ itemList: [entry(1, 10, 4), entry(2, 11, 3)] });
    expect(bag.itemCDs).toEqual({ 10: clock.now + 1000 });
});

it('uses some things as soon as they arrive', () => {
    item(10, 3, { autoUse: 1 });
    item(405, 3, { autoUse: 1 });
    item(11, 3, { useType: 5 });
    item(12, 3, { useType: 5 });
    Object.assign(gd.privilege, { use: '11#12' });
    fill({ itemList: [entry(1, 10, 2)] });
    bag.updateItemUseNum(12, 3);
    change({ itemList: [entry(1, 10, 5), entry(2, 405), entry(3, 11, 4), entry(4, 12, 4)] });
    expect(sent.map(([, count, itemId]) => [count, itemId])).toEqual([
        [5, 10],
        [4, 11],
        [3, 12],
    ]);
    expect(lines).toEqual(['获得 item 405', '获得 item 11*4', '获得 item 12*4']);
});

it('recycles by itself what the player has ticked and does not protect', () => {
    const piece = { slot: 1, equipClass: 1 };
    item(20, 2, { ...piece, career: 2, power: 5 });
    item(21, 2, { ...piece, career: 1, power: 5 });
    item(22, 2, { ...piece, career: 1, power: 9 });
    item(23, 2, { ...piece, career: 2, power: 5 });
    for (const id of [20, 21, 22, 23]) cm.huishou[id] = row('huishou', { type: 1, type1: 7 });
    const worn = { itemId: 20, index: 1 };
    const settings: Record<number, boolean> = {};
    Object.assign(gd.player, { equipInfo: { 1: worn }, getSetState: (id: number) => settings[id] ?? null });
    Object.assign(gd.privilege, { zidonghuishou: true });
    pickUp(
        entry(1, 20),
        entry(2, 20, 1, { gemId: 7 }),
        entry(3, 20, 1, {
            jiPinBean: { power: Long.from(0), attributeType: [4], attributeValue: [Long.from(1)] } as never,
        }),
        entry(4, 21),
        entry(5, 22),
        entry(6, 23),
    );
    bag.updateRecycleLog({ equipLevelIds: [-1, 20, 21, 22, 23] });
    bag.recycleLog[23] = 0; // unticked a moment ago
    const taken = (): string[] => bag.autoRecycle().map(String);
    expect(taken()).toEqual(['1', '3', '4']);
    Object.assign(settings, { 1241: false, 1242: false, 1244: true });
    expect(taken()).toEqual(['1', '2']);
    change({ emptyFastGridCount: 6 });
    expect(sent).toEqual([]);
    change({ emptyFastGridCount: 5 });
    change({ emptyFastGridCount: 4 });
    expect(sent.map(([id, lids]) => [id, String(lids)])).toEqual([[10007, '1,2']]);
});

describe('Of ticked things, automatic recycling takes', () => {
    const [GEAR, SCRAP, POTION, COIN] = [20, 21, 22, 23];
    const login = (role: string, ...itemList: BagItem[]): void => {
        LocalCache.getInstance().initRoleCache(role);
        fill({ itemList });
    };
    const loadAnewBeside = (itemId: number): void => {
        pickUp(entry(1, GEAR));
        change({ itemList: [entry(2, itemId, 3)] });
        login('7', entry(1, GEAR), entry(2, itemId, 3));
    };

    it.each<{ goes: boolean; what: string; happens: () => void }>([
        { goes: true, what: 'what was picked up', happens: () => pickUp(entry(1, GEAR)) },
        {
            goes: true,
            what: 'a stack that was picked up bit by bit',
            happens: () => {
                pickUp(entry(1, SCRAP, 2));
                bag.reachFor(GameObjectCreator.createDrop({ itemId: SCRAP, lid: lid(8), count: 1, monsterId: 1 }));
                bag.reachFor(GameObjectCreator.createDrop({ itemId: SCRAP, lid: lid(9), count: 2, monsterId: 1 }));
                change({ itemList: [entry(1, SCRAP, 5)] });
            },
        },
        {
            goes: true,
            what: 'what was picked up before the page was loaded anew',
            happens: () => loadAnewBeside(POTION),
        },
        {
            goes: true,
            what: 'what was picked up beside things that the bag does not show',
            happens: () => loadAnewBeside(COIN),
        },
        { goes: false, what: 'what was bought', happens: () => change({ itemList: [entry(1, GEAR)] }) },
        {
            goes: false,
            what: 'what was bought after something alike had been reached for in vain',
            happens: () => {
                const entities: Record<string, unknown> = { 8: {} };
                provide({ emIns: { getEntity: (uid: string) => entities[uid] } as never });
                bag.reachFor(GameObjectCreator.createDrop({ itemId: GEAR, lid: lid(8), count: 1, monsterId: 1 }));
                change({ itemList: [entry(1, GEAR)] });
                expect(bag.autoRecycle()).toEqual([]);
                clock.advance(1000);
                delete entities[8]; // the player goes away
            },
        },
        {
            goes: false,
            what: 'what another player has laid down',
            happens: () => {
                bag.reachFor(GameObjectCreator.createDrop({ itemId: GEAR, lid: lid(8), count: 1 }));
                change({ itemList: [entry(1, GEAR)] });
            },
        },
        {
            goes: false,
            what: 'a stack of which some were bought',
            happens: () => {
                pickUp(entry(1, SCRAP, 2));
                change({ itemList: [entry(1, SCRAP, 3)] });
                pickUp(entry(1, SCRAP, 4));
            },
        },
        {
            goes: false,
            what: 'a stack that was picked up and bought at once',
            happens: () => {
                bag.reachFor(GameObjectCreator.createDrop({ itemId: SCRAP, lid: lid(8), count: 2, monsterId: 1 }));
                change({ itemList: [entry(1, SCRAP, 3)] });
            },
        },
        {
            goes: false,
            what: 'loot of which the player has made something',
            happens: () => {
                pickUp(entry(1, GEAR));
                bag.updateEquipJingLianLv({ index: 0, lid: lid(1), level: 1 });
            },
        },
        {
            goes: false,
            what: 'loot that was taken out of the bag and came back',
            happens: () => {
                pickUp(entry(1, GEAR));
                change({ removedIdList: [lid(1)] });
                change({ itemList: [entry(1, GEAR)] });
            },
        },
        {
            goes: false,
            what: 'anything on a device that knows nothing of the role',
            happens: () => {
                pickUp(entry(1, GEAR));
                login('8', entry(1, GEAR));
            },
        },
        {
            goes: false,
            what: 'anything once the role was played elsewhere, even if the bag is then as it was',
            happens: () => {
                pickUp(entry(1, GEAR));
                login('7', entry(1, GEAR), entry(2, POTION));
                login('7', entry(1, GEAR));
            },
        },
    ])('$what: $goes', ({ goes, happens }) => {
        const kinds = { [GEAR]: 2, [SCRAP]: 3, [POTION]: 3, [COIN]: 1 };
        for (const [id, kind] of Object.entries(kinds)) item(Number(id), kind);
        for (const id of [GEAR, SCRAP]) cm.huishou[id] = row('huishou', { type: 1, type1: 7 });
        LocalCache.getInstance().initRoleCache('7');
        fill({});
        bag.updateRecycleLog({ equipLevelIds: [-1, GEAR, SCRAP] });
        happens();
        expect(bag.autoRecycle().map(Number)).toEqual(goes ? [1] : []);
    });
});

it('uses the plainest of equal pieces first and kept ones last, or else the bound form', () => {
    item(20, 2, { boundTwin: 21 });
    item(21, 2, { boundTwin: 20 });
    fill({
        itemList: [
            entry(1, 20),
            entry(2, 20),
            entry(3, 20, 1, { gemId: 7 }),
            entry(4, 20),
            entry(5, 20, 1, { bind: 1 }),
        ],
    });
    bag.myTradeItemByLid = { 1: entry(1, 20) };
    gd.insure.insureEquip = { 2: true };
    expect(bag.getLidArrFromItemId(20).map(String)).toEqual(['5', '4', '3', '1', '2']);
    expect(bag.getLidFromItemId(21)).toEqual(lid(5));
    gd.insure.insureEquip = {};
    bag.myTradeItemByLid = {};
});

it('keeps what else the server tells of it', () => {
    item(20, 2);
    fill({ maxGridCount: 101, itemList: [entry(1, 20), entry(2, 20)] });
    expect([bag.qianKunDaiOpen(0), bag.qianKunDaiOpen(1)]).toEqual([true, false]);
    bag.updateQStarNum({ type: 1, index: 0, itemStarBean: { lid: lid(2), level: 4, lockStar: 0 } });
    expect(bag.equipList.map(({ itemStarBean }) => itemStarBean?.level)).toEqual([undefined, 4]);
    bag.updateBlessInfo({ configId: 6, blessProgress: 3 });
    bag.updateBlessInfo({ configId: 7, blessProgress: 5 });
    bag.updateBlessInfo({ configId: 6, blessProgress: 4 });
    expect(bag.blessStrArr).toEqual(['6#4', '7#5']);
    bag.storageInfo({ maxGridCount: 60, itemList: [entry(5, 20), entry(6, 20)] });
    bag.updateStorage({ itemList: [entry(6, 20, 9), entry(7, 20)], removedIdList: [lid(5)] });
    expect(bag.storageList.map(one => `${one.lid} ${one.count}`)).toEqual(['6 9', '7 1']);
});
