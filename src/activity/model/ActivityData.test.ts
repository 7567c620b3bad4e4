import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { provide } from '#core/late';
import { Notif } from '#core/Notif';
import { type Row, row } from '#core/tables/Row';
import type { UIData } from '#core/UIData';
import { blankAnswer, decodeRequest, type OutId } from '#net/messages/catalogue';
import { InBuffer } from '#net/messages/InBuffer';
import { wire } from '#net/messages/wire';
import { clock } from '#platform/clock';
import { ActivityData } from './ActivityData';

const DAY = 86_400_000;
let activity: ActivityData;
const news: unknown[] = [];
const asked: unknown[][] = [];

const define = (id: number, columns: Partial<Row<'activitys'>> = {}): void => {
    const usual = { id, group: 1, timeType: 1, startTime: 1, overTime: 9 };
    cm.activitys[id] = row('activitys', { ...usual, ...columns });
};
const goals = (id: number, ...states: number[]): void => {
    cm.activitygoals[id] = states.map((_, at) => row('activitygoals', { id, type: 1, goal: at + 1 }));
    const goalBean = states.map((rewardState, at) => {
        const more = { rewardState2: 0, leftCount: 0, now: 0, total: 0 };
        return { goal: at + 1, goalType: 1, rewardState, ...more };
    });
    activity.updateActivity({ groupId: cm.activitys[id]?.group ?? 0, activities: [{ activityId: id, goalBean }] });
};

beforeEach(() => {
    activity = gd.activity = new ActivityData();
    activity.addObserver({ update: (id, data) => news.push(data === undefined ? id : [id, data]) });
    wire.send = (id, bytes) => asked.push([id, ...(decodeRequest(id as OutId, new InBuffer(bytes)) as unknown[])]);
    Object.assign(gd.serv, { openDay: 3, openTime: 0, servertime: 2.5 * DAY - clock.now, curZeroTime: 2 * DAY });
    cm.activitys = {};
    cm.activitygoals = {};
    news.length = asked.length = 0;
});

it('changes single goals, and tells of them', () => {
    define(7);
    goals(7, 0, 0);
    const claimed = { group: 1, activityId: 7, goal: 2, type: 1, leftCount: 4, state: 2, state2: 1 };
    activity.changeActivity(claimed);
    expect(activity.getActivityBean(7, 2, 1)).toMatchObject({ rewardState: 2, rewardState2: 1, leftCount: 4 });
    expect(activity.getActivityBean(7, 1, 1)?.rewardState).toBe(0);
    news.length = 0;
    activity.changeActivity({ ...claimed, group: 5 });
    activity.changeActivity2({ group: 5, activityId: 7, goal: 2, type: 1, now: 1, state: 1, state2: 0, total: 3 });
    expect(news).toEqual([[Notif.goalChanged, { ...claimed, group: 5 }]]); // of a group that is not held, only claims
});

it.each([
    ['a running activity', {}, true],
    ['one that is over', { overTime: 2 }, false],
    ['one for others', { conditions: '-1' }, false],
    ['a locked fund', { conditions: '-1', showType: 1002 }, true],
    ['a fund that has paid out', { activityType: 501 }, false],
    ['packs of which nothing is known', { showType: 27 }, false],
])('opens a group for %s: %s', (_, columns, isOpen) => {
    cm.conditions[-1] = row('conditions', { id: -1, conditionType: 1, conditionParam: '999' });
    define(7, columns);
    goals(7, 2, 2);
    expect(activity.checkActivityGroupOpen(1)).toBe(isOpen);
});

it('picks the first activity that still gives something, else the last', () => {
    for (const id of [5, 6, 7]) define(id, { showType: 39 });
    goals(5, 2);
    goals(6, 2, 1);
    goals(7, 0);
    expect(activity.getfanliAct()?.id).toBe(6);
    goals(6, 2, 2);
    goals(7, 2);
    expect(activity.getfanliAct()?.id).toBe(7);
});

it.each([
    { thresholds: '100#300', total: 300, claims: 1, calls: true },
    { thresholds: '100#300', total: 299, claims: 1, calls: false },
    { thresholds: '100#300', total: 300, claims: 2, calls: false },
])('calls for revelry rewards: $total of $thresholds with $claims taken', ({ thresholds, total, claims, calls }) => {
    define(7, { param: thresholds });
    gd.recharge.dayTotalRecharge = total;
    activity.updateSBKuangHuan(claims);
    expect(activity.checkSBKuangHuanHint(7)).toBe(calls);
});

