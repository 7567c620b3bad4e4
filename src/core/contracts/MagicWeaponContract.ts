/*
 * Links slots, the items in them and their buffs and rates, and keeps temporary grid data for
 * forging. Attributes are scaled as text, so results are for parsing or display, not direct
 * arithmetic.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In } from './messages';
import type { BagEquipGridData, EquipGridData, magicGridData } from './types';

/** What other code asks of `gd.magicweapon`. */
export interface MagicWeaponContract extends DataBase {
    /**
     * The whole dictionary may be null, so check it before looking up a slot.
     */
    kongData: Dict<{
        slotConfigId: number;
        itemConfigId: number;
        magicWeaponBuffId: number;
        magicWeaponRate: number;
    }> | null;
    gridsData: Dict<magicGridData>;

    checkAllRed(): boolean;
    checkRedByPos(position: number): boolean;
    /**
     * Returns undefined rather than promising an empty list, so check before iterating.
     */
    createShowItem(
        position: number,
    ): { slotConfigId: number; itemConfigId: number; magicWeaponRate: number; magicWeaponBuffId: number }[] | undefined;
    dazao(record: In<244002>): void;
    getAttr(text: string, rate: number): string;
    getCfgById(id: number): Row<'fabaokong'> | undefined;
    /**
     * Returns nothing, so read the fields again after calling it instead of relying on values
     * taken earlier.
     */
    resetTempData(): void;
    sendChose(cell: EquipGridData | BagEquipGridData): void;
    updateKongData(record: In<244005>): void;
    formatAttr(text: string, rate: number): string;
}
