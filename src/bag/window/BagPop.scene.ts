import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';
import { receiveBag, sampleItems } from '../testItems';

export default windowScene('BagPop', {
    empty: () => {
        receiveBag([]);
        uim.show(UIType.BagPop);
    },
    full: () => {
        receiveBag(sampleItems(48));
        uim.show(UIType.BagPop);
    },
    'some cells locked': () => {
        receiveBag(sampleItems(20), 40);
        uim.show(UIType.BagPop);
    },
});
