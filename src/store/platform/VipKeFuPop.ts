import { PopCommon } from '#ui/PopCommon';
import { VipKeFuPage } from './VipKeFuPage';

/** The operator's own service for those who have paid much. */
export class VipKeFuPop extends PopCommon {
    protected override readonly tabs = [{ title: '超级会员', page: VipKeFuPage }];
}
