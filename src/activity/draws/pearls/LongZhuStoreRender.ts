/*
 * Draws one recipe as cost and product cells, and sends the exchange when its button is tapped.
 * Nothing is changed locally: the dialog redraws when the bag does.
 */
import { GridFactory } from '#core/GridFactory';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Only so many leave room for a sign between them. */
const THREE = 3;

/** An exchange: what it takes, and what it gives. */
export class LongZhuStoreRender extends skinned(ItemRendererBase<Row<'compound'>>, 'LongZhuStoreRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_compound.onTap(() => {
            if (this.data) CompoundModel.ins().send3(this.data.id, 1, 0);
        });
    }

    protected override toInitDataBase(): void {
        // The defaults let a renderer without a row clear its cells.
        const { itemid1 = '', product = '' } = this.data ?? {};
        const cells = (text: string) =>
            readCost(text).map(({ id, count }) => GridFactory.createItemGridVo(id, null, count));
        const materials = cells(itemid1);
        this.list_cost.items = materials;
        // The sign has one fixed place, so it shows for exactly three materials and for no other
        // number.
        this.img_add.visible = materials.length === THREE;
        // Only the first product is shown.
        this.item.data = cells(product)[0] ?? null;
    }
}
