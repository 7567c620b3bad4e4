/*
 * Gallery scenes for the two gain windows.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';

export default windowScene('Gains', {
    'recharge card': () => void uim.show(UIType.RechargeCardPop, new UIData(98)),
    // Item 2 is left out of the window, which lists only 20 and 41.
    ingots: () => void uim.show(UIType.CurrencyGainPop, new UIData({ 20: 1288, 41: 300, 2: 5 })),
});
