import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const opened =
    (window: number, products: string[], data?: UIData): SceneState =>
    () => {
        becomeSmith({});
        receive(8072, products);
        uim.show(window, data);
        receive(289004, { setType: ['200001#1'], setPatrolMap: ['4001#5001', '4002#5003'] });
    };

export default windowScene('Patrol', {
    'not bought': opened(UIType.AutoPatrolPop, []),
    route: opened(UIType.AutoPatrolPop, ['350#1']),
    places: opened(UIType.AutoPatrolDialog, ['350#1'], new UIData({ cfgId: 4001, xunhangId: 5001 })),
    perks: opened(UIType.TequanPop, []),
});
