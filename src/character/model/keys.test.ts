/*
 * Runs a new PlayerData through its settings, key layouts, windows and cool-downs, and checks what
 * it causes outside itself. Three lists record that: sent takes requests as an id with decoded
 * fields, done takes casts, windows and used items, and news takes notifications. The setup
 * empties the lists, swaps three tables for empty ones and puts the fakes in place before the
 * player is made.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { BagItem, RoleSetting } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { LocalCache } from '#core/LocalCache';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import { decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { keyNumber } from '#platform/keys';
import { PlayerData } from './PlayerData';

const long = Long.from;
const sent: [id: number, ...fields: unknown[]][] = [];
const done: unknown[][] = [];
const news: [id: number, data?: unknown][] = [];
let player: PlayerData;

const setting = (id: number, state = false, state1 = false, value = 0): RoleSetting => ({
    id,
    state,
    state1,
    value,
    value2: 0,
});
/**
 * Fields are given by name and stored under the column that ITEM assigns to the name; id comes
 * last, so the fields cannot override it.
 */
const item = (id: number, fields: Partial<Record<keyof typeof ITEM, string | number>>): void => {
    const columns = Object.entries({ ...fields, id }).map(([name, value]) => [ITEM[name as 'id'], value]);
    cm.item[id] = row('item', Object.fromEntries(columns));
};

beforeEach(() => {
    for (const list of [sent, done, news]) list.length = 0;
    Object.assign(cm, { item: {}, pickup: {}, conditions: {} });
    // Requests arrive here as bytes and are decoded again, so that tests can compare plain values.
    wire.send = (id, bytes) => sent.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    const _entityAI = { WaiuseSkill: (skill: number) => done.push(['cast', skill]) };
    // The fakes have no prototype: a call to a member that is not listed here throws instead of
    // passing unnoticed.
    provide({
        uim: Object.assign(Object.create(null), {
            show: (uiType: number, data?: UIData) => done.push(['window', uiType, data?.data ?? data?.args[0]]),
        }),
        emIns: Object.assign(Object.create(null), { firstPlayer: { _entityAI } }),
    });
    const sendReqUseItem = (...args: unknown[]) => done.push(['use', ...args]);
    // Hand slots count from this grid index: slot 0 is grid 10001, slot 1 is 10002.
    Object.assign(gd.bag, { sendReqUseItem, itemCDs: {}, handItems: {}, handItemGridStartIndex: 10001 });
    player = gd.player = new PlayerData();
    // A notification without data is kept as a list of one, because toEqual tells [id] from [id,
    // undefined].
    player.addObserver({ update: (id, data) => news.push(data === undefined ? [id] : [id, data]) });
});

// The flag is global, and a test that sets it would otherwise leave the phone layout to those
// after it.
afterEach(() => {
    Capability.mobileUI = false;
});

it('picks up and names what the settings say', () => {
    const rows = (...all: [id: number, typeName: string, name: string][]) =>
        Object.fromEntries(all.map(([id, typeName, name]) => [id, row('pickup', { id, typeName, name })]));
    Object.assign(cm.pickup, {
        1: rows([4001, '装备', '全部']),
        2: rows([4002, '药品', '全部'], [4003, '药品', '仙丹']),
    });
    item(1, { kind: 2, typeText: '武器' });
    item(2, { kind: 3, typeText: '药品' });
    item(3, { kind: 3, typeText: '药品', plainName: '仙丹' });
    item(4, { kind: 3, typeText: '卷轴' });
    // The first flag decides on picking up, the second on showing the name. The null at the end
    // has to be skipped.
    player.setRoleSettingInfo([setting(4001, true), setting(4002, false, true), setting(4003, true, true), null]);
    const items = [0, 1, 2, 3, 4];
    // Item 0 is in no table and item 4 has no row, so both are picked up and named. Item 1 follows
    // 4001, item 2 follows 4002, and item 3 follows 4003, because a row with its own name goes
    // before the row of its type.
    expect([items.filter(id => player.checkPinkuUp(id)), items.filter(id => player.checkShowDropName(id))]).toEqual([
        [0, 1, 3, 4],
        [0, 2, 3, 4],
    ]);
    // The answers for item 1 were already asked for above, so a remembered answer has to give way
    // to the change. The news afterwards also shows that taking in the whole list tells nothing.
    player.changeRoleSettingInfo(setting(4001, false, true));
    expect([player.checkPinkuUp(1), player.checkShowDropName(1)]).toEqual([false, true]);
    expect(news).toEqual([[Notif.settingChanged, 4001]]);
});

