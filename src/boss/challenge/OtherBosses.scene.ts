import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { countRow, meetBosses } from './testBosses';

const GUAN_HAI = 722;

const open =
    (uiType: number, row = 0): SceneState =>
    () => {
        meetBosses(8);
        uim.show(uiType, new UIData(undefined, 0, row));
        countRow(row);
    };

export default windowScene('OtherBosses', {
    'notice board': open(UIType.BossChallengePop2),
    tombs: open(UIType.BossChallengePop3),
    'five elements': open(UIType.BossWuXingPop),
    levels: open(UIType.BossShouLingPop, GUAN_HAI),
    grades: open(UIType.BossZhizunPop, GUAN_HAI),
});
