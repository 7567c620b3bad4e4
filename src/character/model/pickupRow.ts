import { madeOf } from '#core/madeOf';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';

/** Kinds of things that the pick-up table calls by a name of its own. */
const KIND_NAMES: Record<number, string> = { 1: '货币', 2: '装备' };

const rowsByName = madeOf('pickup', table => {
    const rows = Object.values(table)
        .flatMap(kind => Object.values(kind))
        .reverse(); // the first row of a kind stands for it
    return { own: new Map(rows.map(row => [row.name, row])), kind: new Map(rows.map(row => [row.typeName, row])) };
});

/** Which row of the pick-up table decides on an item: one for itself, else that of its type, else that of its kind. */
export function pickupRow(item: Row<'item'>): Row<'pickup'> | undefined {
    const { own, kind } = rowsByName();
    return (
        own.get(item[ITEM.plainName]) ?? kind.get(item[ITEM.typeText]) ?? kind.get(KIND_NAMES[item[ITEM.kind]] ?? '')
    );
}
