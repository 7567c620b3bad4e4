/*
 * Checks the opened page against the usual scene: the amounts listed for its materials and the
 * request sent by its button.
 */
import { expect, it } from 'vitest';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { ZhuanshuUp } from './ZhuanshuUp';

const scene = await watchScene('ZhuanshuUpPop');

it('shows the recipe that it was opened with, counts what is worn, and asks for the product', async () => {
    await scene.show('usual');
    const page = (uim.getUI(UIType.ZhuanshuUpPop) as PopCommon).page as ZhuanshuUp;
    const materials = page.cost_list.items.source as ItemGridData[];
    // The bag holds no 113301, so its 1 comes from the worn piece alone.
    expect(materials.map(({ itemId, hasCount }) => [itemId, hasCount])).toEqual([
        [113301, 1],
        [1213, 12],
        [499, 9000],
    ]);
    // The request carries the recipe id, a count of 1 and 0.
    expect(scene.tap(page.btn_up)[0]).toEqual([[31003, 91_001, 1, 0]]);
});
