/*
 * Lends the gallery three states of a login reward. Each tells the standing of goal 3001 first and
 * then opens the activity pop-up on group 3.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { tellGoals } from '../testGoals';

const GROUP = 3;
const LOGINS = 3001;

const open =
    (...standing: [now: number, taken?: number]) =>
    () => {
        tellGoals({ [LOGINS]: standing });
        uim.show(UIType.ActivityPop, new UIData(undefined, GROUP));
    };

export default windowScene('ActivityLoginRewardDay', {
    'first day': open(1),
    taken: open(3, 3),
    'last day': open(7, 6),
});
