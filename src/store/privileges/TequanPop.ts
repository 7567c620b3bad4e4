import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { mojinTequan } from './mojinTequan';

/** Perks that are sold for money. */
export class TequanPop extends PopCommon {
    protected override readonly tabs = [{ title: '专属特权', page: mojinTequan }];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.angler, gd.shenbinggaizao);
    }
}
