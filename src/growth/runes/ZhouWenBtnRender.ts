/*
 * Draws one tab of the rune kinds from its name and its hint function.
 */
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { CraftPage } from '../heavenlyCraft/CraftTab';

/** A kind of runes. */
export class ZhouWenBtnRender extends skinned(ItemRendererBase<CraftPage>, 'ZhouWenBtnRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.name ?? '';
        // Without data the comparison is false, which clears the hint.
        this.updateHint(this, this.data?.hint() === true, 0, 2);
    }
}
