/*
 * Checks that the recharge card window closes on its own timer.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';

it('closes by itself after a while', async () => {
    const scene = await watchScene('Gains');
    await scene.show('recharge card');
    const isOpen = (): boolean => Boolean(uim.getUI(UIType.RechargeCardPop));
    // One second short of the 8 it stays open; the next frame completes them.
    scene.frame(7000);
    expect(isOpen()).toBe(true);
    scene.frame(1000);
    expect(isOpen()).toBe(false);
});
