/*
 * Turns three kinds of equipment record into the bag form: cloneEquip returns a result, while
 * copyEquip returns nothing and fills its first argument.
 */
import type { DataBase } from '#core/DataBase';
import type { BagItem } from './messages';
import type { BagEquipGridData, EquipGridData } from './types';

/** What other code asks of `gd.forge`. */
export interface ForgeContract extends DataBase {
    cloneEquip(record: EquipGridData | BagEquipGridData | BagItem): BagEquipGridData;
    copyEquip(target: BagEquipGridData, source: EquipGridData | BagEquipGridData | BagItem): void;
}
