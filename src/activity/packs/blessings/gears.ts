import { cm } from '#core/cm';
import { groupBy } from '#core/groupBy';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';

export type Gear = Row<'activityBenediction'>;

/** What the steps of an activity pay, the lowest first. Of several rows for one step, the last one that takes the player counts. */
export function gearsOf(activityId: number): Gear[] {
    const rows = Object.values(cm.activityBenediction).filter(row => row.activityId === activityId);
    return Object.values(groupBy(rows, ({ gear }) => gear)).flatMap(
        group => group.filter(({ condition }) => Logic.checkCondition(condition)).pop() ?? group[0] ?? [],
    );
}
