import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A piece of equipment in the lists of forging windows. A tap on its slot opens its tip, one beside it chooses it. */
export class PieceCell extends skinned(ItemRendererBase<BagEquipGridData>, 'EquipFuHunRenderSkin') {
    protected override toInitUIInfo(): void {
        this.item.keepTaps();
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        this.item.data = data;
        this.txt_name.text = data?.config?.[ITEM.name] ?? '';
        this.txt_type.text = data ? this.describe(data) : '';
        this.updateHint(this, data !== null && this.hasHint(data), 0, 2);
    }

    /** The second line. */
    protected describe(piece: BagEquipGridData): string {
        return piece.config?.[ITEM.typeText] ?? '';
    }

    /** Whether something can be done with the piece now. */
    protected hasHint(_piece: BagEquipGridData): boolean {
        return false;
    }
}
