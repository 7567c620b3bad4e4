import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { suitText } from '../shared/suitText';

const PLACE = { x: 430, y: 60 };
/** The tap that opens it must not close it. */
const AFTER = 50;
const [NAME, ACTIVE] = [15960320, 15139715];
const IDLE = TextStyle.plain;

/** What the levels of ring and footprints bring together, now and next. */
export class ZhenFaTaoZhuangTip extends skinned(UIBase, 'ZhenFaTaoZhuangTipSkin') {
    /** Shows it on a page until that is tapped. */
    static openOn(page: UIBase): void {
        if (page.children.some(child => child instanceof ZhenFaTaoZhuangTip)) return;
        const tip = page.addChild(Object.assign(new ZhenFaTaoZhuangTip(), PLACE));
        tip.show();
        tip.later(AFTER, () => tip.hold(page.onTap(() => tip.closeUI())));
    }

    override refr(): void {
        super.refr();
        const { suitLevel } = gd.zhenfa;
        this.txt_now.runs = Html.toEle(textOf(suitLevel, true));
        this.txt_next.runs = Html.toEle(textOf(suitLevel + 1, false));
        for (const label of [this.txt_now, this.txt_next]) label.visible = label.includeInLayout = label.text !== '';
    }
}

/** One suit; '' when there is none of this level. */
function textOf(level: number, isActive: boolean): string {
    const suit = cm.fazhenSuit[level];
    if (!suit) return '';
    const needed = readNumbers(suit.fazhenSuit);
    const reached = [gd.zhenfa.getZuJiLevel(), gd.zhenfa.getZHenFaLevel()];
    const parts = suit.posName.split('#').map((name, at) => ({
        name,
        isMet: (reached[at] ?? 0) >= (needed[at] ?? 0),
    }));
    const [met, idle] = [getCol(TextStyle.good), getCol(IDLE)];
    return suitText([{ name: suit.name, isActive, parts, attribute: suit.attr }], {
        name: NAME,
        state: [ACTIVE, idle],
        parts: [met, idle],
        gains: [met, idle],
    });
}
