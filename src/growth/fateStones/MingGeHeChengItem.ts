import type { GridData } from '#core/grids/GridData';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** A place of the lists for melting; it may be empty. */
export interface MeltCell {
    curData?: GridData;
    isSelect: boolean;
}

/** A stone that can be melted, or that may come of it. */
export class MingGeHeChengItem extends skinned(ItemRenderer<MeltCell>, 'MingGeHeChengItemSkin') {
    protected override dataChanged(): void {
        const { curData, isSelect = false } = this.data ?? {};
        this.item.data = curData ?? null;
        this.item.visible = curData !== undefined;
        this.img_select.visible = isSelect;
    }
}
