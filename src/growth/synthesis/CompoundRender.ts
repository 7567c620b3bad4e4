/*
 * Draws a recipe as a name with a red dot if it can be made now. The text colour follows the
 * selection, both when data arrives and when the selection changes.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const APART = 2;
const [CHOSEN, OTHERS] = [0xffffff, 0xa6a6a6];

/** A recipe: the name of what it makes, or of what it takes apart. */
export class CompoundRender extends skinned(ItemRendererBase<Row<'compound'>>, 'CompoundRenderSkin') {
    /** Whether the recipe can be made now. */
    checkHint(recipe: Row<'compound'>): boolean {
        return gd.bag.checkCompoundInGroup(recipe);
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        // Only the first entry names the recipe: with type4 at 2 it comes from itemid1, the thing
        // taken apart, otherwise from product.
        const [shown] = readCost((data?.type4 === APART ? data.itemid1 : data?.product) ?? '');
        this.txt_name.text = cm.item[shown?.id ?? 0]?.[ITEM.name] ?? '';
        // New data can reach a cell that is already selected, so the colour is set here as well.
        this.txt_name.label.color = this.selected ? CHOSEN : OTHERS;
        this.updateHint(this, data !== null && this.checkHint(data), 0, 2);
    }

    protected override setSelected(selected: boolean): void {
        this.txt_name.label.color = selected ? CHOSEN : OTHERS;
    }
}