it('takes the answers for a whole kind of drops at once, however many items there are', () => {
    const ids = Array.from({ length: 40 }, (_, n) => 4001 + n);
    cm.pickup[1] = Object.fromEntries(ids.map(id => [id, row('pickup', { id, typeName: '装备', name: `${id}` })]));
    // The plain name leads to one of the 40 rows, although they share a type name, so 500 items
    // depend on each setting.
    for (let id = 1; id <= 20_000; id++) item(id, { id, kind: 2, plainName: `${ids[id % 40]}` });
    player.setRoleSettingInfo(ids.map(id => setting(id, true, true)));
    const began = process.cpuUsage(); // whatever else the machine does
    // Setting 4001, which decides on item 20,000, is touched at n = 0, 40, 80 and so on. It is on
    // up to n = 160 and off from n = 200, hence the false below.
    for (let n = 0; n < 400; n++) player.changeRoleSettingInfo(setting(4001 + (n % 40), n < 200, true));
    expect(player.checkPinkuUp(20_000)).toBe(false);
    // The measure is in microseconds: 0.1 s for 400 changes. Visiting 20,000 items at each change
    // would add up to 8 million visits.
    expect(process.cpuUsage(began).user).toBeLessThan(100_000);
});

it('switches off both switches of what the role has outgrown', () => {
    const drops = (id: number, noCondtion: string) => row('pickup', { id, noCondtion });
    // The condition that a row names switches the row off once it is met: 4001 at level 40, 4002
    // at level 41. 4003 names none and is left alone.
    Object.assign(cm.pickup, { 1: { 4001: drops(4001, '1'), 4002: drops(4002, '2'), 4003: drops(4003, '') } });
    cm.conditions[1] = row('conditions', { conditionType: 1, conditionParam: '40' });
    cm.conditions[2] = row('conditions', { conditionType: 1, conditionParam: '41' });
    player.level = 40;
    player.checkPickupLevel();
    // The two zeros are the two switches. Splicing also empties the list for the step to level 41.
    expect(sent.splice(0)).toEqual([[8023, 4001, 0, 0, -1, -1]]);
    player.setExpLevelUID({ uid: player.uid, curLevel: 41, levelPower: 0 });
    expect(sent.filter(([id]) => id === 8023)).toEqual([[8023, 4002, 0, 0, -1, -1]]); // the player may want 4001 again
});

it('has a switch for the furnace, and one that begins and ends the endless fight', () => {
    const { setting: model } = gd;
    const calls: string[] = [];
    // The three calls share one list, so their order is checked too.
    for (const name of ['stopcheck', 'clearMapGuaji', 'checkSuperGuajia'] as const)
        model[name] = () => calls.push(name);
    player.setRoleSettingInfo([setting(2006, true), setting(1178, false, false, 103)]);
    // Setting 5 was never received, and its state is null rather than false.
    expect([gd.bag.autoRonglianBoo, player.getSetState(2006), player.getSetState(5)]).toEqual([true, true, null]);
    player.changeRoleSettingInfo(setting(2006));
    // This one was off already, so nothing is called; below, the step from off to on makes the
    // three calls.
    player.changeRoleSettingInfo(setting(1178, false, false, 103));
    expect([gd.bag.autoRonglianBoo, calls]).toEqual([false, []]);
    player.changeRoleSettingInfo(setting(1178, true, false, 103));
    expect(calls).toEqual(['stopcheck', 'clearMapGuaji', 'checkSuperGuajia']);
});

it('lays out the keys of the desktop or those of the phone', () => {
    // Item 50 lies on two keys, and index 99 belongs to neither layout.
    const keys = [
        { index: 3, type: 2, param: 50 },
        { index: 1, type: 2, param: 50 },
        { index: 20, type: 1, param: 11031 },
        { index: 99, type: 1, param: 1 },
    ];
    player.sethandyKeys(keys);
    expect([player.handyKeys.length, player.handyKeys[1], player.handyKeys[2]]).toEqual([
        14,
        keys[1],
        { index: 2, type: 0, param: 0 },
    ]);
    // Key 3 wins over key 1 for item 50 although it came first in the list, so the order of
    // arrival does not decide.
    expect([player.itemKeys, player.mSkillHandKeysArr]).toEqual([{ 50: 3 }, []]);
    const { handyKeys } = player;
    Capability.mobileUI = true;
    player.sethandyKeys(keys);
    // The phone layout leaves the desktop keys as the same array, but empties the dictionary of
    // item keys.
    expect([player.handyKeys === handyKeys, player.itemKeys, player.mSkillHandKeysArr.length]).toEqual([true, {}, 9]);
    expect([player.mSkillHandDic[20], player.mSkillHandDic[28]]).toEqual([keys[2], { index: 28, type: 0, param: 0 }]);
    expect(news).toEqual([[Notif.shortcutKeysChanged], [Notif.shortcutKeysChanged]]);
});

