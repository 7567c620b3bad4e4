/*
 * Shows the two single pages of this folder in a window of their own: one goal in three states,
 * and a list of prizes. The prizes use a copied table row with another `param` and description, so
 * the table itself stays as it is.
 */
import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { inWindow, windowScene } from '#main/gallery';
import { tellGoals } from '../testGoals';
import { ActivityLevelAlthletics2 } from './ActivityLevelAlthletics2';
import { ActivityWangZheJiangShi } from './ActivityWangZheJiangShi';

const LEVELS = 1101;
const PRIZES = '3003#1007#2003|2002#1101#1001';
const ABOUT = '活动结束时，按战绩排名发放奖赏。<br>参与者亦有所得。';

/**
 * The progress is told inside the second function, just before the page's data is made, so each
 * scene sets its own standing.
 */
const challenge = (now: number, taken = 0) =>
    inWindow(
        () => new ActivityLevelAlthletics2(),
        () => {
            tellGoals({ [LEVELS]: [now, taken] });
            return new UIData(cm.activitys[LEVELS]);
        },
    );

export default windowScene('SingleGoals', {
    'not reached': challenge(1),
    reached: challenge(3),
    claimed: challenge(3, 1),
    prizes: inWindow(
        () => new ActivityWangZheJiangShi(),
        () => new UIData(row('activitys', { ...cm.activitys[LEVELS], param: PRIZES, description: ABOUT })),
    ),
});
