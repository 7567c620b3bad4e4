import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { becomeSmith } from '../shared/testRole';
import { watchScene } from '../shared/testScene';
import type { FaBaoCompound } from './FaBaoCompound';

const [GOLD, ORE, PELT] = [499, 1001, 1002];
const scene = await watchScene('FaBaoPop');
const page = () => (uim.getUI(UIType.FaBaoPop) as PopCommon).page as FaBaoCompound;

it('makes what can be paid, fee included', async () => {
    await scene.show('usual');
    expect(scene.tap(page().btn_compound)).toEqual([[[244001, 101]], []]);
    becomeSmith({ [GOLD]: 199, [ORE]: 5, [PELT]: 3 });
    expect(scene.tap(page().btn_compound)).toEqual([[], ['消耗不足！']]);
});

it('opens at the recipe that a link names, and begins anew in another group', async () => {
    await scene.show('led to a recipe');
    expect(scene.tap(page().btn_compound)[0]).toEqual([[244001, 202]]);
    const [first] = page()._list.cells;
    if (first) scene.tap(first);
    expect(page().txt_info.text).toBe(cm.fabaohecheng[1]?.[0]?.text);
});

it('scales attributes down to whole numbers', () => {
    expect(gd.magicweapon.formatAttr('1#15|4#3', 12_550)).toBe('1#18|4#3');
});
