/*
 * Tests the two mount pages through their gallery scenes: raising a mount in one window and making
 * its gear in the other. Both scenes are prepared once, and taps are checked by the messages sent
 * and by what the page then shows.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import { mountSuitText } from './mountGear';
import type { ZuoQiUpView } from './ZuoQiUpView';
import type { ZuoQiZhuangBeiPanel } from './ZuoQiZhuangBeiPanel';

const raising = await watchScene('GuanZhiPop');
const forging = await watchScene('ZuoQiZhuangBeiPop');
/**
 * The caller names the page type; the cast does not check it at run time.
 */
const pageOf = <P>(window: number): P => (uim.getUI(window) as PopCommon).page as P;

it('shows the looks up to the next stage, and raises the best mount', async () => {
    await raising.show('mount'); // the second star of the second stage
    const { btn_left, btn_right, btn_up, grp_stars, img_name, img_star3 } = pageOf<ZuoQiUpView>(UIType.GuanZhiPop);
    expect(raising.tap(btn_up)[0]).toEqual([[31019, 1503, 1]]);
    raising.tap(btn_right);
    // One step right from stage 2 reaches stage 3, the last look offered, with its stars unlit.
    expect([img_name.source, img_star3.source, btn_right.visible]).toEqual([
        'word_mount_3',
        'zq_tool_icon_stars_0',
        false,
    ]);
    // Two steps left lead from index 2 to index 0, where the stars and the left button are hidden.
    for (let i = 0; i < 2; i++) raising.tap(btn_left);
    expect([img_name.source, grp_stars.visible, btn_left.visible]).toEqual(['word_mount_1', false, false]);
    becomeSmith({});
    expect(raising.tap(btn_up)).toEqual([[], ['道具不足']]);
});

it('makes the next grade of the chosen piece, and tells of suits by worn pieces alone', async () => {
    await forging.show('usual'); // 2, 1, 3, 2
    const page = pageOf<ZuoQiZhuangBeiPanel>(UIType.ZuoQiZhuangBeiPop);
    // The first cell is selected without a tap; its piece has grade 2, so the recipe makes grade
    // 3.
    expect(forging.tap(page.btn_up)[0]).toEqual([[31003, 311003, 1, 0]]);
    // The lowest worn grade is 1, so the first suit is active and the second is not.
    expect(mountSuitText()).toMatch(/粗制马具.*已激活.*精制马具.*未激活/s);
    const whip = page.list_item1.getCell(1);
    if (!whip) throw new Error('There is no whip');
    forging.tap(whip);
    // Lets the redraw that the tap asked for happen before the names are read.
    forging.frame();
    expect([page.txt_cur_name.text, page.txt_next_name.text]).toEqual(['当前装备：粗制马鞭', '下级装备：精制马鞭']);
    await forging.show('highest grade');
    const { btn_up, grp_none } = pageOf<ZuoQiZhuangBeiPanel>(UIType.ZuoQiZhuangBeiPop);
    expect([btn_up.visible, grp_none.visible]).toEqual([false, false]);
    await forging.show('nothing yet');
    expect(pageOf<ZuoQiZhuangBeiPanel>(UIType.ZuoQiZhuangBeiPop).grp_none.visible).toBe(true);
});
