import { cm } from '#core/cm';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';

/** Kinds of things that the pick-up table calls by a name of its own. */
const KIND_NAMES: Record<number, string> = { 1: '货币', 2: '装备' };

/** Tells which row of the pick-up table decides on an item: one for itself, else that of its type, else that of its kind. */
export function pickupRows(): (item: Row<'item'>) => Row<'pickup'> | undefined {
    const rows = Object.values(cm.pickup)
        .flatMap(kind => Object.values(kind))
        .reverse(); // the first row of a kind stands for it
    const byName = new Map(rows.map(row => [row.name, row]));
    const byKind = new Map(rows.map(row => [row.typeName, row]));
    return item =>
        byName.get(item[ITEM.plainName]) ??
        byKind.get(item[ITEM.typeText]) ??
        byKind.get(KIND_NAMES[item[ITEM.kind]] ?? '');
}
