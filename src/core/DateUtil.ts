import type { Row } from '#core/tables/Row';
import { missingPart } from './contracts/standIn';

export interface DateUtilContract {
    /** Format selectors. */
    font_3: number;
    /** Format selectors. */
    font_4: number;
    /** Format selectors. */
    font_5: number;
    /** Format selectors. */
    font_6: number;
    /** Milliseconds. */
    serverNow(): number;
    getLeftTimeStr6(seconds: number, parts?: number, pad?: boolean): string;
    getLeftTimeStr3(seconds: number, parts?: number, pad?: boolean): string;
    getLeftTimeStr7(seconds: number, parts?: number, pad?: boolean): string;
    getLeftTimeStr2(seconds: number): string;
    getLeftTimeStr4(seconds: number): string;
    getTimeStrHMS(seconds: number): string;
    getTimeStr2(seconds: number): string;
    getTimeLeft(seconds: number): string;
    getTimeStrYMDHM(time: number, format?: number): string;
    getTimeStrMDHM(time: number, format: number, flag: boolean): string;
    getActivityForeshow(row: Row<'dailyActivityTime'>, kind: number, ignoreOpenDay?: boolean): number;
    getActivityOpenDay(row: Row<'dailyActivityTime'>): number;
    getOpenDayByServiceTime(row: Row<'dailyActivityTime'>, kind?: number): number;
    getOpenDayByWeekday(row: Row<'dailyActivityTime'>): number;
    checkActivityOpen(row: Row<'dailyActivityTime'>, day: number, weekday: number): boolean;
    openSbkAndOther(row: Row<'dailyActivityTime'>): boolean;
    daysDiff(first: number, second: number): number;
    judgeToday(time: number): boolean;
    judgeTodayTime(minutes: number): boolean;
    judgeBetweenTwoTimes(from: number, to: number): boolean;
    getNextZeroTime(time: number): number;
    /** 1: running. */
    checkDailyState(id: number): number;
}

export const DateUtil = missingPart('DateUtil') as DateUtilContract;
