/*
 * Writes the `typeName` of its boss row on a label, or an empty text while it has no row.
 */
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BossRow } from '../model/bossRows';

/** The button of a level. */
export class ShoulingRender extends skinned(ItemRendererBase<BossRow>, 'ShoulingRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.typeName ?? '';
    }
}
