/*
 * Checks that a tempering answer plays a clip just for the attempt that the player made, and that
 * low rings aren't offered. Clips are counted as children of the view, since the effect is added
 * to it.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { TeJieCuiLianView } from './TeJieCuiLianView';

const scene = await watchScene('BaoshiPop');
/**
 * Looked up at each call, so it must be called after the scene is shown.
 */
const page = () => (uim.getUI(UIType.BaoshiPop) as PopCommon).page as TeJieCuiLianView;

it('plays the outcome of an attempt once, and only for the ring that was tempered', async () => {
    await scene.show('tempering');
    const view = page();
    const answer = (subType: number): void => {
        receive(13076, [{ subType, level: 4, rate: 500, result: 1 }]);
        scene.frame();
    };
    const clips = () => view.children.length;
    const before = clips();
    // Nothing was asked for yet, so this answer only refreshes the page.
    answer(41);
    expect(clips()).toBe(before);
    expect(scene.tap(view.btn_up)[0]).toEqual([[13075, 41]]);
    // Another ring's answer plays nothing and leaves the attempt on 41 waiting.
    answer(42);
    expect(clips()).toBe(before);
    answer(41);
    expect([clips(), view.txt_chance.text, view.txt_lv.text]).toEqual([before + 1, '淬炼成功率73%', '淬炼4级']);
    // The attempt is settled, so the repeated answer adds no clip.
    answer(41);
    expect(clips()).toBe(before + 1);
});

it('leaves the rings that are not good enough alone', async () => {
    await scene.show('no rings');
    expect([page().txt_none.visible, scene.tap(page().txt_none)[0]]).toEqual([true, []]);
});
