/*
 * Drives the chaos windows through their gallery states and checks what a tap on the button leads
 * to. `scene.tap` gives a pair: the messages sent, then the error texts shown. The steps of the
 * first test build on each other, so their order matters.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { ShenWeiLvUpPop } from './ShenWeiLvUpPop';
import type { ShenWeiPanel } from './ShenWeiPanel';

const scene = await watchScene('ShenWeiPanel');
const [SOURCE, GOLD] = [1211, 499];

it('raises chaos for its whole price only, and tells what else is asked', async () => {
    await scene.show('usual');
    const page = (uim.getUI(UIType.CuiTiTuLuPop) as PopCommon).page as ShenWeiPanel;
    expect(scene.tap(page.btn_up)[0]).toEqual([[243002, 1]]);
    // The price is still held, so the tap gets past it and meets the condition on the level.
    gd.player.level = 7;
    expect(scene.tap(page.btn_up)).toEqual([[], ['需要达到8级']]);
    // Writes into the row that the page reads too, so the change lasts for the steps after it.
    Object.assign(gd.shenwei.getShenWeiCfgByLv(1) ?? {}, { conditions: '9|10' }); // either will do
    expect(scene.tap(page.btn_up)).toEqual([[], ['需要达到9级']]);
    // Eleven is too few, so the tap stops at the price: nothing is sent and the dialog for getting
    // items opens.
    becomeSmith({ [SOURCE]: 11, [GOLD]: 90_000 });
    expect([scene.tap(page.btn_up)[0], uim.getUI(UIType.ZWayGetDialog)?.visible]).toEqual([[], true]);
    uim.hide(UIType.ZWayGetDialog);
});

it('raises a power in a window of its own, which stays open', async () => {
    await scene.show('a power');
    const window = uim.getUI(UIType.ShenWeiLvUpPop) as ShenWeiLvUpPop;
    expect([window.txt_title.text, scene.tap(window.btn_up)[0], window.inView]).toEqual([
        '太初之力',
        [[243002, 2]],
        true,
    ]);
    await scene.show('the dark power');
    // This state holds none of the material; here the tap gives an error text.
    expect(scene.tap((uim.getUI(UIType.ShenWeiUpPop) as ShenWeiLvUpPop).btn_up)).toEqual([[], ['所需材料不足！']]);
});
