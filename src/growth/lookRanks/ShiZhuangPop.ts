import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { ShiZhuangUpView } from './ShiZhuangUpView';

/** The ranks of fashion. */
export class ShiZhuangPop extends PopCommon {
    protected override readonly tabs = [
        { title: '时装升阶', page: ShiZhuangUpView, hint: () => gd.shizhuangdunpaiup.shiZhuangCostEnough() },
    ];
}
