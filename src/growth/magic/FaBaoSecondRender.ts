/*
 * Draws one recipe of a group as a list cell: its name, a hint when it can be paid, and a text
 * colour that follows the selection.
 */
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface RecipeEntry {
    recipe: Row<'fabaohecheng'>;
    isAffordable: boolean;
}

const [CHOSEN, OTHERS] = [0xffffff, 0xa6a6a6];

/** A recipe in its group. */
export class FaBaoSecondRender extends skinned(ItemRendererBase<RecipeEntry>, 'CompoundRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.recipe.page2 ?? '';
        // New data repaints the colour as well, so the name agrees with the cell's current
        // selection.
        this.setSelected(this.selected);
        this.updateHint(this, this.data?.isAffordable === true, 0, 2);
    }

    protected override setSelected(selected: boolean): void {
        this.txt_name.label.color = selected ? CHOSEN : OTHERS;
    }
}
