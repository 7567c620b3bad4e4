/*
 * Sets up gallery states for the chaos windows. Each state stocks the bag, feeds in a 243001
 * message with the levels, and only then opens a window, so the window finds its data in place.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [SOURCE, GOLD] = [1211, 499];

/** Levels of the chaos and its powers; `window` and `type`: what is opened above it. */
const chaos =
    (levels: readonly number[], source = 30, window = 0, type = 0): SceneState =>
    () => {
        becomeSmith({ [SOURCE]: source, [GOLD]: 90_000 });
        // The position gives the type: [5, 5] makes type 1 and type 2 level 5, and types left out
        // count as level 0.
        const beans = levels.map((level, at) => ({ type: at + 1, level, cfgId: level }));
        receive(243001, { yaZhiLevel: 0, desc: '混沌初开，清浊自分。已凝聚灵力16层。', beans });
        if (window) uim.show(window, new UIData(type));
        else uim.show(UIType.CuiTiTuLuPop);
    };

/**
 * Chaos is at 3; types 5 and 8 are at 0 and show the idle text.
 */
const USUAL = [3, 2, 1, 4, 0, 2, 3, 0];

export default windowScene('ShenWeiPanel', {
    usual: chaos(USUAL),
    'not begun': chaos([], 0),
    'at the end': chaos([5, 5, 5, 5, 5, 5, 5, 5]),
    'a power': chaos(USUAL, 30, UIType.ShenWeiLvUpPop, 2),
    'a power at its end': chaos([5, 5], 30, UIType.ShenWeiLvUpPop, 2),
    'the dark power': chaos(USUAL, 0, UIType.ShenWeiUpPop, 7),
});
