import { cm } from './cm';
import type { Dict } from './Dict';
import { groupBy } from './groupBy';
import type { Row } from './tables/Row';

type Activity = Row<'activitys'>;
type Column = 'group' | 'showType' | 'activityType';
type Index = Readonly<Record<Column, Dict<readonly Activity[]>>>;

/** Table of activities -> its index. When the server has new tables, theirs is another object. */
const indexes = new WeakMap<object, Index>();

/** The activities by group, by show type and by type, in table order: operators have thousands. */
export function activityIndex(): Index {
    const made = indexes.get(cm.activitys);
    if (made) return made;
    const rows = Object.values(cm.activitys);
    const by = (column: Column): Dict<readonly Activity[]> => groupBy(rows, row => row[column]);
    const index = { group: by('group'), showType: by('showType'), activityType: by('activityType') };
    indexes.set(cm.activitys, index);
    return index;
}

/** The activities of a group, or of one kind: `activitiesBy('group', 7)`. */
export const activitiesBy = (column: Column, value: number): readonly Activity[] =>
    activityIndex()[column][value] ?? [];
