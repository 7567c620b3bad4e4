import type { Answer } from '#net/messages/catalogue';
import type { Role } from '../Role';

const DAY = 86_400_000;

const midnight = (date: number): number => new Date(date).setHours(0, 0, 0, 0);

/** Days since 1970, each from midnight to midnight. */
export const dayNumber = (date: number): number => Math.round(midnight(date) / DAY);

/** Spans of the calendar in which something may be had only so many times. */
export type Period = 'day' | 'week' | 'month' | 'ever';
const MONDAY = 4; // of the first week of 1970

/** A number that changes with each new span. */
export function periodNumber(date: number, period: Period): number {
    const day = dayNumber(date);
    if (period === 'week') return Math.floor((day + 7 - MONDAY) / 7);
    const at = new Date(date);
    return { day, month: 12 * at.getFullYear() + at.getMonth(), ever: 0 }[period];
}

/** The month of a day since 1970. */
export const monthOf = (day: number): number => periodNumber((day + 0.5) * DAY, 'month');

/** How many of the turns that were bought for a day stay for the next one; free turns are used first. */
export const unusedOf = (bought: number, left: number): number => Math.max(0, Math.min(bought, left));

/** The server's calendar as a role sees it: the practice world opened on the day on which the role was made. */
export function calendar({ createdAt }: Role, date: number): Answer<32001> {
    const day = dayNumber(date) - dayNumber(createdAt * 1000) + 1;
    return {
        day,
        time: midnight(createdAt * 1000),
        createDays: day,
        combineDay: 0,
        combineTime: 0,
        mergeCount: 0,
        todayZeroTime: midnight(date),
        todayWeek: new Date(date).getDay() || 7,
    };
}
