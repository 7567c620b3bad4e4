import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';

/** Tempering: divine might, the book of cards, and those who guard them. */
export class CuiTiTuLuPop extends PopCommon {
    protected override readonly tabs = [
        { title: '混沌', page: 'ShenWeiPanel', hint: () => gd.shenwei.checkRed() },
        { title: '图录', page: 'TuLuInfo', hint: () => gd.tulu.checkCangBaoGeHint() },
        { title: '挑战', page: 'BossShenWeiPanel' },
    ];
}
