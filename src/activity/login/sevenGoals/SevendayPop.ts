/*
 * Wraps the page of daily goals as the single tab of a pop-up, with a hint that is asked of
 * gd.task.
 */
import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { SevenDayGoal } from './SevenDayGoal';

/** Goals for the first seven days. */
export class SevendayPop extends PopCommon {
    protected override readonly tabs = [
        { title: '七日目标', page: SevenDayGoal, hint: () => gd.task.upAllSevenTaskState() },
    ];
}
