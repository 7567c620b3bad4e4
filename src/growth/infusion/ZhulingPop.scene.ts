/*
 * Sets up the infusion window for the gallery at different levels of weapon and clothes, with iron
 * and player level as further choices.
 */
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const IRON = 1213;

const infusion =
    (weapon: number, clothes: number, iron = 12, level = 10): SceneState =>
    () => {
        becomeSmith({ [IRON]: iron });
        gd.player.level = level;
        // Fills the list of positions, without which checkHint would find none.
        gd.zhulingdata.sendLoginReq();
        // Positions that are not listed are at level 0.
        receive(237002, [
            { type: 1, level: weapon },
            { type: 5, level: clothes },
        ]);
        uim.show(UIType.ZhulingPop);
    };

export default windowScene('ZhulingPop', {
    usual: infusion(2, 1),
    'not begun': infusion(0, 0, 0, 5),
    'at the end': infusion(5, 5),
});
