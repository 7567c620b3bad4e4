/*
 * Writes the text of its entry into the cell, or nothing while it has no entry.
 */
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A category to choose. */
export class CommonBigRender extends skinned(ItemRendererBase<{ text: string }>, 'CommonBigRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.text ?? '';
    }
}
