/*
 * Shows HomeUIVirtual in two states; the walking one sets autoMoveStep on the map before the
 * window opens.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';

const open = () => void uim.show(UIType.HomeUIVirtual);

export default windowScene('HomeUIVirtual', {
    run: open,
    walk: () => {
        gd.map.autoMoveStep = 1;
        open();
    },
});
