import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { Group } from '#kit/Group';
import { tiles } from '#kit/layouts';
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { UIBase } from '#ui/UIBase';
import { markRead } from './manual';
import { hasItems, layOut } from './textWithItems';

/** Where an effect plays in its box; one is larger than the others. */
const FEET = { x: 140, y: 220 };
const LARGE = { effect: 10960, by: 100 };

/** An effect of an entry. */
export class GuidBothlItem extends Group {
    private readonly effect = new UISceneEffectAnimation();

    constructor(effectId: number) {
        super();
        Object.assign(this, { width: 280, height: 240 });
        const back = effectId === LARGE.effect ? LARGE.by : 0;
        Object.assign(this.effect, { x: FEET.x - back, y: FEET.y - back });
        this.effect.init(this, effectId);
        this.onDispose(() => this.effect.dispose());
    }
}

/** An entry of words and items, with effects below them. */
export class GuideBothPage extends skinned(UIBase, 'GuideBothPageSkin') {
    override refr(): void {
        super.refr();
        const entry = this.opd.data as Row<'zn'>;
        markRead(entry);
        if (!hasItems(entry.text)) {
            this.txt_desc.runs = Html.toEle(entry.text);
            return;
        }
        layOut(this.grp_txt, entry.text, { gap: entry.range, top: 0, width: this.txt_desc.width });
        const shown = this.grp_txt.addChild(new Group());
        shown.layout = tiles({ columns: 3, gapX: 0 }); // as many as the page is wide
        for (const effect of String(entry.show).split('&').filter(Boolean))
            shown.addChild(new GuidBothlItem(Number(effect)));
    }
}
