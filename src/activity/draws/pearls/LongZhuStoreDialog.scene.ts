/*
 * Sets up two gallery states of the exchange window, one with an ordinary bag and one with
 * eight-digit counts.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../../tests/harness/smith';
import { receiveBag, sampleItems } from '../../../bag/testItems';

export default windowScene('LongZhuStoreDialog', {
    usual: () => {
        // Level and bag come before the window, which reads its recipes as it opens.
        gd.player.level = 8;
        receiveBag(sampleItems(30));
        uim.show(UIType.LongZhuStoreDialog);
    },
    'long counts': () => {
        becomeSmith({ 499: 12_345_678, 1202: 12_345_678, 3022812: 12_345_678 });
        uim.show(UIType.LongZhuStoreDialog);
    },
});
