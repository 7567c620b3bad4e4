import { PopCommon } from '#ui/PopCommon';
import { LingBaoShenTong } from './LingBaoShenTong';

/** Sells the packs with divine powers. */
export class LingBaoShenTongPop extends PopCommon {
    protected override readonly tabs = [{ title: '神通', page: LingBaoShenTong }];
}
