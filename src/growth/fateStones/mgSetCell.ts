import { Lang } from '#core/Lang';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** By grade, from the lowest on. */
const COLOURS = ['白', '绿', '蓝', '紫', '橙', '红'];

/** A grade that can be ticked for recycling. */
export class mgSetCell extends skinned(ItemRenderer<number>, 'MgSetCellSkin') {
    protected override dataChanged(): void {
        this.txt_name.text = `${COLOURS[(this.data ?? 0) - 1] ?? ''}${Lang.get('色品质')}`;
    }
}
