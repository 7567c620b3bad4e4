import type { Row } from '#core/tables/Row';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { flip, isOn, markOf, SWITCHES } from './pickupKinds';

/** One thing that may lie on the ground, with its two switches. */
export class NewShiquTipsRender extends skinned(ItemRenderer<Row<'pickup'>>, 'NewShiquTipsRenderSkin') {
    override createChildren(): void {
        super.createChildren();
        for (const name of SWITCHES) this[`btn_${name}`].onTap(() => this.data && flip([this.data], name));
    }

    protected override dataChanged(): void {
        const { id = 0, name = '' } = this.data ?? {};
        this.txt_name.text = name;
        for (const each of SWITCHES) this[`img_${each}`].source = markOf(isOn(id, each));
    }
}
