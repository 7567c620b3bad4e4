import type { ItemGridData } from '#core/grids/ItemGridData';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

/** A rune in the bag; those of one kind look alike but for their names. */
export class ZhouWenItemRender extends skinned(ItemRendererBase<ItemGridData>, 'ZhouWenItemRenderSkin') {
    protected override toInitDataBase(): void {
        this.part(BagEquipRender, 'item').data = this.data;
        this.txt_name.text = this.data?.config?.[ITEM.plainName] ?? '';
    }
}
