import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { late } from '#core/late';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { BossData } from './BossData';

const heard: unknown[][] = [];
let boss: BossData;

beforeEach(() => {
    cm.monster = { 7: row('monster', { id: 7, group: '3#4' }), 8: row('monster', { id: 8 }) };
    cm.bossTiaoZhan = { 401: row('bossTiaoZhan', { type: 401, showid: '7#8' }) };
    cm.duplicate = { 51: row('duplicate', { id: 51, groupId: 5 }), 52: row('duplicate', { id: 52, groupId: 5 }) };
    cm.global = { 43250: { value: '16#2#50#3#1|19#2#60#3#2' } };
    cm.mapPlay = { 60: row('mapPlay', { id: 60, mapType: 1, monsterId: 7 }) };
    boss = new BossData();
    heard.length = 0;
    boss.addObserver({ update: (id, data) => heard.push([id, data]) });
});

it.each([
    { drops: 'nothing told', taken: null, bought: null, left: 4, count: 0 },
    { drops: 'some taken', taken: 3, bought: null, left: 1, count: 3 },
    { drops: 'more bought', taken: 5, bought: 2, left: 1, count: 5 },
    { drops: 'more taken than there are', taken: 9, bought: 0, left: 0, count: 4 },
])('counts the drops of a group: $drops', ({ taken, bought, left, count }) => {
    boss.updateBossDropCount(taken === null ? null : { group: 3, count: taken });
    boss.updateAllBossAddDropCount(bought === null ? null : { group: 3, count: bought });
    expect([boss.getYsValleyCount(401), boss.getBossDropCount(7), boss.getBossDropCount(8)]).toEqual([
        left,
        count,
        null,
    ]);
    expect(heard.length).toBe([taken, bought].filter(value => value !== null).length);
});

it('leaves every drop to the player again once the list of those taken is empty', () => {
    boss.updateBossDropCount({ group: 3, count: 4 });
    boss.updateBossDropCount({ group: 5, count: 1 });
    expect([boss.getYsValleyCount(401), boss.bossDropCount[5]?.count]).toEqual([0, 1]);
    boss.setAllBossDropCount([]);
    expect([boss.getYsValleyCount(401), boss.bossDropCount]).toEqual([4, {}]);
});

it('forgets the counts of instances that are not told again, but not those of their groups', () => {
    boss.setDuplicateCount([
        { duplicateId: 51, count: 1 },
        { duplicateId: 52, count: 2 },
        { duplicateId: 99, count: 3 },
    ]);
    expect([boss.dupCountData, boss.dupCountDataGroup]).toEqual([{ 51: 1, 52: 2, 99: 3 }, { 5: 2 }]);
    boss.setDuplicateCount([]);
    expect([boss.dupCountData, boss.dupCountDataGroup]).toEqual([{}, { 5: 2 }]);
});

it.each([
    { used: null, bought: null, hint: false },
    { used: 1, bought: null, hint: true },
    { used: 2, bought: null, hint: false },
    { used: 2, bought: 1, hint: true },
    { used: 5, bought: 1, hint: false },
])('marks the trial maps while claims are left: $used used, $bought bought', ({ used, bought, hint }) => {
    boss.updateAffiliationNum({
        beans: used === null ? [] : [{ monsterType: 19, affiliationCount: used }],
        buyBeans: bought === null ? [] : [{ monsterType: 19, bugAffiliationCount: bought }],
    });
    expect([boss.checkFeishengshilianHint(), boss.getGlobalByBossType(4)]).toEqual([hint, []]);
});

it('keeps the field bosses of each type in the order of the server, and follows their lives', () => {
    const told = { hp: Long.from(50), hpTotal: Long.from(90), dieState: 0, ownerName: '甲', num: 2, forgeryId: 0 };
    const bosses = [{ ...told, mapId: 61, reliveTime: 0 }, null, { ...told, mapId: 60, reliveTime: 9 }];
    boss.updateARPGBoss({ mapType: 1, curNum: 3, maxNum: 10, restoreTime: 0, bosses });
    expect(heard.pop()).toEqual([Notif.fieldBossListChanged, 1]);
    expect(boss.getBossListByType(1, BossData.Play_Arpg)).toMatchObject([{ mapcfg: cm.mapPlay[60], hp: 50 }]);
    expect([boss.getmonsterHp(7), boss.getmonsterHp(8), boss.arpgBossTimeDic[60]]).toEqual([50, undefined, 9]);
    boss.updateBossHp({ mapId: 60, hp: Long.Zero, totalHp: Long.from(90) });
    expect(boss.arpgBossInfoDic[60]).toMatchObject({ hp: 0, dieState: 1 });
    boss.updateBossHp({ mapId: 5, hp: Long.Zero, totalHp: Long.Zero });
    expect(heard.pop()).toEqual([Notif.fieldBossHpChanged, 5]);
});

it('shows the name of who calls to a boss as it was typed', () => {
    const asked: string[] = [];
    Object.assign(late, { AlertDialog: { showAlert: (text: string) => asked.push(text) } });
    boss.teamZhaoHuan({ rid: Long.Zero, roleName: '<u>张</u>', mapId: 60, x: 0, y: 0 });
    expect(asked).toEqual(['队友&lt;u&gt;张&lt;/u&gt;召唤你前往60挑战BOSS，是否前往？']);
});
