/*
 * Scenes that show the plain tips through the shared manager: a short text, a long one near the
 * upper right corner, a set's attributes and a skill.
 */
import { Html } from '#core/Html';
import { windowScene } from '#main/gallery';
import { TipKind, TipsManager } from './TipsManager';

const tips = TipsManager.Instance;
const POEM = '滚滚长江东逝水，浪花淘尽英雄。是非成败转头空，青山依旧在，几度夕阳红。';

export default windowScene('Tips', {
    text: () => tips.showTips(TipKind.text, '背包已满，请及时清理。', 3, 500, 400),
    'long text at the edge': () => tips.showTips(TipKind.text, `${POEM}<br>${POEM}`, 3, 1260, 40),
    attributes: () => {
        const [title, ...blocks] = [
            '青龙套装(2/4)',
            '青龙偃月刀<br>青龙战甲',
            '攻击 +120<br>生命值 +3500',
            '集齐四件后激活',
        ];
        // The first entry becomes the title, the other three the texts below it.
        tips.showTips(TipKind.attributes, [Html.str(title, Html.New105), ...blocks], 3, 600, 500);
    },
    skill: () => tips.showTips(TipKind.skill, 11031, undefined, 600, 500),
});
