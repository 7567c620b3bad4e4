/*
 * Draws a ring cell like a bag cell and adds the mark for better gear once the base class has
 * drawn the data.
 */
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { judge7 } from '#core/logic/power';
import { ITEM } from '#core/tables/item';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { Mark } from '#ui/slots/upgradeMark';
import { ItemKind } from '../model/kinds';

/** A cell of a ring; it marks gear that would make the player stronger. */
export class WheelItem2 extends BagEquipRender {
    protected override readonly shape = { frame: 'common_grid_1', size: [67, 68] as const };

    protected override dataChanged(): void {
        super.dataChanged();
        const { data } = this;
        if (data instanceof BagEquipGridData && isBetter(data)) this.picture('powerChange', Mark.better);
    }
}

function isBetter(cell: BagEquipGridData): boolean {
    const { config } = cell;
    // Cells without a table row and plain things are never marked.
    if (!config || config[ITEM.kind] === ItemKind.thing) return false;
    const { career, sex } = gd.player;
    // A row fits if its career and sex are the player's own or 0, so 0 stands for everyone. Both
    // must fit before the result of `judge7` counts.
    const fits = [career, 0].includes(config[ITEM.career]) && [sex, 0].includes(config[ITEM.sex]);
    return fits && (judge7(cell)[0] ?? 0) > 0;
}
