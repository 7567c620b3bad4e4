import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import type { LingGenShengHuaPanel } from './LingGenShengHuaPanel';
import type { LinggenLifeUpPop } from './LinggenLifeUpPop';
import { LinggenLifeUpView } from './LinggenLifeUpView';

const scene = await watchScene('LinggenLifeUpPop');

it('opens the sublimation once a continent is complete, and feeds what is chosen', async () => {
    await scene.show('usual');
    const pop = (): LinggenLifeUpPop => uim.getUI(UIType.LinggenLifeUpPop) as LinggenLifeUpPop;
    expect(scene.tap((pop().page as LinggenLifeUpView).btn_up)[0]).toEqual([[233003, 1]]);
    pop().radioChangeHandler(1);
    expect(pop().page).toBeInstanceOf(LinggenLifeUpView);
    await scene.show('sublimation');
    const page = pop().page as LingGenShengHuaPanel;
    const [first, , , , , , horse] = page.list.cells;
    if (!first || !horse) throw new Error('The bag is empty');
    scene.tap(first); // of the chosen continent: no more
    scene.tap(horse);
    expect(page.txt_pro0.text).toBe('+180'); // twelve of the first continent and three of the second one
    const [request] = scene.tap(page.btn_up)[0] ?? [];
    expect([request?.[0], (request?.[1] as unknown[])?.length, request?.[2]]).toEqual([236003, 6, 1]);
});
