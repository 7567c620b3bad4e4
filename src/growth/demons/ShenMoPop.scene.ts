/*
 * Sets up gallery states for forging: stocks the bag, feeds in a 248002 message, then opens the
 * window.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [CRYSTAL, CHARM] = [1591, 1011];

const forge =
    (levels: readonly number[], suit: number, crystals = 60): SceneState =>
    () => {
        becomeSmith({ [CRYSTAL]: crystals, [CHARM]: 5 });
        // Ids follow 1000 × type + level: the third entry at level 5 becomes 3005.
        const beans = levels.map((level, at) => ({ configId: 1000 * (at + 1) + level, type: at + 1, level }));
        receive(248002, { shenMoSuitConfigId: suit, shenMoDuanTiBeanList: beans });
        uim.show(UIType.ShenMoPop);
    };

/**
 * The suit id is given by hand and is not derived from the levels, so keep the two in step.
 */
export default windowScene('ShenMoPop', {
    usual: forge([7, 4, 5, 4, 4, 6], 102),
    'not begun': forge([], 100, 0),
    'at the end': forge([20, 20, 20, 20, 20, 20], 110),
});
