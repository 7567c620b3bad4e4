import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../tests/harness/scene';
import type { ActivityPop } from '../framework/ActivityPop';
import { SCENE_ACTIVITY } from '../testGoals';
import type { LuckyBaoKu } from './LuckyBaoKu';

const scene = await watchScene('Draws');

it('rolls the golden die for the number that was tapped, and nothing for a tap beside it', async () => {
    await scene.show('a golden die');
    const page = (uim.getUI(UIType.ActivityPop) as ActivityPop).basePop as unknown as LuckyBaoKu;
    gd.activity.showAlert = false; // it would ask before it buys a die
    expect(scene.tap(page.btn_get)[0]).toEqual([]);
    expect(scene.tap(page.g_3)[0]).toEqual([[4176, SCENE_ACTIVITY, 2, 3]]);
});
