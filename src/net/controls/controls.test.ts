/*
 * Feeds server messages through a real `GameObserverManager` and checks what the handlers do to
 * the models, windows and outgoing requests. `receive` is the common entrance, and `blankAnswer`
 * supplies the fields that a test does not care about. Models are the shared `gd` objects, watched
 * by spies or replaced in single methods. Before each test a player stands on a map and has the
 * number 77; tests that need another situation change this themselves.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { late, provide } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { SecondTimerUtil } from '#core/SecondTimerUtil';
import { js_gameVars } from '#core/settings';
import { GameObserverManager } from '../GameObserverManager';
import { blankAnswer, decodeRequest, type In, type InId, isRequest } from '../messages/catalogue';
import { InBuffer } from '../messages/InBuffer';
import { Long } from '../messages/Long';
import { wire } from '../messages/wire';

/**
 * One manager serves all tests, so whatever it or the models keep carries over from one test to
 * the next.
 */
const manager = new GameObserverManager();
/** What the server said, as the Controls get it. */
const receive = <Id extends InId>(id: Id, data: In<Id>): void => manager.update(id, data);
const me = Long.createLongFromNumber(77);
/**
 * Kept once, outside `beforeEach`, so that each test builds on the same original instead of on the
 * replacement of the test before.
 */
const entities = late.emIns;

beforeEach(() => {
    // The new object inherits from the real one: only `firstPlayer` differs, and everything else
    // is still reached through the prototype.
    provide({ emIns: Object.assign(Object.create(entities), { firstPlayer: {} }) }); // he stands on a map
    vi.spyOn(console, 'warn').mockReturnValue(undefined);
    gd.player.uid = me;
});
// This undoes spies only. Values assigned directly, such as `gd.player.uid`, `wire.send` or
// `gd.task.dailyTaskDic`, remain, so a test has to set the fields it depends on.
afterEach(() => vi.restoreAllMocks());

it.each([
    { action: 27, flags: [false, false] },
    { action: 481, flags: [false, true] },
    { action: 1, flags: [true, true] },
])('a change of the bag for reason $action is told accordingly', ({ action, flags }) => {
    // The spy still calls the real method; it only records the arguments.
    const change = vi.spyOn(gd.bag, 'change');
    const data = { ...blankAnswer(10003), action };
    receive(10003, data);
    expect(change.mock.calls).toEqual([[data, ...flags]]);
});

it('opens no window for a team with which the player comes into the game', () => {
    // Without a `firstPlayer` the player has not yet arrived on a map. The same team, led by the
    // player, does open the window in the test of a founded team further down.
    provide({ emIns: Object.assign(Object.create(late.emIns), { firstPlayer: undefined }) });
    const offer = vi.spyOn(late.uim, 'offer');
    receive(101008, { groupBean: { groupId: me, leaderId: me, members: [] } });
    expect(offer).not.toHaveBeenCalled();
});

it('draws the aura of privileges as soon as they are gained', () => {
    const before = late.emIns;
    const drawn: number[] = [];
    // Notes the level at the moment of drawing, which makes the order visible: `drawn` is `[2]`
    // only if the level was stored before the aura was drawn.
    const firstPlayer = { initShenli: () => drawn.push(gd.shenbing.tequanInfo) };
    provide({ emIns: Object.assign(Object.create(before), { firstPlayer }) });
    // Stands in for the real setter and does just the one thing that matters here, storing the
    // level.
    vi.spyOn(gd.shenbing, 'SetXinTequan').mockImplementation(level => {
        gd.shenbing.tequanInfo = level;
    });
    receive(89011, 2);
    expect(drawn).toEqual([2]);
    provide({ emIns: before });
});

it('puts a new role into the first free place of the role list', () => {
    // Reads `createRoleMsg` anew at each call, so the same function shows the list after the first
    // and after the second role.
    const roles = () => {
        const { roleName1, level1, roleName2, level2 } = js_gameVars.createRoleMsg as In<1002>;
        return [roleName1, level1, roleName2, level2];
    };
    // The blank role list has both places free. 关羽 then takes the first; 张飞 must take the second
    // and leave the first as it was.
    receive(1002, blankAnswer(1002));
    receive(1018, { ...blankAnswer(1018), roleName: '关羽', level: 1 });
    expect(roles()).toEqual(['关羽', 1, '', 0]);
    receive(1018, { ...blankAnswer(1018), roleName: '张飞', level: 2 });
    expect(roles()).toEqual(['关羽', 1, '张飞', 2]);
});

