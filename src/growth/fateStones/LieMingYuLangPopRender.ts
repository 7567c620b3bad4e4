/*
 * Draws one row of the preview: its weight as a percentage, and its items as cells with a count of
 * one.
 */
import { GridFactory } from '#core/GridFactory';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** Stones of a grade, and how often a hunt brings one. */
export class LieMingYuLangPopRender extends skinned(ItemRenderer<Row<'liemingyulan'>>, 'LieMingYuLangPopRenderSkin') {
    override dataChanged(): void {
        const { weight = 0, item = '' } = this.data ?? {};
        // The weight is in 1/100 %: 250 shows as 2.5%, and a cell without data as 0%.
        this.txt_lv.text = `${weight / 100}%`;
        this.list_item.items = readNumbers(item).map(id => GridFactory.createItemGridVo(id, null, 1));
    }
}
