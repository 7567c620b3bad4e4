/*
 * Checks the texts, countdowns and opening rules of `DateUtil` against a server clock that the
 * tests set themselves. `at` writes calendar and time into the shared `gd.serv`, from which
 * `DateUtil` takes its present, so it has to run before the call under test. The exact seconds
 * hold only while `clock.now`, which `serverNow` adds, stays below 1000 ms.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from './cm';
import { DateUtil } from './DateUtil';
import { gd } from './gd';
import { row } from './tables/Row';

const HOUR = 3_600_000;
/** The server's midnight, three hours off the device's in every time zone with whole hours. */
const MIDNIGHT = new Date(2026, 2, 4).getTime() + 3 * HOUR;

const at = (hours: number, calendar: object = {}): void => {
    // Puts back all four calendar fields unless `calendar` names them, so nothing carries over
    // from the case before. A second `at` within a test resets them, too.
    Object.assign(gd.serv, { openDay: 9, hefuDay: 0, curWeekDay: 3, curZeroTime: MIDNIGHT }, calendar);
    gd.serv.servertime = MIDNIGHT + hours * HOUR;
};
beforeEach(() => at(21));

// 90061 is 86400 + 3600 + 60 + 1, one of each unit. Exactly 86400 is still told in hours by
// `getLeftTimeStr3`, while 604800 goes on to `getLeftTimeStr2`. These two call each other, so
// their limits must not overlap, or they would never return.
it.each([
    ['getLeftTimeStr6', [0], '--'],
    ['getLeftTimeStr6', [90_061], '1天1时1分1秒'],
    ['getLeftTimeStr6', [3600], '1时'],
    ['getLeftTimeStr6', [3600, 3, true], '1时0分0秒'],
    ['getLeftTimeStr6', [59], '59秒'],
    ['getLeftTimeStr6', [86_400, 1], '1天'],
    ['getLeftTimeStr6', [90_061, 2], '1天1时'],
    ['getLeftTimeStr7', [59], '0分钟'],
    ['getLeftTimeStr7', [59, 3, false], ''],
    ['getLeftTimeStr7', [120], '2分钟'],
    ['getLeftTimeStr2', [277_200], '3天05时00分'],
    ['getLeftTimeStr2', [3600], '01时00分00秒'],
    ['getLeftTimeStr3', [86_400], '24时00分00秒'],
    ['getLeftTimeStr3', [604_800], '7天00时00分'],
    ['getLeftTimeStr4', [309], '05:09'],
    ['getLeftTimeStr4', [3909], '1:05:09'],
    ['getTimeStrHMS', [90_061], '25:01:01'],
    ['getTimeStrHMS', [-0.5], '00:00:00'],
    ['getTimeLeft', [309], '5分9秒'],
    ['getTimeLeft', [0], '0秒'],
] as const)('%s(%j) is %s', (name, args, text) => {
    expect(Reflect.apply(DateUtil[name], DateUtil, args)).toBe(text);
});

it('writes dates in the form that is asked for', () => {
    const time = new Date(2026, 0, 2, 3, 4).getTime();
    expect(DateUtil.getTimeStrYMDHM(time)).toBe('2026-01-02 03:04');
    expect(DateUtil.getTimeStrYMDHM(time, DateUtil.font_5)).toBe('2026年01月02日03:04');
    expect(DateUtil.getTimeStrMDHM(time, DateUtil.font_4, true)).toBe('01-02 03:04');
});

it('counts to the start and the end by the server’s midnight', () => {
    const activity = row('dailyActivityTime', { startTime: 1200, overTime: 1320 });
    // 21:00 is second 75600 and minute 1320 is second 79200, which leaves 3600.
    expect(DateUtil.getActivityForeshow(activity, 1)).toBe(3600);
    at(22.5);
    expect(DateUtil.getActivityForeshow(activity, 1)).toBe(-1800);
    // From Wednesday to Thursday is one day: 86400 + 3600 - 81000 = 9000.
    expect(DateUtil.getActivityForeshow(row('dailyActivityTime', { weekday: '4', startTime: 60 }), 0)).toBe(9000);
});

// After Saturday (6) the list starts again: 1 + 7 - 6 = 2. In the first seven days `serviceTime`
// decides alone, so with no day left the result is 0 although a weekday is listed.
it.each([
    ['Saturday, next week', { weekday: '1#3#5' }, { curWeekDay: 6 }, 2],
    ['Sunday itself', { weekday: '7' }, { curWeekDay: 7 }, 0],
    ['Monday, for Sunday', { weekday: '7' }, { curWeekDay: 1 }, 6],
    ['first week, by open days', { serviceTime: '1#3#5', weekday: '1' }, { openDay: 4 }, 1],
    ['first week, no day left', { serviceTime: '1#3#5', weekday: '1' }, { openDay: 6 }, 0],
    ['after a merge, by its days', { serviceTime: '1', mergeTime: '2#6' }, { openDay: 90, hefuDay: 3 }, 3],
    ['a merge that does not count', { mergeTime: '0', weekday: '4' }, { openDay: 90, hefuDay: 3 }, 1],
    ['no rule', {}, {}, 0],
])('days to the next opening: %s', (_, columns, calendar, days) => {
    at(21, calendar);
    expect(DateUtil.getActivityOpenDay(row('dailyActivityTime', columns))).toBe(days);
});

it('knows what is open, and what runs', () => {
    const activity = row('dailyActivityTime', {
        id: 5,
        serviceStart: 2,
        serviceFinish: 99,
        startTime: 1200,
        overTime: 1320,
    });
    // `checkDailyState` gets only an id and looks the row up here.
    cm.dailyActivityTime[5] = activity;
    expect(DateUtil.checkActivityOpen(activity, 9, 3)).toBe(true);
    expect(DateUtil.checkActivityOpen(activity, 1, 3)).toBe(false);
    expect(DateUtil.checkActivityOpen({ ...activity, weekday: '1#2' }, 9, 3)).toBe(false);
    expect(DateUtil.checkDailyState(5)).toBe(1);
    // 22:00 is minute 1320, and the end no longer belongs to the activity.
    at(22);
    expect(DateUtil.checkDailyState(5)).toBe(0);
    // 19.99 hours are minute 1199.4, just short of 1200.
    at(19.99);
    expect(DateUtil.judgeTodayTime(1200)).toBe(false);
    at(20);
    expect(DateUtil.judgeTodayTime(1200)).toBe(true);
});

it('counts calendar days', () => {
    const noon = new Date(2026, 2, 4, 12).getTime();
    // 13 hours after noon is 01:00 of the next day, 11 hours before it 01:00 of the same day.
    expect(DateUtil.daysDiff(noon, noon + 13 * HOUR)).toBe(1);
    expect(DateUtil.daysDiff(noon, noon - 11 * HOUR)).toBe(0);
    expect(DateUtil.getNextZeroTime(noon + 500)).toBe(12 * HOUR);
});
