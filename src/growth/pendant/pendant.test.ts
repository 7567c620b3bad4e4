/*
 * Drives the pendant window through its gallery scene and compares the messages that taps send, as
 * pairs of message number and content, with what the page shows afterwards.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { YuPeiPop } from './YuPeiPop';

const scene = await watchScene('YuPeiWindowPop');
const page = () => (uim.getUI(UIType.YuPeiWindowPop) as PopCommon).page as YuPeiPop;

it('shows the first box that is not taken, gives it once, and lets the player look at others', async () => {
    await scene.show('usual'); // 69 points, the first box is taken
    const { btn_get, btn_left, btn_right, img_got, txt_need } = page();
    expect([txt_need.text, scene.tap(btn_get)[0]]).toEqual(['30积分宝箱', [[56002, 2]]]);
    receive(56003, { rewardDrawList: [1, 2, 3] });
    scene.frame();
    // Box 4 needs 90 points and the player has 69, so it is shown but cannot be claimed.
    expect([txt_need.text, btn_get.enabled, gd.yupeiData.checkHint()]).toEqual(['90积分宝箱', false, false]);
    scene.tap(btn_left);
    expect([txt_need.text, img_got.visible]).toEqual(['60积分宝箱', true]);
    // More taps than there are boxes to the right: browse ignores a step to an id without a row,
    // so the last box stays.
    for (let i = 0; i < 4; i++) scene.tap(btn_right);
    expect(txt_need.text).toBe('120积分宝箱');
});

it('asks before a goal is finished for its price, and puts what is done last', async () => {
    await scene.show('usual');
    gd.yupeiData.setQuick(2);
    scene.frame();
    expect(scene.tap(page().btn_sure)[0]).toEqual([[56005, 2]]);
    // Confirming closes the prompt at once, without an answer; tasks 1 and 2 have reached their
    // targets and therefore stand last.
    expect([page().grp_quick.visible, page().list_task.cells.map(cell => (cell.data as { id: number }).id)]).toEqual([
        false,
        [3, 4, 5, 6, 1, 2],
    ]);
    expect(scene.tap(page().btn_up)[0]).toEqual([[56008]]);
});
