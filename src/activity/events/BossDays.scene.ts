import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, tellGoals } from '../testGoals';

const GROUP = 56;
const [WELFARE, ENDLESS] = [56031, 56032];

/** `level`: the player's, which decides which ways are open. */
const open =
    (id: number, level = 8): (() => void) =>
    () => {
        becomeSmith({ 2: 300 });
        gd.player.level = level;
        tellGoals({ [WELFARE]: [9, 1], [ENDLESS]: [9, 0] });
        uim.show(UIType.ActivityPop, new UIData(undefined, GROUP, id));
    };

export default windowScene('BossDays', {
    'at noon': open(56001),
    holidays: open(56002),
    'a weekend': openActivity(100200, {
        row: { id: 200_288, name: '周末首领', description: '周末首领现世，击败必有所获。', param: '2#100&1152#5' },
    }),
    'red packets': open(56003),
    feast: open(56004),
    'first feast': open(56005),
    realm: open(56006, 5),
    carnival: open(56007, 5),
    rings: open(56008),
    'strange beasts': open(56009),
    treasures: open(56010),
    welfare: open(WELFARE),
    endless: open(ENDLESS),
});
