import type { ItemGridData } from '#core/grids/ItemGridData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Its track is closed, its tokens are not there yet, it can be claimed, or was. */
export const Prize = { locked: 0, open: 1, ready: 2, taken: 3 } as const;

/** What a step of a pass brings on one of its tracks. */
export class ActivityLongHunZhanLingItemRender extends skinned(
    ItemRendererBase<{ itemData: ItemGridData | null; state: number }>,
    'ActivityLongHunZhanLingItemRenderSkin',
) {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { itemData, state } = this.data;
        this.item.data = itemData;
        if (state === Prize.ready) this.item.addReceiveEff();
        else this.item.clearReceiveEff();
        this.img_suo.visible = this.img_dark.visible = state === Prize.locked;
        this.img_ylq.visible = state === Prize.taken;
    }
}
