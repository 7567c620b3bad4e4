/*
 * Draws a name in a list of choices, with a mark and the heading style while it is chosen.
 */
import { TextStyle } from '#core/registries/TextStyle';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [CHOSEN, OTHER] = [TextStyle.heading, TextStyle.plain];

/** One of several names to choose from. */
export class CommonSmallRender extends skinned(ItemRendererBase<{ name: string }>, 'Button15Skin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.name ?? '';
        // New data can reach a row that is already chosen or was before, so the look is set again
        // from the current state.
        this.setSelected(this.selected);
    }

    protected override setSelected(selected: boolean): void {
        this.img_sel.visible = selected;
        this.txt_name.style = selected ? CHOSEN : OTHER;
    }
}
