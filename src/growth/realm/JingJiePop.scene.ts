/*
 * Sets up the realm window at its beginning, middle and end: the player is equipped first, then
 * the level is received, and the window opens last to draw both.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';

const RICH = { 499: 9000, 96: 30 };

const realm =
    (level: number, held: Readonly<Record<number, number>> = RICH): SceneState =>
    () => {
        becomeSmith(held);
        receive(8066, level);
        uim.show(UIType.JingJiePop);
    };

export default windowScene('JingJiePop', { 'not begun': realm(0, {}), usual: realm(8), 'at the end': realm(20) });
