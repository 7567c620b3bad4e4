import { beforeEach, expect, it } from 'vitest';
import { clock } from '#platform/clock';
import { AnglerData, redDotRule } from '../AnglerData';
import { cm } from '../cm';
import { gd } from '../gd';
import { Notif } from '../Notif';
import { row } from '../tables/Row';

let angler: AnglerData;
let told: number[];

beforeEach(() => {
    angler = new AnglerData();
    angler.enabled = true;
    told = [];
    angler.addObserver({ update: id => told.push(id) });
    gd.serv.enterComp = true;
    gd.serv.openDay = 5;
});

/** Lets the queue run dry; answers how many frames that took. */
const drain = (): number => {
    let frames = 0;
    for (; angler.checkFuncQueue.length > 0; frames++) angler.updateLogic();
    return frames;
};

it('merges what is asked for within a second into one more run', () => {
    angler.checkAllAngler();
    expect(drain()).toBe(17);
    angler.checkAllAngler();
    angler.checkAllAngler();
    expect(angler.checkFuncQueue).toHaveLength(0);
    clock.advance(1000);
    expect(drain()).toBe(17);
    clock.advance(1000);
    expect(drain()).toBe(0);
});

it('queues a check once, and nothing runs before the role is there', () => {
    angler.enabled = false;
    angler.prepareCheck('checkChongWuHint', 'checkGuanZhiHint');
    angler.prepareCheck('checkGuanZhiHint');
    angler.updateLogic();
    expect(angler.checkFuncQueue).toEqual(['checkChongWuHint', 'checkGuanZhiHint']);
});

it('keeps an answer until its models tell something', () => {
    let asked = 0;
    Object.assign(gd.chongWu, { getLevelUpHint: () => ++asked > 1 });
    const check = (): void => {
        angler.prepareCheck('checkChongWuHint');
        drain();
    };
    check();
    check();
    expect([asked, angler.chongwuHint]).toEqual([1, false]);
    gd.chongWu.sendNotif(Notif.settingChanged, 1);
    check();
    expect([asked, angler.chongwuHint]).toEqual([2, true]);
    check();
    clock.advance(5000); // some data change without a word
    drain();
    expect(asked).toBe(3);
});

it('lets features rule their own dots', () => {
    redDotRule('checkUnionAngler', dots => {
        dots.union_store = 1;
    });
    angler.checkUnionAngler();
    expect([angler.union_store, told]).toEqual([1, [Notif.redDotsChanged]]);
});

it('dots a red packet that still has a share for the player', () => {
    const packet = { isGet: false, isNull: false };
    const dot = (...packets: object[]): number => {
        Object.assign(gd.union, { haveUnion: true, unionRedPackList: packets });
        angler.checkUnionAngler();
        return angler.union_redpackage;
    };
    expect([dot(packet), dot({ ...packet, isGet: true }, { ...packet, isNull: true })]).toEqual([1, 0]);
});

it('dots goods of merged servers until they are bought', () => {
    cm.store = { 1: row('store', { id: 1, sellId: 18 }), 2: row('store', { id: 2, sellId: 17 }) };
    const dot = (hefuCount: number, ...bought: number[]): number => {
        gd.serv.hefuCount = hefuCount;
        gd.player.vipAwardDic = Object.fromEntries(bought.map(id => [id, 1]));
        angler.checkHefuStore();
        return angler.hefuLevEnough;
    };
    expect([dot(0), dot(2), dot(2, 2), dot(2, 1)]).toEqual([0, 1, 1, 0]);
});

it('counts treasure keys', () => {
    let keys = 9;
    Object.assign(gd.bag, { getCount: () => keys });
    angler.checkRongyaobaozangHint();
    expect(angler.rongyaobaozangHint).toBe(0);
    keys = 10;
    angler.checkRongyaobaozangHint();
    expect(angler.rongyaobaozangHint).toBe(1);
});

it('does nothing before the role has entered', () => {
    gd.serv.enterComp = false;
    angler.baodian_read = 1;
    angler.checkBaoDianRead();
    expect([angler.baodian_read, told]).toEqual([1, []]);
});

