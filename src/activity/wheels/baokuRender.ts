/*
 * Fills one cell of the dice board with the prize its row names, and passes an empty text if there
 * is no row.
 */
import { BoxUtil } from '#core/BoxUtil';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A cell of the board. */
export class baokuRender extends skinned(ItemRendererBase<Row<'actLuckyhouseCfgs'>>, 'baokuRenderSkin') {
    protected override toInitDataBase(): void {
        this.item.data = BoxUtil.getOne(this.data?.item ?? '');
    }
}
