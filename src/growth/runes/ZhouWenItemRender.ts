import type { ItemGridData } from '#core/grids/ItemGridData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A rune in the bag. */
export class ZhouWenItemRender extends skinned(ItemRendererBase<ItemGridData>, 'ZhouWenItemRenderSkin') {
    protected override toInitDataBase(): void {
        this.part(BagEquipRender, 'item').data = this.data;
    }
}
