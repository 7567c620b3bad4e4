import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface RecipeGroup {
    name: string;
    /** Whether one of its recipes can be paid. */
    isAffordable: boolean;
}

/** The tab of a group of recipes. */
export class FaBaoFirstRender extends skinned(ItemRendererBase<RecipeGroup>, 'CompoundFirstRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.name ?? '';
        this.updateHint(this, this.data?.isAffordable === true, 0, 2);
    }
}
