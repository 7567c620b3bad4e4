import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const [GOLD, BRACERS, BELT, BOOTS] = [499, 1031, 1032, 1033];

const open =
    (held: Readonly<Record<number, number>>): SceneState =>
    () => {
        becomeSmith(held);
        uim.show(UIType.CloudTraderPop);
    };

export default windowScene('CloudTraderPop', {
    usual: open({ [GOLD]: 1200, [BRACERS]: 1, [BELT]: 1, [BOOTS]: 1 }),
    empty: open({}),
});
