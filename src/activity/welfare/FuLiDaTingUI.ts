import { gd } from '#core/gd';
import { ActiveButtonUtil } from '../buttons/ActiveButtonUtil';
import { ActivityPopCommon } from '../framework/ActivityPopCommon';

const WELFARE = 2;

/** The welfare hall: activities that never end, and what to do each day and week. */
export class FuLiDaTingUI extends ActivityPopCommon {
    protected override readonly tabs = [
        { title: '福利', hint: () => ActiveButtonUtil.checkAcitvityAngler(WELFARE) === true },
        { title: '目标', page: 'YuPeiPop', hint: () => gd.yupeiData.checkAllHint() },
        { title: '指南', page: 'GuidePanel', hint: () => gd.yupeiData.checkZnHint() },
        { title: '活动', page: 'DailyActivity' },
        { title: '周常', page: 'WeekTaskView', hint: () => gd.weektask.checkAllHint() },
    ];
}
