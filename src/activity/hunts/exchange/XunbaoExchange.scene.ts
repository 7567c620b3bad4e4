import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../../tests/harness/smith';

/** A hunt of the sample world; its type has the same number. */
const HUNT = 54004;

const open = (uiType: number, data: number) => (): void => {
    becomeSmith({ 3022812: 6, 1201: 20 });
    uim.show(uiType, new UIData(data));
};

export default windowScene('XunbaoExchange', {
    offers: open(UIType.XunbaoDuiHuanPop, HUNT),
    chances: open(UIType.XunbaoGailvPop, HUNT),
    'no offers': open(UIType.XunbaoDuiHuanPop, 0),
});
