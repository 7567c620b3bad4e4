import { cm } from '#core/cm';
import { ITEM } from '#core/tables/item';

const CURRENCY = 1;
const EQUIPMENT = 2;
/** Names of the kinds of drops that have no item type of their own. */
const KIND_NAMES: Record<number, string> = { [CURRENCY]: '货币', [EQUIPMENT]: '装备' };

/** The setting that says whether an item is picked up; 0: none does, and it always is. */
export function pickupSetting(itemId: number): number {
    const item = cm.item[itemId];
    if (!item) return 0;
    const name = KIND_NAMES[item[ITEM.kind]] ?? item[ITEM.typeText];
    for (const rows of Object.values(cm.pickup)) {
        for (const row of Object.values(rows)) if (row.typeName === name) return row.id;
    }
    return 0;
}
