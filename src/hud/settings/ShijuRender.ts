import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** How far the player sees: the names and pictures, the usual view first. */
const VIEWS = [
    { text: '1.0倍宽阔视野', picture: 'set-sheet_json.basic_sj_bg3' },
    { text: '1.25倍宽阔视野', picture: 'set-sheet_json.basic_sj_bg2' },
    { text: '1.5倍宽阔视野', picture: 'set-sheet_json.basic_sj_bg1' },
];

/** One of the views to choose from. */
export class ShijuRender extends skinned(ItemRenderer<{ index: number; select: number }>, 'guajiShijuRenderSkin') {
    protected override dataChanged(): void {
        const { index = 0, select = 0 } = this.data ?? {};
        const view = VIEWS[index - 1];
        this.img_view.source = view?.picture ?? '';
        this.txt_view.text = view?.text ?? '';
        this.img_light.visible = this.img_select.visible = index === select;
    }
}
