/*
 * Fills nine places with the arts of the viewed player's pet, taken by their order in the list
 * rather than by a position.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { Long } from '#net/messages/Long';
import { PetPage } from './PetPage';

/** From this grade on, an art is called by its level. */
const NAMED_BY_LEVEL = 3;

/** The arts of another player's pet. */
export class OtherRoleShouJuePanel extends skinned(PetPage, 'RoleShouJuePanelSkin') {
    protected readonly places = 9;

    protected override showPlace(place: number): void {
        const art = gd.player.otherPlayer?.ChongWuShouJue[place];
        const row = cm.item[art?.itemId ?? 0];
        // An art whose item has no row in the table is shown as an empty place.
        if (!art || !row) return this.showThing(place, undefined);
        const { itemId, count, level } = art;
        const cell = GridFactory.createEquipGridVo(itemId, Long.Zero, count);
        Object.assign(cell, { hidebg: true, improveLevel: level });
        const levels = Object.values(cm.qianghuashoujue[itemId] ?? {});
        // At grade 3 and level 2 the row with level 2 gives the name; at grade 2, or without a
        // matching row, the item's plain name is used.
        const named = row[ITEM.rank] >= NAMED_BY_LEVEL && levels.find(one => one.level === level);
        this.showThing(place, cell, named ? named.name : row[ITEM.plainName], getCol(row[ITEM.nameStyle]));
    }
}
