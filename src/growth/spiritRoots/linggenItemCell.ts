import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A thing that can feed a position, and whether it is to. */
export interface shData {
    select: boolean;
    data: BagEquipGridData;
}

/** A thing among those that feed positions; a tap chooses it. */
export class linggenItemCell extends skinned(ItemRendererBase<shData | null>, 'linggenItemCellSkin') {
    protected override dataChanged(): void {
        this.item.data = this.data?.data ?? null;
        this.img_check.visible = this.data?.select === true;
    }
}
