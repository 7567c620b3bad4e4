import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [GOLD, IRON] = [499, 1213];
const POSITIONS = [330, 331, 332, 333, 334, 335];
const WORN = { 330: 113301, 331: 113311, 332: 113321, 334: 113341 };

const resonating =
    (levels: readonly number[], worn: Readonly<Record<number, number>> = WORN): SceneState =>
    () => {
        becomeSmith({ [GOLD]: 9000, [IRON]: 9 }, worn);
        receive(267001, {
            totalLevel: 0,
            remouldBeanList: POSITIONS.map((pos, at) => ({ pos, level: levels[at] ?? 0, extraProbability: 0 })),
        });
        uim.show(UIType.TianGongPop, new UIData());
    };

const CONVERSION = 3;
const converting = (): void => {
    becomeSmith({ [GOLD]: 9000, 1401: 4, 1411: 2, 1421: 1 }, WORN);
    uim.show(UIType.TianGongPop, new UIData(undefined, CONVERSION));
};

export default windowScene('TianGongPop', {
    resonance: resonating([3, 1, 10, 2, 4, 1]),
    conversion: converting,
    'nothing worn': resonating([], {}),
});
