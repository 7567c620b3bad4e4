/*
 * Draws one force as a cell with a picture and a name. The colour of the name is set in
 * `selectedChanged` alone; new data calls it too, so a cell that gets another force is coloured
 * rightly without a change of selection.
 */
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [CHOSEN, OTHER] = [TextStyle.heading, 4039];

/** One of the forces that forge the body. */
export class ShenMoRenderPanel extends skinned(ItemRendererBase<Row<'shenmo'>>, 'ShenMoPanelRenderSkin') {
    protected override toInitDataBase(): void {
        this.img_icon.source = `iocn_switch_${this.data?.type ?? 1}`;
        this.txt_name.text = this.data?.name ?? '';
        this.selectedChanged();
    }

    protected override selectedChanged(): void {
        super.selectedChanged();
        this.txt_name.color = getCol(this.selected ? CHOSEN : OTHER);
    }
}
