/*
 * Draws one position of the infusion window, given by its number as `data`. The worn piece comes
 * from wornCell, level, row and red dot from gd.zhulingdata. Whether the row's condition is met
 * decides between name with level and the text that tells what is missing.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { wornCell } from '#ui/slots/wornCells';

const [OPEN, LOCKED] = [TextStyle.good, TextStyle.bad];

/** A place of gear: what is worn there, and how far it is infused. */
export class ZhuLingPosCell extends skinned(ItemRendererBase<number>, 'ZhuLingPosCellSkin') {
    protected override toInitDataBase(): void {
        // Without data it is drawn as position 0.
        const position = this.data ?? 0;
        const { zhulingdata } = gd;
        const row = zhulingdata.getcfgLvByPos(position);
        // Anything but true itself counts as locked.
        const isOpen = Logic.checkCondition(row?.mapCondition) === true;
        this.item.data = wornCell(position);
        // A locked position shows its condition, or nothing if it has no row.
        this.txt_name.text = isOpen
            ? Lang.get('{0}注灵+{1}', zhulingdata.getPosName(position), zhulingdata.getlvByPos(position))
            : (row?.conditionTips ?? '');
        this.txt_name.color = getCol(isOpen ? OPEN : LOCKED);
        this.img_red.visible = zhulingdata.canUPone(position);
    }

    protected override setSelected(selected: boolean): void {
        this.img_select.visible = selected;
    }

    protected override destroy(): void {
        // The inner item lets go of the worn piece together with the cell.
        this.item.data = null;
    }
}
