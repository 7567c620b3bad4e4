/*
 * Checks how the dice board sends golden rolls and how it asks before buying a die, by tapping the
 * page in its gallery scene.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { AlertDlgManager } from '#ui/alerts/AlertDlgManager';
import { watchScene } from '../../../tests/harness/scene';
import { SCENE_ACTIVITY } from '../testGoals';
import { shownPage } from '../testPage';
import type { LuckyBaoKu } from './LuckyBaoKu';

const scene = await watchScene('Draws');

it('rolls the golden die for the number that was tapped, and nothing for a tap beside it', async () => {
    await scene.show('a golden die');
    const page = shownPage<LuckyBaoKu>();
    gd.activity.showAlert = false; // it would ask before it buys a die
    expect(scene.tap(page.btn_get)[0]).toEqual([]);
    // The request carries the kind, 2 for golden, then the chosen face, 3.
    expect(scene.tap(page.g_3)[0]).toEqual([[4176, SCENE_ACTIVITY, 2, 3]]);
});

it('asks once whether to buy a die, and no longer when its page is left', async () => {
    await scene.show('a golden die');
    const page = shownPage<LuckyBaoKu>();
    gd.activity.showAlert = true;
    // The first tap closes the panel and asks; the second asks for the plain die and replaces that
    // question, so one dialog remains.
    for (const die of [page.g_3, page.btn_get]) scene.tap(die);
    expect(AlertDlgManager.ins.all).toHaveLength(1);
    page.preDis();
    expect(AlertDlgManager.ins.all).toEqual([]);
});
