import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { DunPaiUpView } from './DunPaiUpView';

/** The ranks of shields. */
export class DunPaiPop extends PopCommon {
    protected override readonly tabs = [
        { title: '盾牌升阶', page: DunPaiUpView, hint: () => gd.shizhuangdunpaiup.duiPaiCostEnough() },
    ];
}
