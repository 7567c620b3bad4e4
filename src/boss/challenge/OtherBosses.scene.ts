import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { meetBosses } from './testBosses';

const open =
    (uiType: number): SceneState =>
    () => {
        meetBosses(8);
        uim.show(uiType);
    };

export default windowScene('OtherBosses', {
    'notice board': open(UIType.BossChallengePop2),
    tombs: open(UIType.BossChallengePop3),
    'five elements': open(UIType.BossWuXingPop),
});
