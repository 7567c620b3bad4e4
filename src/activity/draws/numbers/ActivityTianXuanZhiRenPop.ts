import { PopCommon } from '#ui/PopCommon';
import { ActivityTianXuanNunber } from './ActivityTianXuanNunber';
import { ActivityTianXuanZhiRenBigReward } from './ActivityTianXuanZhiRenBigReward';

const title = '天选之子';

/** The player's own numbers, or the prizes with those who have won them. */
export class ActivityTianXuanZhiRenPop extends PopCommon {
    protected override readonly tabs = [
        { title, page: ActivityTianXuanNunber },
        { title, page: ActivityTianXuanZhiRenBigReward },
    ];

    /** Whoever opens it has chosen the page. */
    override showRadio(): void {
        super.showRadio();
        if (this.radioList) this.radioList.visible = false;
    }
}
