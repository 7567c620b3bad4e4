import { cm } from '../cm';
import { checkCondition } from '../conditions/checkCondition';
import type { BagItem, Long } from '../contracts/messages';
import { gd } from '../gd';
import { globalText } from '../globalValue';
import { BagEquipGridData } from '../grids/BagEquipGridData';
import type { EquipGridData } from '../grids/EquipGridData';

/** A copy that a tip shows, with its place on the stage. */
type TipCopy = BagEquipGridData & { xx?: number; yy?: number; touchEnble?: boolean };

/** Item id -> the copy on show. */
const shown = new Map<string, TipCopy>();

/** A copy of an item for a tip, which hands it back with `disEquipCopy` when it closes. */
export function getEquipCopy(record: EquipGridData | BagEquipGridData | BagItem, x?: number, y?: number): TipCopy {
    const copy: TipCopy = Object.assign(new BagEquipGridData(), record);
    copy.config ??= cm.item[record.itemId];
    copy.mohun = gd.bag.getMohunId(copy.extraType ?? null, copy.extraValue ?? null);
    if (x !== undefined) copy.xx = x;
    if (y !== undefined) copy.yy = y;
    copy.touchEnble = false;
    shown.set(String(record.lid ?? 0), copy);
    return copy;
}

export const disEquipCopy = (lid: Long | null | undefined): void => {
    shown.delete(String(lid ?? 0));
};

const SLOT_CONDITIONS = 12901;
/** Slots 1 to 5 have a condition each when `flag` is set; the spirit roots always have the second one. */
function conditionIndex(slot: number, flag: boolean): number {
    if (slot >= 71 && slot <= 80) return 1;
    return flag && slot >= 1 && slot <= 5 ? slot - 1 : -1;
}

/** Why a slot may not be worn yet; `null`: it may. */
export function conditionShenEquip(slot: number, flag = false): string | null {
    const index = conditionIndex(slot, flag);
    if (index < 0) return null;
    const [conditions = '', texts = ''] = globalText(SLOT_CONDITIONS).split('&');
    return checkCondition(conditions.split('#')[index]) ? null : (texts.split('#')[index] ?? '');
}
