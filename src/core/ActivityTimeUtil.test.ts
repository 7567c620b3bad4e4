/*
 * Tests which activities are listed and what time window they get, against a fixed server time.
 * The server opened on 1 March 2026 and it is noon of its fourth day; beforeEach writes this into
 * gd.serv, with merge, role and weekday counts that agree with it. Rows name just the columns a
 * case needs, and most times in them are built from days since the opening.
 */
import { beforeEach, expect, it } from 'vitest';
import { ActivityTimeUtil } from './ActivityTimeUtil';
import { gd } from './gd';
import { type Row, row } from './tables/Row';
import { Vars } from './Vars';

const DAY = 86_400_000;
const OPENED = new Date(2026, 2, 1).getTime();
const NOW = OPENED + 3.5 * DAY;
/**
 * Days since the opening as epoch seconds, the unit of the rows, while gd.serv holds milliseconds:
 * second(3) is the start of the fourth day.
 */
const second = (days: number): number => (OPENED + days * DAY) / 1000;
const activity = (columns: Partial<Row<'activitys'>>): Row<'activitys'> => row('activitys', { id: 7, ...columns });

beforeEach(() => {
    // Platform 3 is barred by `unopen` '1#3' and left out by `Platform` '1#2' in the rows below.
    Vars.platform = 3;
    Object.assign(gd.serv, {
        servertime: NOW,
        openTime: OPENED,
        openDay: 4,
        createDay: 2,
        hefuDay: 2,
        hefuTime: OPENED + 2 * DAY,
        curWeekDay: 3,
        curZeroTime: OPENED + 3 * DAY,
    });
    gd.activity.conditionActivity = { 7: { activityId: 7, beginTime: second(3), endTime: second(4) } };
});

it.each([
    ['open days', { timeType: 1, startTime: 4, overTime: 5 }, true],
    ['open days, over', { timeType: 1, startTime: 1, overTime: 3 }, false],
    ['open days, only shown', { timeType: 1, startTime: 5, overTime: 6, showStartTime: 4, showOverTime: 7 }, true],
    ['merge days', { timeType: 2, startTime: 2, overTime: 2 }, true],
    ['fixed', { timeType: 3, fixStartTime: second(3), fixOverTime: second(4) }, true],
    ['fixed, over', { timeType: 8, fixStartTime: second(1), fixOverTime: second(3) }, false],
    ['servers opened in a time', { timeType: 4, fixStartTime: second(0), fixOverTime: second(1), overTime: 4 }, true],
    ['older servers', { timeType: 4, fixStartTime: second(1), showFixStart: second(3), showFixOver: second(4) }, true],
    ['role days', { timeType: 6, startTime: 1, overTime: 2 }, true],
    ['told by the server', { timeType: 7 }, true],
    ['never told', { id: 8, timeType: 7 }, false],
    ['a weekday', { timeType: 13, fixStartTime: 3, startTime: 1, overTime: 9 }, true],
    ['another weekday', { timeType: 13, fixStartTime: 4, startTime: 1, overTime: 9 }, false],
    ['days of the month', { timeType: 14, startTime: 4, overTime: 4 }, true],
    ['barred here', { timeType: 7, unopen: '1#3' }, false],
    ['for others', { timeType: 7, Platform: '1#2' }, false],
    ['no time', { timeType: 0, startTime: 0, overTime: 99 }, false],
])('is it listed: %s', (_, columns, listed) => {
    expect(ActivityTimeUtil.checkActivityState(activity(columns))).toBe(listed);
});

it('does not run while it is only shown, nor without a row', () => {
    const shown = activity({ timeType: 1, startTime: 5, overTime: 6, showStartTime: 4, showOverTime: 7 });
    // Day 4 lies in the shown days 4 to 7 but not in the running days 5 to 6.
    expect(ActivityTimeUtil.checkActivityState(shown, false)).toBe(false);
    expect(ActivityTimeUtil.checkActivityState(undefined)).toBe(false);
});

it('tells the window of open days', () => {
    // The end is the midnight after day 4, so half a day is left: 43200 seconds.
    expect(ActivityTimeUtil.checkActivityLastTime(activity({ timeType: 1, startTime: 1, overTime: 4 }))).toEqual({
        timelimit: '2026年3月1日0时0分 —— 2026年3月5日0时0分',
        timedis: 43_200,
        endtime: second(4),
        open: true,
    });
});

// Role day 3 ends 4 - 2 + 3 = 5 days after the opening, merge day 3 ends 2 + 3 = 5 days after it.
// The month ends at midnight in China, 16:00 UTC, less one second.
it.each([
    ['role days end with the role’s day', { timeType: 6, startTime: 1, overTime: 3 }, second(5)],
    ['merge days', { timeType: 2, startTime: 1, overTime: 3 }, second(5)],
    ['the wrong weekday', { timeType: 13, fixStartTime: 1, overTime: 9 }, 0],
    ['the month’s last day, in China', { timeType: 14, overTime: 31 }, Date.UTC(2026, 2, 31, 16) / 1000 - 1],
])('ends: %s', (_, columns, end) => {
    expect(ActivityTimeUtil.checkActivityLastTime(activity(columns))?.endtime).toBe(end);
});

it('has no window for what the server has not told', () => {
    expect(ActivityTimeUtil.checkActivityLastTime(activity({ id: 8, timeType: 7 }))).toBeNull();
});
