import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

type EventState = 'ahead' | 'running' | 'over';

/** From 1, Monday, to 7. */
export const weekdayNow = (): number => new Date(DateUtil.serverNow()).getDay() || 7;

const minuteNow = (): number => {
    const now = new Date(DateUtil.serverNow());
    return 60 * now.getHours() + now.getMinutes();
};

/** How an event of that weekday stands; a row without a time has no state. */
export function stateOf(id: number, weekday: number): EventState | null {
    const time = cm.dailyActivityTime[id];
    if (!time) return null;
    const today = weekdayNow();
    if (weekday !== today) return weekday < today ? 'over' : 'ahead';
    const minute = minuteNow();
    if (minute < time.startTime) return 'ahead';
    return minute < time.overTime ? 'running' : 'over';
}

/** The events of a weekday; those of today that are over come last. */
export function eventsOf(weekday: number): Row<'dailyActivityShow'>[] {
    const { openDay, hefuDay } = gd.serv;
    const today = weekdayNow();
    const rows = Object.values(cm.dailyActivityTime).flatMap(time => {
        const row = cm.dailyActivityShow[time.id];
        if (!row || !checkCondition(row.showConditions)) return [];
        const day = (time.mergeTime && hefuDay > 0 ? hefuDay : openDay) + weekday - today;
        return DateUtil.checkActivityOpen(time, day > 0 ? day : day + 7, weekday) ? [row] : [];
    });
    const isOver = ({ activityId }: Row<'dailyActivityShow'>): number =>
        Number(weekday === today && stateOf(activityId, weekday) === 'over');
    return rows.sort((a, b) => isOver(a) - isOver(b) || a.sequence - b.sequence);
}
