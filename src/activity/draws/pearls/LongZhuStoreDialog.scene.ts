import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';
import { receiveBag, sampleItems } from '../../../bag/testItems';

export default windowScene('LongZhuStoreDialog', {
    usual: () => {
        gd.player.level = 8;
        receiveBag(sampleItems(30));
        uim.show(UIType.LongZhuStoreDialog);
    },
});
