import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';

/** An artifact in a list. */
export class GoalVipRadioItem extends skinned(ItemRendererBase<{ drawing: number }>, 'GoalVipRadioItemSkin') {
    private readonly artifact = new UISceneEffectAnimation();

    protected override toInitDataBase(): void {
        this.artifact.dispose();
        if (this.data?.drawing) this.artifact.init(this.grp_effect, this.data.drawing);
    }

    protected override destroy(): void {
        this.artifact.dispose();
        super.destroy();
    }
}
