/*
 * Shows the window of the day's kills in two states: some kills, and doubled with both automatic
 * options unlocked.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../../tests/harness/smith';
import { tellGoals } from '../../testGoals';

const [KILLS, CARD] = [200188, 3421];

const open = (kills: number, taken: number, muti: number, unlocked: number) => () => {
    // Cards are given where kills aren't doubled, as the page hides its use button otherwise.
    becomeSmith(muti > 1 ? {} : { [CARD]: 2 });
    tellGoals({ [KILLS]: [kills, taken] });
    receive(4275, { muti, autoReward: unlocked, autoReset: unlocked });
    uim.show(UIType.ActivityChaojifuliPop);
};

export default windowScene('ActivityChaojifuliPop', {
    'some kills': open(72, 1, 1, 0),
    doubled: open(150, 4, 2, 1),
});
