/*
 * Shows one group on the strip as an item slot with a selection frame, and stays blank without
 * data.
 */
import type { GridData } from '#core/grids/GridData';
import { Image } from '#kit/Image';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { BagEquipRenderBgTianMing } from '#ui/slots/BagEquipRenderBgTianMing';

const [SIZE, SLOT] = [71, 60];

/** A group of prizes on the strip; no data: an empty place beside the strip's ends. */
export class RuyiItemCell extends ItemRenderer<GridData> {
    private readonly slot = new BagEquipRenderBgTianMing();
    private readonly frame = new Image('y_select');

    override createChildren(): void {
        super.createChildren();
        // Centres the slot of 60 in the cell of 71, leaving 5.5 on each side.
        const edge = (SIZE - SLOT) / 2;
        Object.assign(this, { width: SIZE, height: SIZE });
        this.addChild(Object.assign(this.slot, { x: edge, y: edge, touchEnabled: false }));
        this.addChild(Object.assign(this.frame, { width: SIZE, height: SIZE, touchEnabled: false }));
    }

    protected override dataChanged(): void {
        this.slot.data = this.data;
        this.slot.visible = this.data !== null;
        // The frame depends on the data as well as on the selection, so it is worked out again
        // here; a selected cell that becomes empty would otherwise keep its frame.
        this.selectedChanged();
    }

    protected override selectedChanged(): void {
        this.frame.visible = this.selected && this.data !== null;
    }
}
