import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [TURBAN, GOLD] = [1005, 499];

/** `steps`: how many stars both have gained. */
const ranks =
    (window: number, steps: number, turbans = 30): SceneState =>
    () => {
        becomeSmith({ [TURBAN]: turbans, [GOLD]: 90_000 });
        receive(
            253003,
            [1, 2].map(type => ({ type, cfgId: 100_000 * type + 1 + steps })),
        );
        uim.show(window);
    };

export default windowScene('ShiZhuangPop', {
    usual: ranks(UIType.ShiZhuangPop, 8),
    'no rank': ranks(UIType.ShiZhuangPop, 0, 0),
    'highest rank': ranks(UIType.ShiZhuangPop, 15),
    shield: ranks(UIType.DunPaiPop, 3),
});
