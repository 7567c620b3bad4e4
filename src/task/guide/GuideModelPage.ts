import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { markRead } from './manual';

/** The room that the effects share, and where each stands in its part. */
const [WIDTH, HEIGHT, FEET] = [606, 445, 400];

/** An effect, as wide as there is room for it. */
export class GuideModelItem extends ItemRendererBase<{ value: number; width: number }> {
    private readonly effect = new UISceneEffectAnimation();

    protected override toInitDataBase(): void {
        const { value = 0, width = 0 } = this.data ?? {};
        Object.assign(this, { width, height: HEIGHT });
        Object.assign(this.effect, { x: width / 2, y: FEET });
        this.effect.init(this, value);
    }

    protected override destroy(): void {
        this.effect.dispose();
    }
}

/** An entry of effects side by side. */
export class GuideModelPage extends skinned(UIBase, 'GuideModelPageSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_model.itemRenderer = GuideModelItem;
    }

    override refr(): void {
        super.refr();
        const entry = this.opd.data as Row<'zn'>;
        markRead(entry);
        const effects = String(entry.show).split('&').filter(Boolean).map(Number);
        const width = Math.floor(WIDTH / effects.length);
        this.list_model.items = effects.map(value => ({ value, width }));
    }
}
