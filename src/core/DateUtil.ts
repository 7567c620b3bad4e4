import { clock } from '#platform/clock';
import { cm } from './cm';
import { gd } from './gd';
import { StringUtil } from './StringUtil';
import type { Row } from './tables/Row';

type Schedule = Row<'dailyActivityTime'>;

const DAY = 86_400_000;
/** Seconds above which a time is told in days. */
const LONG = 86_400;
const two = (value: number): string => String(value).padStart(2, '0');

/** Days, hours, minutes and seconds of a number of seconds. */
function split(seconds: number): [days: number, hours: number, minutes: number, seconds: number] {
    const all = Math.floor(seconds);
    return [Math.floor(all / 86_400), Math.floor(all / 3600) % 24, Math.floor(all / 60) % 60, all % 60];
}

/** Minutes and seconds, with hours in front when there are any: "05:09", "1:05:09". */
function clockText(seconds: number): string {
    const all = Math.max(0, Math.floor(seconds));
    const hours = Math.floor(all / 3600);
    return `${hours ? `${hours}:` : ''}${two(Math.floor(all / 60) % 60)}:${two(all % 60)}`;
}

/** Times on the server's clock, and the texts for them. Times are in ms, durations in seconds. */
export class DateUtil {
    /** Forms of the two date texts. */
    static readonly font_3 = 3;
    static readonly font_4 = 4;
    static readonly font_5 = 5;
    static readonly font_6 = 6;

    static serverNow(): number {
        return gd.serv.servertime + clock.now;
    }

    /** "1天1时1分1秒"; `parts` 1 ends after the days, 2 after the hours; `pad` shows zeros, too. */
    static getLeftTimeStr6(seconds: number, parts = 3, pad = false): string {
        if (!(seconds > 0)) return '--';
        const [days, ...rest] = split(seconds);
        const shown = parts === 1 ? 0 : parts === 2 ? 1 : 3;
        const text = rest.slice(0, shown).map((value, at) => (value > 0 || pad ? value + ('时分秒'[at] ?? '') : ''));
        return (days > 0 ? `${days}天` : '') + text.join('');
    }

    /** Whole minutes: "12分钟". */
    static getLeftTimeStr7(seconds: number, _parts = 3, pad = true): string {
        if (!(seconds > 0)) return '--';
        const minutes = Math.floor(seconds / 60);
        return minutes > 0 || pad ? `${minutes}分钟` : '';
    }

    /** For more than a day: "3天05时20分"; less is told as by `getLeftTimeStr3`. */
    static getLeftTimeStr2(seconds: number, _style = 0): string {
        if (seconds <= LONG) return DateUtil.getLeftTimeStr3(seconds);
        const [days, hours, minutes] = split(seconds);
        return `${days}天${two(hours)}时${two(minutes)}分`;
    }

    /** For a day or less: "05时20分09秒"; fewer `parts` leave out the seconds, then the minutes. More is told in days. */
    static getLeftTimeStr3(seconds: number, parts = 3, _pad = false): string {
        if (seconds > LONG) return DateUtil.getLeftTimeStr2(seconds);
        const all = Math.max(0, Math.floor(seconds));
        const values = [Math.floor(all / 3600), Math.floor(all / 60) % 60, all % 60];
        return values
            .slice(0, Math.max(1, parts))
            .map((value, at) => two(value) + ('时分秒'[at] ?? ''))
            .join('');
    }

    /** "05:09", with hours only when there are any. */
    static getLeftTimeStr4(seconds: number): string {
        return clockText(seconds);
    }

    /** "01:05:09"; the hours go on above 24. */
    static getTimeStrHMS(seconds: number): string {
        const all = Math.max(0, Math.floor(seconds));
        return [Math.floor(all / 3600), Math.floor(all / 60) % 60, all % 60].map(two).join(':');
    }

    static getTimeStr2(seconds: number): string {
        return clockText(seconds);
    }

    /** The two largest units that are left: "2天3时", "5分9秒". */
    static getTimeLeft(seconds: number): string {
        const values = split(Math.max(0, seconds));
        const first = values.findIndex(value => value > 0);
        if (first < 0) return '0秒';
        return values
            .slice(first, first + 2)
            .map((value, at) => (value ? value + ('天时分秒'[first + at] ?? '') : ''))
            .join('');
    }

    /** Date and time to the minute: "2026-12-22 20:05"; `font_5` "2026年12月22日20:05", `font_6` "2026/12/22 20:05". */
    static getTimeStrYMDHM(time: number, form: number = DateUtil.font_3): string {
        const date = new Date(time);
        const [year, month, day] = [date.getFullYear(), two(date.getMonth() + 1), two(date.getDate())];
        const minute = `${two(date.getHours())}:${two(date.getMinutes())}`;
        if (form === DateUtil.font_5) return `${year}年${month}月${day}日${minute}`;
        return `${[year, month, day].join(form === DateUtil.font_6 ? '/' : '-')} ${minute}`;
    }

