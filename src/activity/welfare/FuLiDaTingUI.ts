import { gd } from '#core/gd';
import { ActiveButtonUtil } from '../buttons/ActiveButtonUtil';
import { ActivityPopCommon } from '../framework/ActivityPopCommon';

const WELFARE = 2;

/** The welfare hall. Tabs whose pages are still to come are left out. */
export class FuLiDaTingUI extends ActivityPopCommon {
    protected override readonly tabs = [
        { title: '福利', hint: () => ActiveButtonUtil.checkAcitvityAngler(WELFARE) === true },
        null,
        { title: '指南', page: 'GuidePanel', hint: () => gd.yupeiData.checkZnHint() },
        null,
        { title: '周常', page: 'WeekTaskView', hint: () => gd.weektask.checkAllHint() },
    ];
}