it('does what lies on a key', () => {
    gd.bag.getCount = () => 1;
    item(5, {});
    item(6, { useType: 329 });
    player.sethandyKeys([
        { index: 0, type: 1, param: 11031 },
        { index: 1, type: 2, param: 5 },
    ]);
    // Key 2 is empty and key 77 does not exist; neither may do anything or throw.
    for (const key of [0, 1, 2, 77]) player.usehandyKey(key);
    expect(done.splice(0)).toEqual([
        ['cast', 11031],
        ['use', 1, 5, 0, undefined],
    ]);
    // A held item is used with its own lid, whereas one used from a key above goes without.
    const held = (itemId: number) => ({ itemId, lid: long(itemId) }) as BagItem;
    gd.bag.handItems = { 10001: held(5), 10002: held(6) };
    // Item 6 opens a window because of its use type, and slot 2 holds nothing.
    for (const slot of [0, 1, 2]) player.useHandItem(slot);
    expect(done.splice(0)).toEqual([
        ['use', 1, 5, 0, long(5)],
        ['window', 366, 6],
    ]);
    // The item rests while the end lies ahead of the clock. After one step the two are equal, and
    // it can be used again.
    gd.bag.itemCDs = { 5: clock.now + 1 };
    player.useHandItem(0);
    expect(done).toEqual([]);
    clock.advance(1);
    player.useHandItem(0);
    expect(done.length).toBe(1);
});

it('opens windows with keys that the player may exchange, and remembers them for the role', () => {
    LocalCache.getInstance().initRoleCache('5');
    const keysOf = (one: PlayerData) => ['501#0', '541#0'].map(link => one.getCustomShortCutkeyByUIType(link));
    const [b, c, j] = ['KeyB', 'KeyC', 'KeyJ'].map(keyNumber) as [number, number, number];
    expect([keysOf(player), player.checkCustomShortCutKey(j), player.checkCustomShortCutKey(b)]).toEqual([
        [c, b],
        false,
        true,
    ]);
    // A check does more than answer: B opened the window that it belongs to, and J, which belongs
    // to none, opened nothing.
    expect(done).toEqual([['window', 541, 0]]);
    // B belongs to 541#0, so the two windows exchange keys: 501#0 gets B and 541#0 gets C.
    player.changeCustomShortCutkey('501#0', b);
    expect(keysOf(player)).toEqual([b, c]);
    // J was free, so nothing is exchanged, and C now opens nothing.
    player.changeCustomShortCutkey('541#0', j);
    expect([keysOf(player), player.checkCustomShortCutKey(c)]).toEqual([[b, j], false]);
    // Nothing was changed on this second object, so B and J must come from what was stored.
    const later = new PlayerData();
    later.sethandyKeys([]);
    expect(keysOf(later)).toEqual([b, j]);
});

it('keeps the cool-downs of groups of items', () => {
    const rest = (type: number, key: number, endTime: number) => ({ type, key: long(key), endTime: long(endTime) });
    // An entry of type 1 and a null leave the dictionary as it is, and then no notification goes
    // out.
    player.updateCdTime([rest(1, 4, 100), null]);
    expect([player.itemGroupCdDic, news]).toEqual([{}, []]);
    // Type 7 is taken and type 2 is not. The Long values end up as plain numbers, and the batch
    // gives one notification.
    player.updateCdTime([rest(7, 4, 200), rest(2, 5, 300)]);
    expect([player.itemGroupCdDic, news]).toEqual([{ 4: 200 }, [[Notif.itemGroupCooldowns]]]);
});

// The reach is the privilege's 3; a team or a map whose row sets shiquxianzhi brings it to 0.
it.each([
    { who: 'alone', reach: 3 },
    { who: 'in a team', team: {}, reach: 0 },
    { who: 'where the map forbids it', map: 5, reach: 0 },
])('picks up from afar $who', ({ team = null, map = 4, reach }) => {
    cm.map[5] = row('map', { shiquxianzhi: 1 });
    Object.assign(gd.group, { myTeam: team });
    Object.assign(gd.privilege, { pickup: 3 });
    gd.map.curMapId = map;
    expect(player.getShiQuFanWei()).toBe(reach);
});
