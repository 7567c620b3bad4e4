/*
 * Builds gallery states of the mount gear window from four worn grades, an amount of ore and a
 * mount, all set before the window is shown.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [ORE, GOLD] = [1001, 499];
const TIGER = 1502;

/** Grades of the four worn pieces; 0: none. */
const gear =
    (grades: readonly number[], ore = 60, mount = TIGER): SceneState =>
    () => {
        // Grade 1 at index 1 becomes position 312 with item 312001; grade 0 leaves the position
        // bare.
        const worn = grades.flatMap((grade, at) => (grade ? [[311 + at, (311 + at) * 1000 + grade]] : []));
        becomeSmith({ [ORE]: ore, [GOLD]: 90_000 }, Object.fromEntries(worn));
        receive(224002, { cfgId: 0, titleId: mount, exp: 0, suitLevel: 0 });
        uim.show(UIType.ZuoQiZhuangBeiPop);
    };

export default windowScene('ZuoQiZhuangBeiPop', {
    usual: gear([2, 1, 3, 2]),
    'nothing yet': gear([0, 0, 0, 0], 0, 0),
    'highest grade': gear([4, 4, 4, 4]),
});
