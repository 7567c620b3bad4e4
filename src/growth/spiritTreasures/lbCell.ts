import type { ItemGridData } from '#core/grids/ItemGridData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Beside the window, not over what is to be tapped next. */
const TIP = { x: 100, y: 100 };

/** A treasure that can go in; the chosen one opens its tip. */
export class lbCell extends skinned(ItemRendererBase<ItemGridData>, 'lbCellSkin') {
    protected override dataChanged(): void {
        this.item.data = this.data;
        this.showChosen();
    }

    protected override selectedChanged(): void {
        this.showChosen();
        if (!this.selected) return;
        this.item.showTips(TIP.x, TIP.y);
    }

    private showChosen(): void {
        if (this.data) this.data.selected = this.selected;
        this.img_chosen.visible = this.selected;
    }
}
