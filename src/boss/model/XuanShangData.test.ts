/*
 * Drives the bounty and boss count model with hand-made server messages and checks what it then
 * answers. Both models are created afresh for each test and put into gd, since the monster helpers
 * look up respawn times and drop counts there instead of taking them as arguments. Observed
 * notification ids gather in one shared list, which is emptied before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { row } from '#core/tables/Row';
import { clock } from '#platform/clock';
import { BossData } from './BossData';
import { XuanShangData } from './XuanShangData';

const NOW = 1_000_000;
const heard: number[] = [];
let model: XuanShangData;

beforeEach(() => {
    // The offset is chosen so that adding the local clock gives NOW seconds in milliseconds;
    // respawn times below are in seconds.
    gd.serv.servertime = 1000 * NOW - clock.now;
    gd.boss = new BossData();
    gd.xuanShang = model = new XuanShangData();
    heard.length = 0;
    model.addObserver({ update: id => heard.push(id) });
});

const bounty = (type: number, killInfoList: number[], hasDraw = false) => ({
    type,
    killInfoList,
    hasDraw,
    killCount: [],
});

// Bounty 3 becomes minType because it is the first unclaimed one in the message's order, although
// 2 is lower. A 0 in killInfoList means that something is left to kill, so [1, 0] does not wait,
// while an empty list does.
it('finds the first bounty that is not claimed, and those whose reward waits', () => {
    cm.xuanShang = { 1: row('xuanShang', { type: 1 }), 2: row('xuanShang', { type: 2 }) };
    model.setXuanShangData([bounty(1, [1], true), null, bounty(3, [1, 0]), bounty(2, [])]);
    expect([model.minType, model.finishXuanShang, model.hintData]).toEqual([3, false, { 1: false, 2: true, 3: false }]);
    expect([model.checkHint(), model.isXsAllComplete()]).toEqual([true, false]);
    model.setXuanShangData([bounty(1, [1], true), bounty(2, [1], true)]);
    // Bounty 3 is not in the table, so it has no say in isXsAllComplete, which asks about rows 1
    // and 2.
    expect([model.minType, model.finishXuanShang, model.isXsAllComplete()]).toEqual([undefined, true, true]);
});

it('tells of new totals only when the bosses of a row have become more or fewer', () => {
    const { bossTotalsChanged, bossMapCountsChanged } = Notif;
    const count = (mapId: number, living: number) => ({ mapId, count: living, sumCount: 4, isAlive: 1 });
    model.setMapMonsterNumber({ type: 7, countList: [count(1, 2), null] });
    // No totals for row 7 are known yet, so the counts of the maps are told alone; splice also
    // empties the list for the next step.
    expect(heard.splice(0)).toEqual([bossMapCountsChanged]);
    model.setAllCsNumData([{ type: 7, liveCount: 2, totalCount: 8 }]);
    heard.length = 0;
    model.setMapMonsterNumber({ type: 7, countList: [count(1, 2), count(2, 1)] });
    model.setMapMonsterNumber({ type: 7, countList: [count(1, 3)] });
    // The first message adds up to 2 + 1 = 3 against a stored 2, so both ids are sent; the second
    // is again 3, so only the map counts are told.
    expect(heard).toEqual([bossTotalsChanged, bossMapCountsChanged, bossMapCountsChanged]);
    expect(model.allNumData[7]?.liveCount).toBe(3);
});

// On day 5 the limit 3 is passed and 1200000 ms applies, which is 20 minutes; with a last limit of
// 4 no entry fits and the result is 0. A plain 90000 ms is 1.5 minutes and rounds up to 2.
it.each([
    { delay: '600000#3|1200000#999', openDay: 5, minutes: 20 },
    { delay: '600000#3|1200000#999', openDay: 2, minutes: 10 },
    { delay: '600000#3|1200000#4', openDay: 5, minutes: 0 },
    { delay: 90_000, openDay: 5, minutes: 2 },
])('reads how long a boss stays away: $delay on day $openDay', ({ delay, openDay, minutes }) => {
    gd.serv.openDay = openDay;
    expect(model.getRelTime(delay)).toBe(minutes);
});

it.each([
    { what: 'one is back', times: [1, NOW], taken: 0, hint: true },
    { what: 'all are away', times: [NOW + 5, NOW + 9], taken: 0, hint: false },
    { what: 'nothing drops any more', times: [], taken: 2, hint: false },
])('marks the welfare bosses: $what', ({ times, taken, hint }) => {
    // Monster 1 allows two drops in group 3, and the first open row alone decides how many are
    // left. With two taken, 2 - 2 = 0 hides the hint even though no boss is known to be away.
    cm.monster = { 1: row('monster', { id: 1, group: '3#2' }), 2: row('monster', { id: 2 }) };
    cm.deliver = { 5: row('deliver', { id: 5 }) };
    cm.bossTiaoZhan = {
        1: row('bossTiaoZhan', { type: 1, type1: 20, showid: '1', deliver: '5' }),
        2: row('bossTiaoZhan', { type: 2, type1: 20, showid: '2', deliver: '5' }),
    };
    model.setMapMonsterTime([
        { mapId: 1, bossInfo: times.map((reliveTime, at) => ({ monsterId: at + 1, reliveTime })) },
    ]);
    gd.boss.updateBossDropCount({ group: 3, count: taken });
    expect(model.checkFuLiBossGuiShuTimes()).toBe(hint);
});
