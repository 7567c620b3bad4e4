/*
 * Checks the player's data by feeding it the records that messages would bring. Notifications,
 * floating lines and offered windows are collected in news, lines and opened, which are emptied
 * before each test together with the tables used. The tests cover levels, floating attributes, the
 * strike value, the experience buff, VIP goods and recharges. Where something comes later, the
 * test moves the clock forward by hand.
 */
import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { Vars } from '#core/Vars';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { clock } from '#platform/clock';
import { storage } from '#platform/storage';
import { PlayerData } from './PlayerData';

const long = Long.from;
const lines: string[][] = [];
const opened: number[] = [];
const news: [id: number, data?: unknown][] = [];
let player: PlayerData;

beforeEach(() => {
    for (const list of [lines, opened, news]) list.length = 0;
    for (const table of [cm.global, cm.store, cm.attribute_score, cm.patrolMap])
        for (const key of Object.keys(table)) delete table[key];
    provide({
        ncm: Object.assign(Object.create(null), { show: (texts: string[]) => lines.push(texts) }),
        uim: Object.assign(Object.create(null), { offer: (uiType: number) => opened.push(uiType) }),
        AudioManager: { playSound() {}, playNormal() {}, stopAllSound() {} },
    });
    // Both values go into the storage key "7_tester_level" that is checked below.
    Object.assign(Vars, { serverid: 7, username: 'tester' });
    player = gd.player = new PlayerData();
    player.addObserver({ update: (id, data) => news.push(data === undefined ? [id] : [id, data]) });
});

// The group's VIP level of 45 is told on the step that reaches it and not again at 46. A level
// that stays or falls is not written to storage.
it.each([
    { from: 44, to: 45, told: [[Notif.groupVipLevelReached, 45], [Notif.levelUp]], kept: '45' },
    { from: 45, to: 46, told: [[Notif.levelUp]], kept: '46' },
    { from: 46, to: 46, told: [], kept: null },
    { from: 46, to: 40, told: [], kept: null },
])('goes from level $from to $to', ({ from, to, told, kept }) => {
    cm.global[21801] = row('global', { value: '45' });
    // Storage outlives a single test, so an old value would hide that nothing was written.
    storage.remove('7_tester_level');
    player.level = from;
    player.setExpLevelUID({ uid: player.uid, curLevel: to, levelPower: 9 });
    expect(news).toEqual([...told, [Notif.levelChanged], [Notif.levelRecordArrived]]);
    expect([player.level, player.levelNbvalue, storage.get('7_tester_level')]).toEqual([to, 9, kept]);
});

it('asks desktop players at some levels to take the desktop client', () => {
    cm.global[13602] = row('global', { value: '30#50' });
    const at = (level: number): number[] => {
        player.openUIByLevel(level);
        return opened.splice(0);
    };
    // Only the very levels in the list count: 31 lies between 30 and 50 and offers nothing.
    expect([at(30), at(31), at(50)]).toEqual([[815], [], [815]]);
    Capability.mobileUI = true;
    expect(at(30)).toEqual([]);
    // The flag is global and would otherwise carry over into the tests that follow.
    Capability.mobileUI = false;
});

// The second record is compared with 10 for attribute 4 and 20 for attribute 5: 13 and 27 give
// "3-7", and an unchanged 10 gives "0-7". An attribute missing from the first record counts from
// 0, and 250 of the percentage kind reads 2.5%.
it.each([
    { rises: 'a least and a greatest value', attr: { 4: 13, 5: 27 }, line: ['攻　　击：+ 3-7'] },
    { rises: 'a greatest value alone', attr: { 4: 10, 5: 27 }, line: ['攻　　击：+ 0-7'] },
    { rises: 'a percentage and a plain value', attr: { 200: 250, 1: 5 }, line: ['生命：+ 5', '暴击：+ 2.5%'] },
    { rises: 'what is not shown', attr: { 300: 5, 999: 5 } },
] as { rises: string; attr: Record<number, number>; line?: string[] }[])('lets $rises float up', ({ attr, line }) => {
    const score = (type: number, description: string, show: number) =>
        row('attribute_score', { type, description, show });
    Object.assign(cm.attribute_score, { 1: score(1, '生命', 1), 4: score(1, '攻击', 1), 5: score(1, '攻击', 1) });
    Object.assign(cm.attribute_score, { 200: score(2, '暴击', 1), 300: score(1, '隐藏', 0) });
    const record = (closePiaoZi: number, values: Record<number, number>) => ({
        attr: { attributeType: Object.keys(values).map(Number), attributeValue: Object.values(values).map(long) },
        closePiaoZi,
        power: long(77),
    });
    // The first record sets the values to compare with and asks for no floating text.
    player.attributeChange(record(1, { 4: 10, 5: 20 }));
    player.attributeChange(record(0, attr));
    // Power and notifications are there at once, while the lines wait for the clock.
    expect([lines, player.power, news.map(([id]) => id)]).toEqual([
        [],
        77,
        [Notif.powerChanged, Notif.attributesChanged, Notif.powerChanged, Notif.attributesChanged],
    ]);
    clock.advance(100);
    // For attributes that are hidden or have no row nothing is shown at all, so the first entry is
    // undefined.
    expect(lines[0]).toEqual(line);
    // A record without attributes is ignored as a whole, its power included.
    player.attributeChange({ attr: null, closePiaoZi: 0, power: long(1) });
    expect(player.power).toBe(77);
});

