import { cm } from './cm';
import { checkCondition } from './conditions/checkCondition';
import { checkOpenCondition } from './conditions/checkOpenCondition';
import { DateUtil } from './DateUtil';
import { gd } from './gd';
import type { Row } from './tables/Row';
import { readNumbers } from './text/lists';
import { Vars } from './Vars';

type Activity = Row<'activitys'>;

/** When an activity runs: as text, the seconds left, and its end in epoch seconds. */
export interface ActivityTimeWindow {
    timelimit: string;
    /** 0 or less: it is over. */
    timedis: number;
    endtime: number;
    open: boolean;
}

const DAY = 86_400_000;
const HOUR = 3_600_000;

/** Which clock an activity goes by. */
const TimeType = {
    openDays: 1,
    mergeDays: 2,
    /** Open days on servers that opened within the fixed run, else the fixed show window. */
    openDaysOrFixed: 4,
    roleDays: 6,
    /** The server tells the window. */
    fromServer: 7,
    weekly: 13,
    monthDays: 14,
} as const;

const FIXED: readonly number[] = [3, 5, 8, 11];
const MONTH_CARD = 29996;

const isWithin = (value: number, first: number, last: number): boolean => value >= first && value <= last;

function dateText(time: number): string {
    const date = new Date(time);
    const parts = [date.getFullYear(), date.getMonth() + 1, date.getDate(), date.getHours(), date.getMinutes()];
    return parts.map((part, at) => part + ('年月日时分'[at] ?? '')).join('');
}

/** When activities run and are shown, from the time columns of their rows. */
export class ActivityTimeUtil {
    /** The activity's window; `null` when its kind of time has none. */
    static checkActivityLastTime(row: Activity): ActivityTimeWindow | null {
        const { startTime, overTime, fixStartTime, fixOverTime } = row;
        if (FIXED.includes(row.timeType)) return ActivityTimeUtil.getTimeByTimestamp(fixStartTime, fixOverTime);
        switch (row.timeType) {
            case TimeType.openDays:
                return ActivityTimeUtil.getTimeByTypeDay(startTime, overTime);
            case TimeType.mergeDays:
                return ActivityTimeUtil.getTimeByTypeDay(startTime, overTime, 2);
            case TimeType.openDaysOrFixed:
                return openedWithin(row)
                    ? ActivityTimeUtil.getTimeByTypeDay(startTime, overTime)
                    : ActivityTimeUtil.getTimeByTimestamp(row.showFixStart, row.showFixOver);
            case TimeType.roleDays:
                return ActivityTimeUtil.getTimeByTypeDay(startTime, overTime, 3);
            case TimeType.fromServer: {
                const told = gd.activity.conditionActivity[row.id];
                return told ? ActivityTimeUtil.getTimeByTimestamp(told.beginTime, told.endTime) : null;
            }
            case TimeType.weekly:
                return isItsWeekday(row)
                    ? ActivityTimeUtil.getTimeByWeekend(startTime, overTime)
                    : { timelimit: '活动倒计时：', timedis: 0, endtime: 0, open: false };
            case TimeType.monthDays: {
                if (row.activityType === MONTH_CARD && !checkCondition(row.conditions)) return null;
                const now = new Date(DateUtil.serverNow());
                const start = Date.UTC(now.getFullYear(), now.getMonth(), startTime) - 8 * HOUR;
                const end = Date.UTC(now.getFullYear(), now.getMonth(), overTime + 1) - 8 * HOUR;
                return ActivityTimeUtil.getTimeByTimestamp(start / 1000, end / 1000 - 1);
            }
            default:
                return null;
        }
    }

    /** From the first to the last of the days counted since the opening (1), the last merge (2) or in role days (3). */
    static getTimeByTypeDay(first: number, last: number, mode = 1): ActivityTimeWindow {
        const { openTime, hefuTime, openDay, createDay } = gd.serv;
        const base = mode === 2 ? hefuTime : openTime;
        const start = base + DAY * (first - 1);
        const end = base + DAY * (mode === 3 ? openDay - createDay + last : last);
        const now = DateUtil.serverNow();
        const timedis = Math.ceil((end - now) / 1000);
        return {
            timelimit: `${dateText(start)} —— ${dateText(end)}`,
            timedis,
            endtime: end / 1000,
            open: timedis > 0 && start < now,
        };
    }

