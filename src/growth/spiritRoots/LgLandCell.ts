import { Lang } from '#core/Lang';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** A continent whose things are to be chosen. */
export class LgLandCell extends skinned(ItemRenderer<number>, 'LgLandCellSkin') {
    protected override dataChanged(): void {
        this.txt_name.text = Lang.get('{0}大陆灵根', this.data ?? 0);
    }
}
