/*
 * Tests the fate window through its gallery scenes: a scene is shown, the open page is read from
 * the window, its buttons are tapped, and what was sent or said is compared. The cases for the
 * total need no window; they feed in a server answer and read totalText directly. The tests share
 * one scene and the global game data, so each sets up its own state first.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { ChouQianPanel } from './ChouQianPanel';
import type { TianMingPanel } from './TianMingPanel';
import type { TianMingPop } from './TianMingPop';
import { totalText } from './totals';

const SAND = 1221;
const scene = await watchScene('TianMingPop');
/**
 * Looked up at each call, since showing a scene again disposes of the parts of the earlier page,
 * as the test of the shaking confirms.
 */
const page = () => (uim.getUI(UIType.TianMingPop) as TianMingPop).page;

it('raises the chosen star, and marks those that the player can pay for by now', async () => {
    await scene.show('unlit');
    const { g2, btn_up, hint_Img2, lv2 } = page() as TianMingPanel;
    expect([hint_Img2.visible, gd.tianming.getPage()]).toEqual([false, undefined]);
    // The scene gave 20 gold and no sand, so the hint was off. One sand is enough to light it once
    // a star is tapped.
    becomeSmith({ [SAND]: 1 });
    scene.tap(g2);
    expect([hint_Img2.visible, gd.tianming.getPage(), lv2.text]).toEqual([true, 0, 'Lv.0']);
    expect(scene.tap(btn_up)).toEqual([[[259006, 3]], []]);
});

it.each([
    { what: 'nothing is known', tier: 0, levels: [], says: [] },
    { what: 'too little for its tier', tier: 2, levels: [5], says: ['Lv.5'] },
    { what: 'nothing was reached', tier: 1, levels: [5], says: ['Lv.6  未激活'] },
    { what: 'one was reached', tier: 2, levels: [4, 4], says: ['Lv.8  已激活', 'Lv.15  未激活'] },
    { what: 'all were', tier: 6, levels: [10, 10, 10, 10, 10, 10], says: ['Lv.60  已激活'] },
])('tells what all stars give together: $what', ({ tier, levels, says }) => {
    receive(259008, { suitConfigId: tier, fateBeanList: levels.map((level, at) => ({ type: at + 1, level })) });
    // Takes out the tags except those that begin with br, so that a level and its state stand side
    // by side for the match below.
    const plain = totalText().replace(/<(?!br)[^>]*>/g, '');
    // The state is optional in the pattern, so a total below its tier gives a bare "Lv.5". Without
    // a match the result is null, which counts as an empty list.
    expect(plain.match(/Lv\.\d+( {2}\S激活)?/g) ?? []).toEqual(says);
});

it('shakes the sticks before one falls out, unless the player has no time', async () => {
    await scene.show('to draw');
    const { btn_get, check_skip } = page() as ChouQianPanel;
    scene.tap(btn_get);
    scene.frame(600);
    scene.tap(btn_get); // it rests while the sticks are shaken
    expect(scene.sent).toEqual([]);
    // The one long frame of 600 has not sent anything; it takes these ten frames of 50 as well.
    for (let left = 0; left < 10; left++) scene.frame(50);
    expect(scene.sent).toEqual([[259003]]);
    await scene.show('to draw');
    scene.tap((page() as ChouQianPanel).check_skip);
    expect(scene.tap((page() as ChouQianPanel).btn_get)[0]).toEqual([[259003]]);
    expect(check_skip.isDisposed).toBe(true);
});

it('offers another stick only for a lesser one, and none when none are left', async () => {
    await scene.show('lesser stick');
    const lesser = page() as ChouQianPanel;
    expect([lesser.qGrp.visible, scene.tap(lesser.btn_get1)[0]]).toEqual([true, [[259002]]]);
    await scene.show('best stick');
    const best = page() as ChouQianPanel;
    expect([best.qGrp.visible, scene.tap(best.btn_get0)[0]]).toEqual([false, [[259004]]]);
    // surplusCount is 0 in this scene, so with the tick on, the tap sends nothing and tells the
    // player at once.
    gd.chouqian.ChouQianPanTick = true;
    expect(scene.tap(best.btn_get)).toEqual([[], ['剩余次数不足']]);
});
