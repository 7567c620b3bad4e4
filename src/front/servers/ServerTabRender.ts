import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** A group of servers, or a notice, by its name. */
export class ServerTabRender extends skinned(ItemRenderer<{ name: string }>, 'ServerTabRenderSkin') {
    protected override dataChanged(): void {
        if (this.data) this.txt_name.text = this.data.name;
    }
}
