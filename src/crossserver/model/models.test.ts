/*
 * Checks the models of the ladder, the siege, the league, the pass and the calls for help without
 * a server or real windows. Records are handed straight to the update methods; what the models do
 * in return is read from their fields or from two logs, one of windows shown and one of requests
 * sent. Time is set by hand, through the server's time and the platform clock, so hours and days
 * pass at once.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import { blankAnswer, decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { KuafuSbkData } from '../../activity/castle/KuafuSbkData';
import { HonourBattleData } from '../ladder/HonourBattleData';
import { AssistData } from './AssistData';
import { LeaguebattleData } from './LeaguebattleData';
import { PeakData } from './PeakData';

const id = (value: number) => Long.createLongFromNumber(value);
const shown: unknown[] = [];
const sent: unknown[] = [];
// Windows are only logged, and getUI reports each of them as closed. The first player has uid 7,
// the id that several tests use for the player himself.
provide({
    uim: {
        show: (uiType: number, data?: UIData) => shown.push([uiType, data?.data]),
        hide: () => {},
        getUI: () => undefined,
    } as never,
    emIns: { firstPlayer: { uid: id(7) }, getEntity: () => null, getAllNpc: () => ({}) } as never,
});
// Requests are logged decoded, as the message number followed by its fields; anything that isn't a
// request is ignored.
wire.send = (message, bytes) => void (isRequest(message) && sent.push([message, ...decodeRequest(message, bytes)]));
beforeEach(() => {
    // Emptied in place, because the functions above hold on to these very arrays.
    shown.length = sent.length = 0;
    // Less the clock's present value, so that tests which advanced the clock don't shift the next
    // one: each begins at noon on 3 January 2027.
    gd.serv.servertime = new Date(2027, 0, 3, 12).getTime() - clock.now;
});

it('ranks contributions, equal ones in the order in which they came', () => {
    const battle = new HonourBattleData();
    // The camp repeats the role's id, so the expected camp 7 proves that the player's own entry
    // was picked.
    const entry = (roleId: number, contribution: number) => ({ roleId: id(roleId), contribution, camp: roleId });
    // Roles 2 and 7 tie at 9 and must keep this order, which puts the player second.
    battle.updateRankInfo([entry(1, 5), entry(2, 9), entry(7, 9), entry(4, 2)]);
    expect(battle.RankArr.map(({ roleId }) => roleId.toNumber())).toEqual([2, 7, 1, 4]);
    expect([battle.myRank, battle.myScore, battle.myCamp]).toEqual([2, 9, 7]);
});

it('announces a new rank of the ladder once, and forgets one that was lost', () => {
    const battle = new HonourBattleData();
    // The setting already holds rank 3, so reporting 3 sends nothing; the two ranks after it
    // account for the two messages expected.
    gd.player.settingDic = { 3019: { id: 3019, state: false, state1: false, value: 3, value2: 0 } } as never;
    const at = (dan: number) => battle.updateWzzbCountInfo({ ...blankAnswer(126018), playerBean: { dan } as never });
    at(3);
    expect(sent).toEqual([]);
    at(2);
    at(4);
    expect(sent).toEqual([
        [8023, 3019, 0, 0, 1, 0],
        [8023, 3019, 1, 0, 4, 0],
    ]);
});

it('opens the windows of a match when the server tells of it', () => {
    const battle = new HonourBattleData();
    battle.updateMatchState({ matchType: 1, matchState: 1 });
    battle.updateMatchState({ matchType: 15, matchState: 1 });
    battle.updateMatchState({ matchType: 3, matchState: 0 });
    expect([battle.wzzbCountInfo.matchState, battle.kf5v5MatchState]).toEqual([1, 1]);
    battle.updateWzzbResultInfo({ ...blankAnswer(126016), winCamp: 1 });
    // Exact comparison: a further window, or one opened twice, would fail here.
    expect(shown).toEqual([
        [UIType.XiuLuoPiPeiPop, undefined],
        [UIType.XiuLuoResultPop, undefined],
    ]);
});

it('finds the leaders of the city, and what donations have earned', () => {
    const siege = new KuafuSbkData();
    const leader = (name: string, position: number) =>
        ({ ...blankAnswer(146004), name, unionName: `${name}'s`, position }) as never;
    siege.updateSbkPanelInfo({
        state: 0,
        leaderBean: [leader('A', 15), leader('L', 20), leader('B', 15), leader('C', 15)],
    });
    const { kfSbkLeaderBean, kfSbkSecondBean, kfSbkThirdBean, unionName } = siege;
    expect([kfSbkLeaderBean?.name, kfSbkSecondBean?.name, kfSbkThirdBean?.name, unionName]).toEqual([
        'L',
        'A',
        'C',
        "L's",
    ]);
    // The goals are out of order on purpose: with 150 donated, 100 and 50 are reached, and the
    // highest of them pays, buff 101.
    cm.shaChengJuanXian = Object.fromEntries(
        [100, 50, 200].map((goal, at) => [at + 1, row('shaChengJuanXian', { type: 2, goal, buffid: goal + 1 })]),
    );
    siege.updateShaChengJuanXian({ ...blankAnswer(234003), oldcount: 150 });
    expect(siege.getJuanXianBuff()).toBe(101);
});

it('tells the days of the league by whole numbers', () => {
    const league = new LeaguebattleData();
    const set = (setting: number, value: string) => {
        cm.global[setting] = row('global', { value });
    };
    // Today is the 3rd, a digit that also occurs in 30, so matching by text would wrongly find a
    // day without matches.
    set(43332, '28|29|30');
    set(43323, '1|7');
    for (const [setting, value] of [
        [43353, '3'],
        [43354, '4'],
        [43355, '60'],
    ] as const)
        set(setting, value);
    expect([league.isNoBiSaiTime(), league.getReadyDay()]).toEqual([false, 1]);
    // Donations run from the 3rd to 60 minutes into the 4th, so noon on the 3rd is inside and the
    // end is 01:00.
    expect(league.getJuanXianHuoDongState()).toEqual({ state: 1, endTime: new Date(2027, 0, 4, 1).getTime() });
});

it('calls those who take part to the matches of the league, once each evening', () => {
    const [AUDITION, KNOCKOUT] = [714, 715];
    const league = new LeaguebattleData();
    const heard: unknown[][] = [];
    // Only news that carries a value is kept, which leaves the calls with their 1 or 0 and drops
    // the plain notifications.
    league.addObserver({ update: (news, data) => void (data !== undefined && heard.push([news, data])) });
    // Days 1 to 7 have no matches and the first round is on day 10, which leaves days 8 and 9 for
    // the audition.
    cm.global[43332] = row('global', { value: '1|2|3|4|5|6|7' });
    cm.dftime = { 1: row('dftime', { day: 10, taotai: '1#72000' }), 2: row('dftime', { day: 12 }) };
    for (const id of [24, 25])
        cm.dailyActivityTime[id] = row('dailyActivityTime', { id, startTime: 1200, overTime: 1320 });
    gd.player.uid = id(7);
    const at = (day: number, hour: number, participants = [7]): unknown[][] => {
        gd.serv.servertime = new Date(2027, 0, day, hour, 1).getTime() - clock.now;
        gd.serv.curZeroTime = new Date(2027, 0, day).getTime();
        league.UpdateDFLSInfo({ ...blankAnswer(281005), participants: participants.map(id) });
        // A second check right after the first must add nothing; otherwise a call would appear
        // twice in the result.
        league.callToMatches();
        return heard.splice(0);
    };
    const [none, called, over] = [[], [[AUDITION, 1]], [[AUDITION, 0]]];
    // Each case misses one condition: day 7 has no matches, 19:01 is too early, and on day 8 the
    // roster lacks player 7.
    expect([at(7, 20), at(8, 19), at(8, 20, [9])]).toEqual([none, none, none]);
    expect(at(8, 20)).toEqual(none); // it isn't known yet who fights
    league.updateDFLSBattleInfo(blankAnswer(281008));
    expect(heard.splice(0)).toEqual(called);
    // The same evening stays silent until 22:01, when the call is withdrawn.
    expect([at(8, 20), at(8, 21), at(8, 22)]).toEqual([none, none, over]);
    // Day 11 lies between the two rounds, so the call of day 10 ends there and a new one comes on
    // day 12.
    expect([at(10, 20), at(11, 20), at(12, 20)]).toEqual([[[KNOCKOUT, 1]], [[KNOCKOUT, 0]], [[KNOCKOUT, 1]]]);
});

it('shows the red dot of the pass while a level or a task waits', () => {
    const pass = new PeakData();
    cm.dflevel = {
        2: Object.fromEntries([3, 1, 2].map(level => [level, row('dflevel', { id: 20 + level, level, num: 2 })])),
    };
    const task = { id: 1, completedNum: 1, hasDrawCount: 1, status: 2, progress: 1, target: 1 };
    // Row 22 means level 2 of season 2. The null in the task list checks that gaps are passed
    // over.
    const tell = (rewardList: number[], hasDrawCount = 1) =>
        pass.updateData({
            ...blankAnswer(284005),
            levelId: 22,
            rewardList,
            taskInfoList: [null, { ...task, hasDrawCount }],
        });
    // Level 1 is paid and level 2 is not, so the dot shows although the task's reward has been
    // drawn.
    tell([21]);
    expect([pass.season, pass.lv, pass.hint]).toEqual([2, 2, true]);
    pass.receiveAllReward();
    tell([21, 22]);
    expect(pass.hint).toBe(false);
    pass.receiveAllReward();
    // One request in all: the second attempt found each reached level paid and sent nothing.
    expect(sent).toEqual([[284004, [22]]]);
    // With the levels paid, the undrawn task alone must light the dot.
    tell([21, 22], 0);
    expect(pass.hint).toBe(true);
});

it('keeps calls for help for two minutes each', () => {
    const calls = new AssistData();
    calls.updateTaotaisaiData(1);
    clock.advanceTo(clock.now + 30_000);
    calls.updateTaotaisaiData(2);
    const [newest] = calls.dataList;
    // The newest call comes first, hence the 2 before the 1.
    expect(calls.dataList.map(({ data }) => data)).toEqual([2, 1]);
    // The first call is now 130 seconds old and gone by itself, the second 100 seconds old;
    // removing the second must leave nothing.
    clock.advanceTo(clock.now + 100_000);
    if (newest) calls.removeAssist(newest);
    expect(calls.dataList).toEqual([]);
    calls.updateTaotaisaiData(3);
    clock.advanceTo(clock.now + 120_000);
    expect(calls.dataList).toEqual([]);
});
