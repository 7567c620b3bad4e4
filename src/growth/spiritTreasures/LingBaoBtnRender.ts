import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A recipe, and whether it can be made now. */
export interface RecipeButton {
    cfg: Row<'compound2'>;
    redshow: boolean;
}

/** The button of a recipe. */
export class LingBaoBtnRender extends skinned(ItemRendererBase<RecipeButton>, 'CompoundFirstRenderSkin') {
    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.cfg.name2 ?? '';
        this.updateHint(this, this.data?.redshow === true, 0, 2);
    }
}
