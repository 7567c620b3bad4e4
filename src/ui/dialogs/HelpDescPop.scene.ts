/*
 * Shows the help window twice, with a text looked up by id and with fourteen numbered rules passed
 * in directly.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

const RULES = Array.from({ length: 14 }, (_, at) => `${at + 1}、每日护送次数有限，护送途中请勿远离镖车。`).join('<br>');

export default windowScene('HelpDescPop', {
    short: () => void uim.show(UIType.HelpDescPop, new UIData(1198)),
    // Id 0 makes the window take its first argument as the text.
    long: () => void uim.show(UIType.HelpDescPop, new UIData(0, RULES)),
});
