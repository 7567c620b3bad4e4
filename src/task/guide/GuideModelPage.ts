import type { Row } from '#core/tables/Row';
import { vertical } from '#kit/layouts';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { markRead } from './manual';
import { layOut } from './textWithItems';

/** The room that the effects share, and where each stands in its part. */
const [WIDTH, HEIGHT, FEET] = [606, 445, 400];
/** Beside the words for one. */
const MARGIN = 8;

interface Entry {
    value: number;
    width: number;
    text: string;
}

/** An effect, as wide as there is room for it, and what it means. */
export class GuideModelItem extends skinned(ItemRendererBase<Entry>, 'GuideModelPageSkin.list_model') {
    private readonly effect = new UISceneEffectAnimation();

    protected override toInitDataBase(): void {
        const { value = 0, width = 0, text = '' } = this.data ?? {};
        Object.assign(this, { width, height: HEIGHT });
        Object.assign(this.effect, { x: width / 2, y: FEET });
        this.effect.init(this, value);
        layOut(this.grp_txt, text, { gap: 0, top: 0, width: width - 2 * MARGIN });
        this.grp_txt.layout = vertical({ align: 'center' });
    }

    protected override destroy(): void {
        this.effect.dispose();
    }
}

/** An entry of effects side by side; "|" stands between the words for each. */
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
        const texts = entry.text.split('|');
        this.list_model.items = effects.map((value, at) => ({ value, width, text: texts[at] ?? '' }));
    }
}
