/*
 * Registers four gallery states of the map window. Three of them open the whole window; the last
 * puts a single panel into a window frame.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { inWindow, windowScene } from '#main/gallery';
import { meetBosses } from '../challenge/testBosses';
import { LingBaoShangGuMapPanel } from './LingBaoShangGuMapPanel';

const open =
    (level: number): SceneState =>
    () => {
        // The bosses come first, since the window picks its tab while it is being built.
        meetBosses(level);
        uim.show(UIType.LingBaoMapPop);
    };

export default windowScene('LingBaoMapPop', {
    realms: open(4),
    trials: open(8),
    'dice king': open(10),
    'forbidden land': (place => {
        meetBosses(9);
        return inWindow(() => new LingBaoShangGuMapPanel())(place);
    }) satisfies SceneState,
});