    /** Between two epoch seconds; `open` says only that it has begun. */
    static getTimeByTimestamp(start: number, end: number): ActivityTimeWindow {
        const now = DateUtil.serverNow();
        return {
            timelimit: `${dateText(start * 1000)} - ${dateText(end * 1000)}`,
            timedis: Math.ceil(end - now / 1000),
            endtime: end,
            open: now >= start * 1000,
        };
    }

    /** Today, for an activity of one weekday. */
    static getTimeByWeekend(_firstDay: number, _lastDay: number): ActivityTimeWindow {
        const start = gd.serv.curZeroTime / 1000;
        return ActivityTimeUtil.getTimeByTimestamp(start, start + DAY / 1000);
    }

    /** Whether an activity of open days or month days is open at `time` (ms; 0: now); other kinds never are. */
    static checkActivityState2(row: Activity | undefined, show = true, time = 0): boolean {
        if (!row || !isAllowed(row, time)) return false;
        const [first, last] = show ? [row.showStartTime, row.showOverTime] : [row.startTime, row.overTime];
        if (row.timeType === TimeType.openDays) return isWithin(gd.serv.openDay, first, last);
        if (row.timeType !== TimeType.monthDays) return false;
        return isWithin(new Date(time || DateUtil.serverNow()).getDate(), first, last);
    }

    /** Whether the activity is listed now (`show`), or runs. A missing row is neither. */
    static checkActivityState(row: Activity | null | undefined, show = true): boolean {
        if (!row || !isAllowed(row, 0)) return false;
        const now = DateUtil.serverNow();
        const { openDay, createDay, hefuDay } = gd.serv;
        const own = show && row.showOverTime > 0; // an activity without show columns is listed while it runs
        const [first, last] = own ? [row.showStartTime, row.showOverTime] : [row.startTime, row.overTime];
        const fixed = show && row.showFixOver > 0;
        const [start, end] = fixed ? [row.showFixStart, row.showFixOver] : [row.fixStartTime, row.fixOverTime];
        if (FIXED.includes(row.timeType)) return isWithin(now / 1000, start, end);
        switch (row.timeType) {
            case TimeType.openDays:
                return isWithin(openDay, first, last);
            case TimeType.mergeDays:
                return hefuDay > 0 && isWithin(hefuDay, first, last);
            case TimeType.openDaysOrFixed:
                return openedWithin(row)
                    ? isWithin(openDay, first, last)
                    : isWithin(now / 1000, row.showFixStart, row.showFixOver);
            case TimeType.roleDays:
                return createDay > 0 && isWithin(createDay, first, last);
            case TimeType.fromServer: {
                const told = gd.activity.conditionActivity[row.id];
                return told !== undefined && isWithin(now / 1000, told.beginTime, told.endTime);
            }
            case TimeType.weekly:
                return isItsWeekday(row);
            case TimeType.monthDays:
                return isWithin(new Date(now).getDate(), first, last);
            default:
                return false;
        }
    }

    /** The activity's help text. */
    static getActivtyDesc(row: Activity): string {
        return row.description;
    }

    /** Whether the player has reached a goal, claimed or not. */
    static checkActivityReach(goal: Row<'activitygoals'>): boolean {
        return (gd.activity.getActivityBean(goal.id, goal.goal, goal.type)?.rewardState ?? 0) > 0;
    }
}

const openedWithin = ({ fixStartTime, fixOverTime }: Activity): boolean =>
    isWithin(gd.serv.openTime / 1000, fixStartTime, fixOverTime);

const isItsWeekday = ({ fixStartTime, startTime, overTime }: Activity): boolean =>
    (gd.serv.curWeekDay || 7) === (fixStartTime || 7) && isWithin(gd.serv.openDay, startTime, overTime);

/** Platforms and the opening condition, which every kind of time has. */
function isAllowed(row: Activity, time: number): boolean {
    if (row.unopen && readNumbers(row.unopen).includes(Vars.platform)) return false;
    if (row.Platform && !readNumbers(row.Platform).includes(Vars.platform)) return false;
    return checkOpenCondition(row.openConditions, time / 1000);
}

/** Those of all activities, or of some, that are listed now. */
export const runningActivities = (rows: readonly Activity[] = Object.values(cm.activitys)): Activity[] =>
    rows.filter(row => ActivityTimeUtil.checkActivityState(row));
