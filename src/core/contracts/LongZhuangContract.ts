/*
 * Serves several outfits through one set of methods, with a kind number picking the outfit. Slots,
 * positions and subtypes are different numberings, and the offset and start or end methods
 * translate between them. Some methods work on the player's own equipment, others on records
 * passed in.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In, OtherPlayer } from './messages';
import type { BagEquipGridData, EquipGridData, ItemGridData } from './types';

/** What other code asks of `gd.longzhuangdata`. */
export interface LongZhuangContract extends DataBase {
    longHunRongHeNewInfo: Dict<{ type: number; value: number }[]>;
    suitLvId: Dict<number>;

    checkHechengHint(kind: number): boolean;
    checkItem(cost: string): boolean;
    checkLongZhuangAllRed(kind: number): boolean;
    /**
     * Accepts worn and bag cells alike, so use only what both shapes offer unless the cell is
     * narrowed.
     */
    checkRedByEquip(cell: EquipGridData | BagEquipGridData, kind: number): boolean;
    checkRongheRed(kind: number): boolean;
    getAllLv(kind: number, other?: boolean): number;
    /**
     * Argument order is slot, then kind; both are numbers, so the compiler won't catch a swap.
     */
    getBagItemsByType(slot: number, kind: number): ItemGridData[];
    /** Which 1 fusion, 2 split. */
    getDefaultCost(kind: number, which: number): string | undefined;
    getEndSubtypeByType1(kind: number): number;
    /**
     * Forms a subtype range with getEndSubtypeByType1, so both must be asked with the same kind.
     */
    getStartSubtypeByType1(kind: number): number;
    offsetCompoundType(kind: number): number;
    offsetType(kind: number): number;
    /** Where the pieces of an outfit are worn. */
    positionsOf(kind: number): readonly number[];
    updateLongHunInfo(record: In<247004>): void;
    updateLongHunRongHeInfo(record: In<247007>): void;
    updateSuitLv(record: In<247005>): void;
    checkRoleRed(kind: number): boolean;
    /**
     * Works from the supplied beanList, so it suits players whose equipment isn't held here.
     */
    getAllLv_chat(kind: number, beanList: OtherPlayer['beanList']): number;
    getAllLv_other(position: number, kind: number, gems: { type: number; value: number }[]): number;
    HasBagItemsByType(slot: number, kind: number): boolean;
    /**
     * Returns a number, not a boolean, despite its name.
     */
    HasAttr(cell: EquipGridData | BagEquipGridData, slot: number, kind: number): number;
    getTypeByItemid(itemId: number, kind: number): number;
    getLevelByItemid(itemId: number): number;
    getLvByPos(position: number): number;
}