// The two rows differ in where the own number is found: in `gd.player.uid`, or, while that is
// still zero, in `acceptedUid`. Both must lead to the same requests.
it.each([
    { lost: 'in the game', known: me, chosen: undefined },
    { lost: 'before the game knew its player', known: Long.Zero, chosen: me },
])('enters the same role again after a connection lost $lost, without the role list', ({ known, chosen }) => {
    gd.player.uid = known;
    js_gameVars.acceptedUid = chosen;
    const sent: unknown[] = [];
    // Decodes the outgoing bytes back into arguments, so a request reads as `[1028, me]`. A number
    // that is no request would be noted as `false` and fail the comparison.
    wire.send = (id, bytes) =>
        sent.push(isRequest(id) && [id, ...(decodeRequest(id, new InBuffer(bytes)) as unknown[])]);
    const show = vi.spyOn(late.uim, 'show');
    gd.serv.reconnecting = true;
    gd.task.dailyTaskDic = { 7: null }; // of yesterday, perhaps
    // Like the daily tasks above, this is a leftover from before the loss and must be gone after
    // the return; otherwise old entries would mix with new ones.
    gd.player.spBuff = { 5: {} as (typeof gd.player.spBuff)[number] };
    // The answers come in the order of an entry: first the role list, then 1029, then 8002. After
    // the last one `reconnecting` must be off again.
    receive(1002, blankAnswer(1002));
    receive(1029, undefined);
    receive(8002, blankAnswer(8002));
    // The role is requested straight away with its number, followed by 1008 without arguments.
    expect(sent).toEqual([[1028, me], [1008]]);
    expect([gd.task.dailyTaskDic, gd.player.spBuff]).toEqual([{}, {}]);
    expect(show).not.toHaveBeenCalled();
    expect(gd.serv.reconnecting).toBe(false);
});

it('takes a level that is reached between two maps', () => {
    const levels: number[] = [];
    gd.player.setExpLevelUID = ({ curLevel }) => levels.push(curLevel);
    // This level belongs to another number than the player's and must be passed over, so only the
    // 50 of the next message is noted.
    receive(8004, { uid: Long.Zero, curLevel: 51, levelPower: 0 });
    receive(8004, { uid: me, curLevel: 50, levelPower: 0 });
    expect(levels).toEqual([50]);
});

it('counts treasure hunts by treasure, and apart from them the own ones', () => {
    const counts = vi.spyOn(gd.xunbao, 'udpateShenjiaXunbaoPerson');
    const specialPersonList = [
        { treasure: '3#501', count: 4 },
        { treasure: '9', count: 6 },
    ];
    receive(11032, { ...blankAnswer(11032), activityId: 5, specialPersonList });
    // The same message is sent twice: it has no effect until activity 5 is known, and is counted
    // afterwards.
    expect(counts).not.toHaveBeenCalled(); // no such activity
    cm.activitys[5] = { id: 5, showType: 1, activityType: 1 } as (typeof cm.activitys)[number];
    receive(11032, { ...blankAnswer(11032), activityId: 5, specialPersonList });
    const specialList = [
        { treasureId: 501, count: 4 },
        { treasureId: 9, count: 6 },
    ];
    // From `3#501` the part after the sign becomes the treasure 501, while a plain `9` is taken
    // whole. `personCount` is 6, as in the entry without the sign, and not the sum 10.
    expect(counts.mock.calls).toEqual([[{ specialList, personCount: 6 }, 1]]);
});

it('looks for a reward of the seven days whenever its goals, its gifts or the day have changed', () => {
    const look = vi.spyOn(gd.angler, 'checkSevenAngler');
    receive(4034, blankAnswer(4034));
    receive(4149, blankAnswer(4149));
    receive(32001, blankAnswer(32001));
    // Three different messages, one look each.
    expect(look).toHaveBeenCalledTimes(3);
});

it('shows old chat messages four a second, the oldest first', () => {
    const shown = vi.spyOn(gd.chat, 'onRecivedMsg');
    // Ten lines from `9` down to `0`, newest first, as the server sends them.
    const pulledMsgs = Array.from({ length: 10 }, (_, n) => ({ type: 1, content: String(9 - n) }));
    receive(6010, { pulledMsgs } as In<6010>);
    const counts: number[] = [];
    for (let second = 1; second <= 5; second++) {
        // Each step is 1001 milliseconds, just over a second, so that every call counts as a new
        // second.
        SecondTimerUtil.instance.updateLogic({ totalGameTime: second * 1001 } as never);
        counts.push(shown.mock.calls.length);
    }
    // The first step shows nothing, the next two show four lines each, and the fourth shows the
    // remaining two.
    expect(counts).toEqual([0, 4, 8, 10, 10]);
    expect(shown.mock.calls.map(([message]) => message.content).join('')).toBe('0123456789');
    // Once all lines are out, no timer may be left running.
    expect(SecondTimerUtil.instance.length).toBe(0);
});

