/*
 * Registers a gallery scene: sample chat first, then the lower bar, because the strip takes its x
 * from that bar.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';
import { fill } from '../main/Hud.scene';
import { chatter } from './H5ChatmaxCtrl.scene';

export default windowScene('ChatMinCtrl', {
    full: place => {
        fill(place);
        chatter();
        uim.show(UIType.H5HomeUIDownCtrl);
        uim.show(UIType.ChatMinCtrl);
    },
});