it('strikes with what its career strikes with', () => {
    const attribute = { 5: 50, 93: 93, 95: 95 };
    // The same player object is changed each time, so getAtk has to be read before the next career
    // is set.
    const strikes = [0, 1, 2, 3, 4].map(career => Object.assign(player, { career, attribute }).getAtk());
    // Careers 1, 2 and 3 read attributes 5, 93 and 95; a career outside that range strikes with 0.
    expect(strikes).toEqual([0, 50, 93, 95, 0]);
});

it('tells of the next experience from a buff shortly before it comes', () => {
    const soon = { ...blankAnswer(8003), logAction: 163, nextAddExpTime: Math.floor(DateUtil.serverNow() / 1000) + 10 };
    const told = (): boolean => news.splice(0).some(([id]) => id === Notif.expBuffSoon);
    // The buff has not been switched on yet, so the whole ten seconds pass without news.
    player.setExp(soon);
    clock.advance(10_000);
    expect(told()).toBe(false);
    player.getExpBuff(true);
    // The clock stands ten seconds on, so moving the time by ten leaves about ten again. The news
    // comes after 7900 milliseconds, roughly two seconds ahead.
    player.setExp({ ...soon, nextAddExpTime: soon.nextAddExpTime + 10 });
    clock.advance(7899);
    expect(told()).toBe(false);
    clock.advance(1);
    expect(told()).toBe(true);
});

it.each([
    { merges: 0, own: 17 },
    { merges: 1, own: 17 },
    { merges: 2, own: 18 },
    { merges: 3, own: 19 },
    { merges: 4, own: 194 },
    { merges: 5, own: 195 },
])('counts what was bought of the VIP goods after $merges merges', ({ merges, own }) => {
    // Each sellId gets a different number of goods, from 1 for 5 up to 6 for 195, so the count in
    // canBuy2 shows which one was used. After 4 merges that is 194, with 5 goods.
    [5, 17, 18, 19, 194, 195].forEach((sellId, at) => {
        for (let n = 0; n <= at; n++) cm.store[sellId * 10 + n] = row('store', { sellId });
    });
    gd.serv.hefuCount = merges;
    player.setVipAwardArr([...Object.keys(cm.store).map(Number), 9999]);
    expect([player.canBuy1, player.canBuy2]).toEqual([1, [5, 17, 18, 19, 194, 195].indexOf(own) + 1]);
    // An id that the store does not know is still recorded.
    expect(player.vipAwardDic[9999]).toBe(1);
    // A new list replaces the old one and does not add to it.
    player.setVipAwardArr([50]);
    expect(player.vipAwardDic).toEqual({ 50: 1 });
});

it('unlocks the patrol with its recharge', () => {
    cm.patrolMap[100001] = row('patrolMap', { param: '61' });
    const unlocked = (...list: string[]): boolean => {
        player.updateRechargeInfo(list);
        return gd.autopatrol.isRechargeXunhang;
    };
    // The patrol's param names recharge 61. Another recharge does not unlock it, a count of 0 does
    // not either, and a later list can lock it again.
    expect([unlocked('60#5'), unlocked('60#5', '61#1'), unlocked('61#0')]).toEqual([false, true, false]);
    // One recharge out of this list is enough for the higher number. The last list had "61#0", so
    // the first reading is still 10, and "61#1" raises it to 30.
    cm.global[43413] = row('global', { value: '70#61' });
    cm.global[43412] = row('global', { value: '30' });
    cm.global[43021] = row('global', { value: '10' });
    expect(player.getDDYBNum()).toBe(10);
    unlocked('61#1');
    expect(player.getDDYBNum()).toBe(30);
});
