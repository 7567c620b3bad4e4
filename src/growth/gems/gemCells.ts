/*
 * Two cells for the gem page: one draws a book with its icon, grey filter and hint, the other a
 * bag item with its tier and selection mark. Both take what they draw from `data` and fall back to
 * defaults without it.
 */
import { FilterUtil } from '#core/FilterUtil';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type Book, tierText } from './gems';

/** A secret book; one that is not worn is grey. */
export class BaoshiRender extends skinned(ItemRendererBase<Book>, 'BaoshiRenderSkin') {
    protected override toInitDataBase(): void {
        const { index = 0, have = false, hint = false } = this.data ?? {};
        // Icons count from 1, books from 0: index 0 shows icon_secret_1.
        this.img_icon.source = `icon_secret_${index + 1}`;
        // Set in both cases, so a grey cell loses its filter once its book is worn.
        this.img_icon.filters = have ? null : [FilterUtil.FILTER_GRAY];
        this.updateHint(this, hint, 0, 2);
    }
}

/** A gem in the bag that the chosen hole takes. */
export class BaoshiEquipRender extends skinned(ItemRendererBase<ItemGridData>, 'BaoshiEquipRenderSkin') {
    protected override toInitDataBase(): void {
        this.item.data = this.data;
        this.txt_tier.text = tierText(this.data?.itemId ?? 0);
    }

    protected override setSelected(selected: boolean): void {
        this.img_sel.visible = selected;
    }
}
