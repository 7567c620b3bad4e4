/*
 * Draws one material slot, with a count text such as 3/5 or only the number needed. Each change of
 * data recomputes the held amount from the bag, plus worn pieces if the data asks for them.
 */
import { cm } from '#core/cm';
import { wornMaterials } from '#core/costs/materials';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

const [ENOUGH, SHORT, PLAIN] = ['50', '49', '46'];

/** A material: how many the player has, and how many are needed. */
export class CompoundItemRender extends BagEquipRender {
    protected override readonly shape = {
        size: [60, 88] as const,
        count: { x: -23, y: 62, width: 106, align: 'center' as const, size: 18, autoShrink: true },
    };

    protected override dataChanged(): void {
        super.dataChanged();
        const { data, count } = this;
        // The count hides for an empty slot, an item without a config and a truthy param.
        count.visible = data !== null && data.config !== undefined && !data.param;
        if (!data || !count.visible) return;
        const needed = Html.numToWan1(data.count);
        const held = gd.bag.getCount(data.itemId, true, false) + (data.isEquipCount ? wornOf(data.itemId) : 0);
        // The raw amounts are compared, not the shortened texts, so holding exactly the needed
        // number is ENOUGH.
        count.style = !data.showHasCount ? PLAIN : held >= data.count ? ENOUGH : SHORT;
        count.text = data.showHasCount ? `${Html.numToWan1(held)}/${needed}` : String(needed);
    }
}

function wornOf(itemId: number): number {
    const row = cm.item[itemId];
    return row ? wornMaterials(row) : 0;
}
