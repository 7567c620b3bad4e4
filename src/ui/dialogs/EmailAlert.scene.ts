/*
 * Opens the mailbox reminder with select 1 and 2; the words stay the same, and only 2 gets the bad
 * style.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

export default windowScene('EmailAlert', {
    'nearly full': () => void uim.show(UIType.EmailAlert, new UIData({ select: 1 })),
    full: () => void uim.show(UIType.EmailAlert, new UIData({ select: 2 })),
});
