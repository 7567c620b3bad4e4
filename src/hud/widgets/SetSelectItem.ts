import { gd } from '#core/gd';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** A setting that is on or off, with its text. */
export class SetSelectItem extends skinned(ItemRenderer<{ id: number; str: string }>, 'SetSelectItemSkin') {
    protected override dataChanged(): void {
        const { data } = this;
        if (!data) return;
        this.img_check.source = gd.player.getSetState(data.id) ? 'hide_select' : 'hide_unselect';
        this.txt.text = data.str;
    }
}
