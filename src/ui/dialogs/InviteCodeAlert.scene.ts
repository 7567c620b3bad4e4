/*
 * Opens the invitation window in the gallery, with and without setting a code first.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { windowScene } from '#main/gallery';

export default windowScene('InviteCodeAlert', {
    waiting: () => void uim.show(UIType.InviteCodeAlert),
    'with its code': () => {
        // Set before opening, because the window reads it in `refr`.
        gd.fuli.inviteCode = 'SG8A7K2M';
        uim.show(UIType.InviteCodeAlert);
    },
});
