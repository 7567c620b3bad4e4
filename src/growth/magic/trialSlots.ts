import { cm } from '#core/cm';
import type { BagEquipGridData, magicGridData } from '#core/contracts/types';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';

export const SLOTS = [1, 2, 3] as const;

/** What a slot shows before anything is known of it. */
const emptySlot = (slotConfigId = 0): magicGridData => ({
    slotConfigId,
    itemConfigId: 0,
    magicWeaponRate: 0,
    magicWeaponBuffId: 0,
    isTmp: true,
    unlock: 0,
    equip: null,
});

/** The slots of a position as the server knows them; without a position all are locked. */
export function slotsOf(position: number): Record<number, magicGridData> {
    const { kongData } = gd.magicweapon;
    const rows = cm.fabaokong[position];
    return Object.fromEntries(
        SLOTS.map(slot => {
            const id = rows?.[slot]?.id ?? 0;
            const held = kongData?.[id];
            if (!held) return [slot, emptySlot(id)];
            const isFilled = held.itemConfigId > 0;
            const equip = isFilled ? GridFactory.createEquipGridVo(held.itemConfigId, null, 1) : null;
            if (equip) equip.magicWeaponAttributeRate = held.magicWeaponRate;
            return [slot, { ...held, isTmp: !isFilled, unlock: 1, equip }];
        }),
    );
}

/** Tries a weapon from the bag in a slot; `null` takes it out again. */
export function tryIn(slot: magicGridData, weapon: BagEquipGridData | null): void {
    Object.assign(slot, {
        itemConfigId: weapon?.itemId ?? 0,
        magicWeaponRate: weapon?.magicWeaponAttributeRate ?? 0,
        magicWeaponBuffId: weapon?.magicWeaponBuffId ?? 0,
        equip: weapon,
    });
}

/** A piece takes one magic weapon of each. */
export const categoryOf = (itemId: number): number => cm.item[itemId]?.[ITEM.category] ?? 0;