// Each letter is one chat line: `known` is on the screen, `old` comes from the server, and `shown`
// is what must be added. For `xaxbx` and `xbxcdx` the longest overlap `xbx` counts, leaving `cdx`;
// matching only the last `x` would repeat `bx`. Without any overlap, as with `abc` and `defg`,
// everything is shown.
it.each([
    { said: 'two lines more', known: 'abcdef', old: 'cdefgh', shown: 'gh' },
    { said: 'an advertisement again', known: 'xaxbx', old: 'xbxcdx', shown: 'cdx' },
    { said: 'nothing', known: 'abcx', old: 'bcx', shown: '' },
    { said: 'more than the server remembers', known: 'abc', old: 'defg', shown: 'defg' },
])(
    'repeats no old chat message after a lost line, and leaves none out; meanwhile was said $said',
    ({ known, old, shown }) => {
        const linesOf = (text: string): In<6004>[] =>
            text.split('').map(content => ({ ...blankAnswer(6004), type: 1, content }));
        // A line that the server's list does not contain. Standing last on the screen, it must not
        // keep the overlap before it from being found.
        const news = { type: 1, content: '曹操已复活' };
        gd.chat.chatMsgDic = { 1: [...linesOf(known), news] };
        const told = vi.spyOn(gd.chat, 'onRecivedMsg');
        receive(6010, { pulledMsgs: linesOf(old).reverse() });
        // Runs until no timer is left, so each case takes as many seconds as its lines need.
        for (let second = 11; SecondTimerUtil.instance.length; second++)
            SecondTimerUtil.instance.updateLogic({ totalGameTime: second * 1001 } as never);
        expect(told.mock.calls.map(([{ content }]) => content).join('')).toBe(shown);
    },
);

// Only state 3 depends on who confirmed: 77 is the player, 5 the other side. The last row shows
// that markup in a name is escaped and appears as text.
it.each([
    { state: 3, uid: 77, line: '您已经确认交易。' },
    { state: 3, uid: 5, line: '对方已经确认交易。' },
    { state: 4, uid: 5, line: '交易成功...' },
    { state: 5, uid: 5, line: '交易取消!!!' },
    { state: 6, uid: 5, line: '与&lt;u&gt;曹操距离过远，无法进行交易!!!' },
])('says "$line" in a trade', ({ state, uid, line }) => {
    const said = vi.spyOn(gd.chat, 'onRecivedAnnouce2');
    gd.trade.tradeTargetName = '<u>曹操';
    receive(104007, { state, uid: Long.createLongFromNumber(uid) });
    expect(said.mock.calls).toEqual([[{ content: line, type: 10 }]]);
});

// Both rows must count as having no team, since a team with the number zero is as good as none.
it.each([
    { what: 'none', gone: null },
    { what: 'one without a number', gone: { groupId: Long.Zero, leaderId: Long.Zero, members: [] } },
])(
    'opens the team window for a team that the player founded, not for later news of it; no team is $what',
    ({ gone }) => {
        const offer = vi.spyOn(late.uim, 'offer');
        const groupBean = { groupId: me, leaderId: me, members: [] };
        // Stores the team as the real method would, so that the second message finds one already
        // there.
        vi.spyOn(gd.group, 'myTeamUpdate').mockImplementation(data => {
            gd.group.myTeam = data.groupBean;
        });
        receive(101008, { ...blankAnswer(101008), groupBean });
        receive(101008, { ...blankAnswer(101008), groupBean });
        // Two messages with the same team, but only one window, opened with the argument 2.
        expect(offer.mock.calls.map(([type, data]) => [type, data?.args])).toEqual([[526, [2]]]);
        const told = vi.spyOn(gd.group, 'sendNotif');
        receive(101008, { ...blankAnswer(101008), groupBean: gone });
        expect(gd.group.myTeam).toBe(null);
        // Leaving is told by this one notification and no other.
        expect(told.mock.calls).toEqual([[Notif.teamLeft]]);
    },
);

// The defaults in the parameter list describe a situation in which the reminder opens. Each row
// after the first changes exactly one of them, so a failure points to a single condition.
it.each([
    { why: 'nothing speaks against it', opens: true },
    { why: 'the player is in an instance', cls: 2 },
    { why: 'another panel is open', mainUIState: 1 },
    { why: 'its kind has no reminder', mapType: 3 },
    { why: 'the player does not want it', isbossRemin: false },
])(
    'reminds of a boss that is back: $why',
    ({ opens = false, cls = 1, mainUIState = 0, mapType = 1, isbossRemin = true }) => {
        const offer = vi.spyOn(late.uim, 'offer');
        // Always agrees, so that only the conditions in the handler itself decide.
        vi.spyOn(gd.boss, 'checkCanShowDialog').mockReturnValue(true);
        const boss = { mapcfg: { mapType }, dieState: 1 } as (typeof gd.boss.arpgBossInfoDic)[number];
        gd.boss.arpgBossInfoDic[9] = boss;
        gd.boss.isbossRemin = isbossRemin;
        gd.player.mainUIState = mainUIState;
        gd.map.config = { cls } as typeof gd.map.config;
        receive(73016, 9);
        // Holds in every row: the boss is alive again even when no window tells of it.
        expect(boss.dieState).toBe(0);
        expect(offer.mock.calls.map(([type, data]) => [type, data?.data])).toEqual(
            opens ? [[UIType.BossReviveTips, 9]] : [],
        );
    },
);
