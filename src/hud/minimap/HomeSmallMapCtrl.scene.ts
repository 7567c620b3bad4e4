/*
 * Shows the small map in two scenes: one as filled by default, one on map 103 with the safe flag
 * cleared before the window opens.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';
import { fill } from '../main/Hud.scene';

export default windowScene('HomeSmallMapCtrl', {
    town: place => {
        fill(place);
        uim.show(UIType.HomeSmallMapCtrl);
    },
    danger: place => {
        fill(place, 103);
        gd.arpgInst.issafe = false;
        uim.show(UIType.HomeSmallMapCtrl);
    },
});
