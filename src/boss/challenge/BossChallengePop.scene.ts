import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { countRow, meetBosses } from './testBosses';

const [GUAN_HAI, HIS_ROW] = [1222, 722];

const open =
    (tab: number, level: number, grade = 0, row = 0): SceneState =>
    () => {
        meetBosses(level, { [GUAN_HAI]: 95, 1201: 90_000 }, [725]);
        uim.show(UIType.BossChallengePop, new UIData(undefined, tab, grade, row));
        countRow(row);
    };

export default windowScene('BossChallengePop', {
    'first leaders': open(0, 3),
    'strong leaders': open(0, 8, 2, HIS_ROW),
    welfare: open(1, 8),
    'other world': open(2, 10),
    atlas: open(3, 10),
});
