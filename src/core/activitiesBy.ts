import { groupBy } from './groupBy';
import { madeOf } from './madeOf';
import type { Row } from './tables/Row';

/** The activities by group, by show type and by type, in table order: operators have thousands. */
export const activityIndex = madeOf('activitys', table => {
    const rows = Object.values(table);
    return {
        group: groupBy(rows, ({ group }) => group),
        showType: groupBy(rows, ({ showType }) => showType),
        activityType: groupBy(rows, ({ activityType }) => activityType),
    };
});

/** The activities of a group, or of one kind: `activitiesBy('group', 7)`. */
export const activitiesBy = (
    column: 'group' | 'showType' | 'activityType',
    value: number,
): readonly Row<'activitys'>[] => activityIndex()[column][value] ?? [];
