/*
 * Offers two gallery states, which show the gems as items and as pieces of equipment.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';

export default windowScene('BaoshiYulanAlert', {
    all: () => void uim.show(UIType.BaoshiYulanAlert),
    'as pieces': () => void uim.show(UIType.BaoshiPreviewPop),
});