it('dots the activities that run', () => {
    const goal = { goal: 1, goalType: 2, rewardState: 1, rewardState2: 0, leftCount: 0, now: 0, total: 0 };
    const activity = (id: number, columns: object): void => {
        cm.activitys[id] = row('activitys', { id, timeType: 1, startTime: 1, overTime: 9, ...columns });
    };
    activity(7, {});
    activity(8, { overTime: 4 });
    activity(9, { showType: 177 });
    const record = (activityId: number) => ({ activityId, goalBean: [goal] });
    gd.activity.activitygroups = { 1: { 7: record(7), 8: record(8) }, 2: { 9: record(9), 10: record(10) } };
    Object.assign(gd.activity, { getActivityGoal: () => row('activitygoals', {}) });
    Object.assign(gd.bag, { getCount: () => 0 });
    angler.checkActivityAngler();
    expect(angler.activity_groups).toEqual({ 1: { 7: 1, 8: 0 }, 2: { 9: 0 } });
    expect(angler.activity_groups_hint).toEqual({ 1: 1, 2: 2 });
    expect(told).toEqual([Notif.redDotsChanged]);
    Object.assign(gd.activity, { getActivityGoal: () => row('activitygoals', { count: 5 }) });
    angler.checkActivityAngler(true, 2);
    expect([angler.activity_groups[1], told.length]).toEqual([{ 7: 1, 8: 0 }, 1]);
    angler.checkActivityAngler();
    expect([angler.activity_groups[1], told.length]).toEqual([{ 7: 0, 8: 0 }, 2]);
});

it('dots what can be handed in at once', () => {
    cm.activitys[418] = row('activitys', { id: 418, showType: 418, group: 3, timeType: 1, startTime: 1, overTime: 9 });
    cm.huishouQuanFu = { 1: row('huishouQuanFu', { id: 1, activityId: 418, equipId: '5#6', count: 1 }) };
    gd.activity.activitygroups = { 3: { 418: { activityId: 418, goalBean: [] } } };
    Object.assign(gd.activity, { RecycleArr: { 1: { recycleCfgId: 1, times: 0 } } });
    const dots = [0, 1].map(count => {
        Object.assign(gd.bag, { getCount: () => count });
        gd.bag.sendNotif(Notif.currenciesChanged);
        angler.checkAllAngler();
        drain();
        clock.advance(1000);
        return angler.activity_groups[3]?.[418];
    });
    expect(dots).toEqual([0, 1]);
});

it('tells of every activity whose dot changes, also in a group that has one', () => {
    for (const id of [7, 8]) cm.activitys[id] = row('activitys', { id, timeType: 1, startTime: 1, overTime: 9 });
    const record = (activityId: number, rewardState: number) => ({
        activityId,
        goalBean: [{ goal: 1, goalType: 2, rewardState, rewardState2: 0, leftCount: 0, now: 0, total: 0 }],
    });
    Object.assign(gd.activity, { getActivityGoal: () => row('activitygoals', {}) });
    for (const second of [0, 1, 1]) {
        gd.activity.activitygroups = { 1: { 7: record(7, 1), 8: record(8, second) } };
        angler.checkActivityAngler();
    }
    expect(told).toEqual([Notif.redDotsChanged, Notif.redDotsChanged]);
});

it.each([
    [19, 1, false],
    [25, 9, false],
    [25, 8, true],
])('names the server on open day %i, the %i. of the month: the second activity %s', (openDay, day, second) => {
    cm.activitys = {};
    cm.activitys[second ? 200380 : 200379] = row('activitys', { timeType: 1, showStartTime: 1, showOverTime: 99 });
    gd.serv.openDay = openDay;
    gd.serv.servertime = new Date(2026, 2, day, 12).getTime() - clock.now;
    gd.activity.qufuNameInfo = {
        rechargeProgress: 0,
        opened: true,
        hasGuanMingPower: false,
        required: false,
        guanMingName: '',
    };
    expect(angler.checkGuanmingHint()).toBe(true);
});
