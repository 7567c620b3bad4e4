/*
 * Draws one gem in the list of gems on offer: the slot shows the item, and `img_gou` is visible
 * while the entry is selected.
 */
import type { ItemGridData } from '#core/grids/ItemGridData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A gem that can be chosen for a socket. */
export class LongZhuangItemrender extends skinned(ItemRendererBase<ItemGridData>, 'LongZhuangItemSkin') {
    protected override toInitDataBase(): void {
        this.item.data = this.data;
    }

    protected override setSelected(selected: boolean): void {
        this.img_gou.visible = selected;
    }
}
