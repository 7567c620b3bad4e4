import { FilterUtil } from '#core/FilterUtil';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** A small star; `filters` makes it grey. */
export class GoalVipStarItem extends skinned(
    ItemRenderer<{ source: string; filters?: boolean }>,
    'GoalVipStarItemSkin',
) {
    protected override dataChanged(): void {
        this.img_star.source = this.data?.source ?? '';
        this.img_star.filters = this.data?.filters ? [FilterUtil.FILTER_GRAY] : null;
    }
}
