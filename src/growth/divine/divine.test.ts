/*
 * Opens the gallery states and checks which requests a tap sends and what the windows then show.
 * All tests share one watched scene, so each shows its own state first.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { SbZhuHunPop } from './SbZhuHunPop';
import type { ShenZhuPanel } from './ShenZhuPanel';

const scene = await watchScene('Divine');
/**
 * A function, because each `show` may bring another panel instance.
 */
const casting = () => (uim.getUI(UIType.ShenZhuPop) as PopCommon).page as ShenZhuPanel;

it('offers to raise only the stage at which the weapon stands', async () => {
    await scene.show('infusion, to raise');
    const { btn_up } = uim.getUI(UIType.SbZhuHunPop) as SbZhuHunPop;
    expect(scene.tap(btn_up)[0]).toEqual([[275003, 330]]);
    await scene.show('infusion, done');
    const done = uim.getUI(UIType.SbZhuHunPop) as SbZhuHunPop;
    expect([done.btn_up.visible, done.gp_next.visible]).toEqual([false, false]);
});

it('casts the piece of the chosen slot, and stops at the end of its chain', async () => {
    await scene.show('casting');
    // The request carries the step's id, which equals the id of the piece worn at 401.
    expect(scene.tap(casting().btn_up1)[0]).toEqual([[31019, 103120, 1]]);
    await scene.show('casting, another slot');
    expect([casting().txt_next_attr.text.trim(), casting().btn_up1.visible]).toEqual(['已满级', false]);
});

it('counts the suits of infusions by worn weapons', async () => {
    await scene.show('weapons');
    const [current, count, next, nextCount] = gd.sbzhuhunData.getSuits();
    // Levels 3 and 2 at positions 330 and 331 both reach the suit's level 2; 332 and 354 default
    // to 1, hence a count of 2.
    expect([current?.level, count, next, nextCount]).toEqual([2, 2, undefined, 0]);
    expect([gd.sbzhuhunData.getPosLv(354), gd.sbzhuhunData.checkAllred()]).toEqual([1, true]);
});
