/*
 * Sets up the signature window in three states for the gallery, from the gear that is worn, the
 * signatures that may be used and those already put on.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith, SET } from '../../../tests/harness/smith';

const [WEAPON, FIRST, SECOND] = [1, 1, 2];

const open =
    (
        worn: Readonly<Record<number, number>>,
        active: number[],
        put: Readonly<Record<number, number>> = {},
    ): SceneState =>
    () => {
        // Gear and record are set before the window opens, so its first drawing already has them.
        becomeSmith({}, worn);
        gd.qianming.sendLoginReq();
        receive(279005, {
            beanList: Object.entries(put).map(([index, fashionId]) => ({ index: Number(index), fashionId })),
            activiedList: active,
        });
        uim.show(UIType.QianMingPop);
    };

/**
 * In the usual state the second signature is on position 1 and the first is on none, so there is
 * something left to put on.
 */
export default windowScene('QianMingPop', {
    usual: open(SET, [FIRST, SECOND], { [WEAPON]: SECOND }),
    'none yet': open(SET, []),
    'nothing worn': open({}, [FIRST]),
});
