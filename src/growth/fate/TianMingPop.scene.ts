/*
 * Builds the gallery's states of the fate window. Each state first sets what the player holds,
 * then feeds in the server's answer through receive, and only then shows the window, so that it
 * opens on data that is already there.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [SAND, GOLD] = [1221, 499];
const RICH = { [SAND]: 30, [GOLD]: 2000 };

/** `levels`: of the six stars. */
const fate =
    (suitConfigId: number, levels: readonly number[], held: Readonly<Record<number, number>> = RICH): SceneState =>
    () => {
        becomeSmith(held);
        // The place in the list gives the star's type: [4, 3] becomes type 1 at level 4 and type 2
        // at level 3.
        receive(259008, { suitConfigId, fateBeanList: levels.map((level, at) => ({ type: at + 1, level })) });
        uim.show(UIType.TianMingPop);
    };

const stick =
    (configId: number, surplusCount: number): SceneState =>
    () => {
        becomeSmith(RICH);
        gd.chouqian.ChouQianPanTick = false;
        receive(259007, { configId, surplusCount, surplusBuyCount: 5 });
        // The 1 is what TianMingPop reads from args[1] to open the tab of the sticks.
        uim.show(UIType.TianMingPop, new UIData(undefined, 0, 1));
    };

export default windowScene('TianMingPop', {
    fate: fate(3, [4, 3, 5, 2, 1, 0]),
    unlit: fate(1, [], { [GOLD]: 20 }),
    full: fate(6, [10, 10, 10, 10, 10, 10]),
    'to draw': stick(0, 3),
    'lesser stick': stick(4, 2),
    'best stick': stick(6, 0),
});
