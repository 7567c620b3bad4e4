import { cm } from '#core/cm';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { ActivitySBK } from './ActivitySBK';
import { ShaChengJuanXianPanel } from './ShaChengJuanXianPanel';

const CASTLE = 505;

/** The castle, and the donations for it. */
export class ShaChengJuanXianPop extends PopCommon {
    protected override readonly tabs = [
        { title: '王城捐献', page: ShaChengJuanXianPanel },
        { title: '王城', page: ActivitySBK, data: () => new UIData(cm.activitys[CASTLE]) },
    ];

    /** Some links name the tab in their third argument. */
    protected override chooseTab(): number {
        return Number(this.opd.args[2]) || super.chooseTab();
    }
}
