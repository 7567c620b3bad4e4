import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import { getConditionRow } from '#core/conditions/texts';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

/** The kind of conditions that ask for a level. */
const LEVEL = 1;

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

type DayEvent = Row<'dailyActivityShow'>;

/** Whatever takes place on a weekday, for whomever. */
function allOf(weekday: number): DayEvent[] {
    const { openDay, hefuDay } = gd.serv;
    return Object.values(cm.dailyActivityTime).flatMap(time => {
        const row = cm.dailyActivityShow[time.id];
        if (!row) return [];
        const day = (time.mergeTime && hefuDay > 0 ? hefuDay : openDay) + weekday - weekdayNow();
        return DateUtil.checkActivityOpen(time, day > 0 ? day : day + 7, weekday) ? [row] : [];
    });
}

/** The events of a weekday; those of today that are over come last. */
export function eventsOf(weekday: number): DayEvent[] {
    const isOver = ({ activityId }: DayEvent): number =>
        Number(weekday === weekdayNow() && stateOf(activityId, weekday) === 'over');
    return allOf(weekday)
        .filter(({ showConditions }) => checkCondition(showConditions))
        .sort((a, b) => isOver(a) - isOver(b) || a.sequence - b.sequence);
}

/** The level that an event asks for first; other conditions may take longer. */
function levelFor({ showConditions }: DayEvent): number {
    const row = getConditionRow(showConditions);
    return row?.conditionType === LEVEL ? Number(row.conditionParam) : Number.MAX_VALUE;
}

/** Of the events of a weekday that the player may not join yet, the one that opens first. */
export function nextEventOf(weekday: number): DayEvent | undefined {
    const closed = allOf(weekday).filter(({ showConditions }) => !checkCondition(showConditions));
    return closed.sort((a, b) => levelFor(a) - levelFor(b) || a.sequence - b.sequence)[0];
}
