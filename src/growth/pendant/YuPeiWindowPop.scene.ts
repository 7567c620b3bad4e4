/*
 * Builds gallery states of the pendant window by preparing a player, opening the window and then
 * feeding it the messages a server would send. The points are computed from the progress, so a
 * state stays consistent when its numbers change: the usual one gives 10 + 40 + 8 + 6 + 0 + 5 =
 * 69.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [JADE, GOLD, CHARM] = [1393, 499, 6];

/** How far each goal is, which boxes are taken, and the pendant's row. */
const day =
    (done: readonly number[], taken: number[], row: number, jade = 20): SceneState =>
    () => {
        becomeSmith({ [JADE]: jade, [GOLD]: 90_000, [CHARM]: 100 });
        const targets = [1, 40, 5, 10, 3, 15];
        const points = [10, 1, 4, 2, 5, 1];
        uim.show(UIType.YuPeiWindowPop);
        receive(56001, {
            dailyPoint: done.reduce((sum, times, at) => sum + times * (points[at] ?? 0), 0),
            dailyTaskInfoList: targets.map((target, at) => {
                // Goals left out of the list stand at 0; equal progress and hasDrawCount make a
                // reached goal count as paid.
                const progress = done[at] ?? 0;
                return { id: at + 1, target, progress, hasDrawCount: progress };
            }),
            dailyRewardDrawList: taken,
        });
        receive(56009, row);
    };

export default windowScene('YuPeiWindowPop', {
    usual: day([1, 40, 2, 3, 0, 5], [1], 4),
    'first day': day([1], [], 1, 0),
    'all done': day([1, 40, 5, 10, 3, 15], [1, 2, 3, 4, 5], 8),
    'in a hurry': place => {
        // The window has to be opened first, since the page's refr closes any prompt.
        void day([1, 12], [1], 4)(place);
        gd.yupeiData.setQuick(2);
    },
});