it('grows a pass by day and by the tracks that were bought', () => {
    define(7, { showType: 1006 });
    cm.zhanling[7] = [1, 2, 3].flatMap(type => [1, 2].map(day => row('zhanling', { id: 10 * type + day, day, type })));
    const states = (): number[] => [11, 12, 21, 31].map(id => activity.isRewardByActidandId(7, id));
    expect(states()).toEqual([0, 0, 0, 0]);
    const pass = { activityId: 7, openActivityLoginDay: 1, rewardList: [11], moneyInvestment: 0, rmbInvestment: 1 };
    activity.setJianghuZhanLieng(pass);
    expect(states()).toEqual([2, 0, 0, 1]);
    activity.setJianghuZhanLieng({ ...pass, openActivityLoginDay: 2, moneyInvestment: 5 });
    expect(states()).toEqual([2, 1, 1, 1]);
    expect(activity.getZhanLingCfgByactId(7).map(day => day.map(({ id }) => id))).toEqual([
        [11, 21, 31],
        [12, 22, 32],
    ]);
});

it('counts million tasks by the day on which was recharged', () => {
    const task = (id: number, day2: number, money: number) => row('activityMillion', { id, day2, money });
    cm.activityMillion[7] = { 1: { 1: task(1, 1, 100), 2: task(2, 1, 50) }, 2: { 1: task(3, 2, 100) } };
    const bean = [
        { key: '1', value: '60' },
        { key: '2', value: '100' },
    ];
    activity.updateMillionMoney({ activityId: 7, bean, alreadyRewardList: [2], type: 0 });
    expect(activity.millionTaskStatusArr[7]).toEqual({ 1: 1, 2: 2, 3: 3 });
    expect(activity.checkMillionHint(7)).toBe(1);
});

it('tells when the special boss comes and when it has gone', () => {
    cm.global[38601] = { value: '15' };
    activity.updateSpecialBoss(Math.floor((gd.serv.servertime + clock.now) / 1000));
    expect([activity.specialActivityBossAlive, news.length]).toEqual([true, 1]);
    clock.advance(20_000);
    expect([activity.specialActivityBossAlive, news]).toEqual([
        false,
        [Notif.specialBossChanged, Notif.specialBossChanged],
    ]);
    activity.setRenHuangBossState(2);
    activity.setRenHuangBossState(2);
    expect(news.slice(2)).toEqual([Notif.emperorBossGone, Notif.emperorBossStateChanged]);
});

it('asks for what activities need: at the login, and each group once with the main screen', () => {
    define(5, { activityType: 221, showType: 20037 });
    define(6, { activityType: 19992, group: 2 });
    define(7, { activityType: 221, overTime: 1, group: 3 });
    define(8, { showType: 5, param: '44' });
    activity.sendLoginReq();
    expect(asked.slice(-4)).toEqual([
        [4236, 5],
        [4204, 5],
        [4211, 6],
        [11033, 6],
    ]);
    asked.length = 0;
    activity.checkReqActivityData();
    expect(asked).toEqual([[16002, 55], [16002, 44], [4003, 1], [4003, 2], [210001]]);
});

it('lists an activity where the server has moved it', () => {
    define(7);
    expect(activity.checkActivityGroupOpen(1)).toBe(true);
    activity.changeActivityConfig([{ activityId: 7, column: 'group', value: '5' }]);
    expect([1, 5].map(group => activity.checkActivityGroupOpen(group))).toEqual([false, true]);
});

it('opens every purchase that was never looked at, if not at once then a moment later', () => {
    for (const id of [7, 8]) define(id, { showType: 100210, conditions: '-1' });
    cm.conditions[-1] = row('conditions', { id: -1, conditionType: 1, conditionParam: '50' });
    gd.player.level = 1;
    const opened: unknown[] = [];
    const offer = (uiType: number, { args }: UIData) => opened.push([uiType, ...args]);
    provide({ uim: Object.assign(Object.create(null), { offer }) });
    for (const key of [7, 8]) activity.updateQueryActivityStateData([{ key, value: 0 }]);
    gd.player.level = 50;
    clock.advance(2000);
    expect(opened).toEqual([
        [390, 2, 7],
        [390, 2, 8],
    ]);
});

it('keeps the packs of the activity that was told last', () => {
    const record: In<4114> = { ...(blankAnswer(4114) as In<4114>), activityId: 7, tokenBean: [{ cfgId: 1, state: 1 }] };
    activity.updateEveryDayGift(record);
    activity.isFirstOpenLim[7] = true;
    expect(activity.checkSurGIftHint(7, false)).toBe(true);
    activity.updateEveryDayGift({ ...record, activityId: 8 });
    expect(activity.checkSurGIftHint(7, false)).toBe(false);
});
