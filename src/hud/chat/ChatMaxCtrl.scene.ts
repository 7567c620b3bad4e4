/*
 * Sets up the desktop chat for the gallery in three states: low, high, and with a private talk
 * begun. The last one builds on the low one.
 */
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Group } from '#kit/Group';
import { windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { PERSON_ACTIONS } from '#ui/people/personActions';
import { fill } from '../main/Hud.scene';
import { chatter } from './H5ChatmaxCtrl.scene';

const open =
    (isHigh: boolean) =>
    (place: Group): void => {
        fill(place);
        Capability.mobileUI = false;
        // Set before the window is shown, since it reads this flag for its height while it is
        // being filled.
        gd.chat.chatHeighterBool = isHigh;
        chatter();
        uim.show(UIType.ChatMaxCtrl);
    };

export default windowScene('ChatMaxCtrl', {
    low: open(false),
    high: open(true),
    'to somebody'(place) {
        open(false)(place);
        PERSON_ACTIONS.私聊({ uid: Long.createLongFromNumber(77), name: '马玉环' });
    },
});
