import { PopCommon } from '#ui/PopCommon';
import { JiXianStoreView } from './JiXianStoreView';
import { JiXianTiaoZhanView } from './JiXianTiaoZhanView';

/** The extreme challenge, and the store for what it brings. */
export class JiXianPop extends PopCommon {
    protected override readonly tabs = [
        { title: '极限挑战', page: JiXianTiaoZhanView },
        { title: '极限商城', page: JiXianStoreView },
    ];
}
