/*
 * Opens the sect skill window in three states. Each sets up the player with a number of books and
 * receives the learned levels before the window is shown, so that its first drawing already finds
 * them.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const BOOK = 1151;

/** `learned`: rows of the levels that are known. */
const open =
    (books: number, ...learned: number[]): SceneState =>
    () => {
        becomeSmith({ [BOOK]: books });
        receive(246002, learned);
        uim.show(UIType.MenPaiSkillPop);
    };

export default windowScene('MenPaiSkillPop', {
    usual: open(9, 104, 202, 303),
    'nothing learned': open(0),
    'at the end': open(9, 110),
});
