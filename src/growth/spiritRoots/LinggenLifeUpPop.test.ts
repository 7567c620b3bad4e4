/*
 * Plays the popup's scenes and checks both tabs: when the second one opens, what a choice of
 * things adds up to and which requests are sent. The tests share one scene object, so each begins
 * by showing the state it needs.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { LingGenShengHuaPanel } from './LingGenShengHuaPanel';
import type { LinggenLifeUpPop } from './LinggenLifeUpPop';
import { LinggenLifeUpView } from './LinggenLifeUpView';

const scene = await watchScene('LinggenLifeUpPop');

it('opens the sublimation once a continent is complete, and feeds what is chosen', async () => {
    await scene.show('usual');
    const pop = (): LinggenLifeUpPop => uim.getUI(UIType.LinggenLifeUpPop) as LinggenLifeUpPop;
    expect(scene.tap((pop().page as LinggenLifeUpView).btn_up)[0]).toEqual([[233003, 1]]);
    // Three guardians do not complete the continent, so the popup refuses the second tab and the
    // first page stays.
    pop().radioChangeHandler(1);
    expect(pop().page).toBeInstanceOf(LinggenLifeUpView);
    await scene.show('sublimation');
    const page = pop().page as LingGenShengHuaPanel;
    const [first, , , , , , horse] = page.list.cells;
    if (!first || !horse) throw new Error('The bag is empty');
    scene.tap(first); // of the chosen continent: no more
    scene.tap(horse);
    // The first continent brings 13 things, less the one tapped off; at 10 points each, and 20 for
    // each of the three others, that is 120 + 60.
    expect(page.txt_pro0.text).toBe('+180'); // twelve of the first continent and three of the second one
    const [request] = scene.tap(page.btn_up)[0] ?? [];
    expect([request?.[0], (request?.[1] as unknown[])?.length, request?.[2]]).toEqual([236003, 6, 1]);
});

it('keeps what the player has ticked while other things come and go', async () => {
    await scene.show('sublimation');
    const page = (uim.getUI(UIType.LinggenLifeUpPop) as LinggenLifeUpPop).page as LingGenShengHuaPanel;
    const [, second] = page.list.cells;
    if (!second) throw new Error('The bag is empty');
    scene.tap(second); // two of the first continent: no more
    const shown = (): unknown[] => [page.list.items.source.filter(Boolean).length, page.txt_pro0.text];
    expect(shown()).toEqual([12, '+110']);
    becomeSmith({ 1561: 1, 1562: 2, 1563: 3 });
    scene.frame();
    // Six things are held now, and the two of the second kind stay left out, so 4 times 10 points
    // remain.
    expect(shown()).toEqual([3, '+40']);
});
