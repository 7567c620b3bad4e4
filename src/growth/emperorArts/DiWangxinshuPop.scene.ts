/*
 * Stages the emperor window for the gallery and the tests. A state fills the purse, feeds in a
 * 271003 answer as if the server had sent it, and then opens the window, so the page finds its
 * data on first showing.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import type { DiWangxinshu } from './DiWangxinshu';
import type { DiWangxinshuPop } from './DiWangxinshuPop';

const [ORDER, GOLD] = [1007, 499];

/** Levels of the four arts and the two hearts. */
const arts =
    (levels: readonly number[], heart = 0, orders = 12, gold = 1500): SceneState =>
    () => {
        becomeSmith({ [ORDER]: orders, [GOLD]: gold });
        // The first four levels belong to type 1, the rest to type 2: index 4 becomes type 2,
        // subType 1, and index 5 subType 2.
        receive(
            271003,
            levels.map((level, at) => ({ type: at < 4 ? 1 : 2, subType: (at % 4) + 1, level })),
        );
        uim.show(UIType.DiWangxinshuPop);
        if (heart) uim.show(UIType.DwHeart, new UIData(heart));
    };

export default windowScene('DiWangxinshuPop', {
    usual: arts([4, 3, 2, 5, 1, 0]),
    'not begun': arts([], 0, 0),
    'at the end': arts([8, 8, 8, 8, 8, 8]),
    'long counts': arts([4, 3, 2, 5, 1, 0], 0, 12_345_678, 12_345_678),
    'a heart': arts([4, 3, 2, 5, 3, 0], 1),
    'what all levels bring': place => {
        void arts([4, 3, 2, 5, 1, 0])(place);
        // Comes last, because the page must exist and hides this panel whenever it is refreshed.
        ((uim.getUI(UIType.DiWangxinshuPop) as DiWangxinshuPop).page as DiWangxinshu).showSuits(true);
    },
});
