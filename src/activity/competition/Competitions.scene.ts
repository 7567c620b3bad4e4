/*
 * Defines two scenes that open the activity window at a chosen competition with made-up progress.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { tellGoals } from '../testGoals';

const OPENING = 1;
const [LEVELS, REBELS] = [1101, 1102];

const open =
    (activityId: number, standing: [now: number, taken?: number]): (() => void) =>
    () => {
        // The standing is told before the window opens, so that its first drawing already finds
        // it.
        tellGoals({ [activityId]: standing });
        uim.show(UIType.ActivityPop, new UIData(undefined, OPENING, activityId));
    };

export default windowScene('Competitions', {
    levels: open(LEVELS, [7, 1]),
    rebels: open(REBELS, [72, 1]),
});
