import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';

/** The welfare hall. Tabs whose pages are still to come are left out. */
export class FuLiDaTingUI extends PopCommon {
    protected override readonly tabs = [
        null,
        null,
        null,
        null,
        { title: '周常', page: 'WeekTaskView', hint: () => gd.weektask.checkAllHint() },
    ];
}
