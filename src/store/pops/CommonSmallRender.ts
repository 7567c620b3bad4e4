import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [CHOSEN, OTHER] = ['4003', '4007'];

/** One of several names to choose from. */
export class CommonSmallRender extends skinned(ItemRendererBase<{ name: string }>, 'Button15Skin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.name ?? '';
        this.setSelected(this.selected);
    }

    protected override setSelected(selected: boolean): void {
        this.img_sel.visible = selected;
        this.txt_name.style = selected ? CHOSEN : OTHER;
    }
}
