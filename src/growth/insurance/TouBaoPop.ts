/*
 * Joins the two insurance pages in one window: tab 0 insures, tab 1 gives up.
 */
import { PopCommon } from '#ui/PopCommon';
import { QiBaoPanel } from './QiBaoPanel';
import { TouBaoPanel } from './TouBaoPanel';

/** Insurance of equipment. */
export class TouBaoPop extends PopCommon {
    protected override readonly tabs = [
        { title: '投保', page: TouBaoPanel },
        { title: '弃保', page: QiBaoPanel },
    ];
}
