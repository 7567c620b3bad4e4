/*
 * Drives the JingJiePop window through named scene states and checks what its page shows and what
 * a tap on its button leads to. The tests share one scene, so each begins by showing the state it
 * needs. A tap answers with the requests sent at index 0 and the messages at index 1.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { JingJieStarItem } from './JingJieStarItem';
import type { JingjiePanel } from './JingjiePanel';

const scene = await watchScene('JingJiePop');
const page = () => (uim.getUI(UIType.JingJiePop) as PopCommon).page as JingjiePanel;
const lit = (): boolean[] => page().list_star.cells.map(star => (star as JingJieStarItem).img_on.visible);

it('lights a star for each step within a realm', async () => {
    await scene.show('usual'); // the third step of the second realm
    expect([lit(), page().img_title.source]).toEqual([[true, true, true, false, false], 'yh_word_title_2']);
    await scene.show('not begun');
    expect([lit(), page().txt_none.visible]).toEqual([[false, false, false, false, false], true]);
});

it('asks for the next step when it can be paid, and ends at the last one', async () => {
    await scene.show('usual');
    expect(scene.tap(page().btn_up)[0]).toEqual([[8065]]);
    // With these holdings the same button brings the shortage message. The dialog is hidden again
    // before the next state is shown.
    becomeSmith({ 499: 9000, 96: 10 });
    expect(scene.tap(page().btn_up)[1]).toEqual(['境界丹不足']);
    uim.hide(UIType.ZWayGetDialog);
    await scene.show('at the end');
    expect([page().grp_up.visible, page().txt_max.visible]).toEqual([false, true]);
});