    /** The same without the year; `spaced` false leaves out the blank before the time. */
    static getTimeStrMDHM(time: number, form: number = DateUtil.font_4, spaced = true): string {
        const text = DateUtil.getTimeStrYMDHM(time, form === DateUtil.font_4 ? DateUtil.font_3 : form).slice(5);
        return spaced ? text : text.replace(' ', '');
    }

    /** Seconds until the activity starts (`kind` 0) or ends on its next open day; negative: that is over. */
    static getActivityForeshow(row: Schedule, kind: number, ignoreOpenDay = false): number {
        const days = ignoreOpenDay ? 0 : DateUtil.getActivityOpenDay(row);
        const minutes = kind === 0 ? row.startTime : row.overTime;
        return days * 86_400 + minutes * 60 - DateUtil.secondsToday();
    }

    /** Days until the activity's next open day; 0: today, or no rule. */
    static getActivityOpenDay(row: Schedule): number {
        const { openDay, hefuDay, curWeekDay } = gd.serv;
        const isMerged = hefuDay > 0;
        const count = isMerged && (row.id === 1 || row.mergeTime !== '0') ? hefuDay : openDay;
        if (count <= 7 && row.serviceTime) {
            const next = DateUtil.getOpenDayByServiceTime(row, isMerged ? 2 : 1);
            return next > 0 ? next - (isMerged ? hefuDay : openDay) : 0;
        }
        if (!row.weekday) return 0;
        const day = DateUtil.getOpenDayByWeekday(row);
        const today = curWeekDay % 7;
        return today > day ? day + 7 - today : day - today;
    }

    /** The first listed day that is not over, of the server (`kind` 1) or since its last merge (2); 0: none. */
    static getOpenDayByServiceTime(row: Schedule, kind = 1): number {
        const today = kind === 1 ? gd.serv.openDay : gd.serv.hefuDay;
        const days = StringUtil.splitNum(kind === 1 ? row.serviceTime : row.mergeTime);
        return (today && days.find(day => day >= today)) || 0;
    }

    /** The next listed weekday, 0 for Sunday; -1: the row lists none. */
    static getOpenDayByWeekday(row: Schedule): number {
        if (!row.weekday) return -1;
        const days = StringUtil.splitNum(row.weekday);
        return (days.find(day => day >= (gd.serv.curWeekDay || 7)) ?? days[0] ?? 0) % 7;
    }

    /** Whether the activity takes place on that day of the server, which is that weekday (1 to 7). */
    static checkActivityOpen(row: Schedule, day: number, weekday: number): boolean {
        if (day < row.serviceStart || day > row.serviceFinish) return false;
        if (day <= 7 && row.serviceTime) return StringUtil.splitNum(row.serviceTime).includes(day);
        return !row.weekday || StringUtil.splitNum(row.weekday).includes(weekday);
    }

    /** On the day of the first castle siege, activities of the types 27 and 30 stay closed. */
    static openSbkAndOther(row: Schedule): boolean {
        return !(gd.serv.openDay === cm.dailyActivityTime[1]?.serviceStart && [27, 30].includes(row.activityType));
    }

    /** Calendar days between two times. */
    static daysDiff(first: number, second: number): number {
        return Math.round(Math.abs(midnight(first) - midnight(second)) / DAY);
    }

    static judgeToday(time: number): boolean {
        const { curZeroTime } = gd.serv;
        return time >= curZeroTime && time < curZeroTime + DAY;
    }

    /** Whether so many minutes of today are over. */
    static judgeTodayTime(minutes: number): boolean {
        return DateUtil.judgeBetweenTwoTimes(minutes, 1440);
    }

    static judgeBetweenTwoTimes(from: number, to: number): boolean {
        const minute = (DateUtil.serverNow() - gd.serv.curZeroTime) / 60_000;
        return minute >= from && minute < to;
    }

    /** How many ms after `time` the next day begins. */
    static getNextZeroTime(time: number): number {
        const date = new Date(time);
        return DAY - (date.getHours() * 3600 + date.getMinutes() * 60 + date.getSeconds()) * 1000;
    }

    /** 1 while the daily activity runs. */
    static checkDailyState(id: number): number {
        const row = cm.dailyActivityTime[id];
        if (!row) return 0;
        const { openDay, hefuDay, curWeekDay } = gd.serv;
        const day = hefuDay > 0 && row.mergeTime && row.mergeTime !== '0' ? hefuDay : openDay;
        const runs =
            DateUtil.checkActivityOpen(row, day, curWeekDay || 7) &&
            DateUtil.judgeBetweenTwoTimes(row.startTime, row.overTime);
        return runs ? 1 : 0;
    }

    /** Seconds since the server's midnight; the device's, until the server has told its own. */
    static secondsToday(): number {
        const now = DateUtil.serverNow();
        const start = gd.serv.curZeroTime || midnight(now);
        return Math.floor((now - start) / 1000);
    }
}

const midnight = (time: number): number => new Date(time).setHours(0, 0, 0, 0);
