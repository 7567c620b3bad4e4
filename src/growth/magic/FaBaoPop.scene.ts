import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../shared/testRole';

const [GOLD, ORE, PELT, METAL, TURBAN] = [499, 1001, 1002, 1021, 1005];

const open =
    (held: Readonly<Record<number, number>>, ...recipe: number[]): SceneState =>
    () => {
        becomeSmith(held);
        uim.show(UIType.FaBaoPop, new UIData(undefined, 0, ...recipe));
    };

export default windowScene('FaBaoPop', {
    usual: open({ [GOLD]: 12_800, [ORE]: 34, [PELT]: 9, [METAL]: 1 }),
    'led to a recipe': open({ [GOLD]: 12_800, [METAL]: 8, [TURBAN]: 20 }, 2, 2),
    'nothing held': open({}),
});
