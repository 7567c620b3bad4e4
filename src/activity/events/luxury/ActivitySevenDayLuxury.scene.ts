/*
 * Shows the seven-day window with three goals claimed, the fourth ready to claim and the last
 * three not reached.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { tellGoals } from '../../testGoals';

const LUXURY = 58_011;
const GOALS = [30, 50, 80, 100, 130, 160, 200];

export default windowScene('ActivitySevenDayLuxury', {
    'the fourth day': () => {
        tellGoals({}, 4);
        // Indexes 0 to 2 get state 2, index 3 gets 1 and the rest 0, so one picture holds all
        // three looks of a day. The window is shown after this, so its first drawing finds the
        // goals.
        receive(
            4106,
            GOALS.map((total, at) => ({
                activityId: LUXURY,
                day: at + 1,
                group: 1,
                goalBean: {
                    goal: at + 1,
                    goalType: 1,
                    rewardState: at < 3 ? 2 : at === 3 ? 1 : 0,
                    rewardState2: 0,
                    leftCount: 0,
                    now: at < 4 ? total : 0,
                    total,
                },
            })),
        );
        receive(4109, [1]);
        uim.show(UIType.ActivitySevenDayLuxury);
    },
});
