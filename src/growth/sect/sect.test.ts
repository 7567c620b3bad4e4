/*
 * Taps through the sect skill window in its three prepared states and checks the requests, the
 * refusal and the display at the last level. The page is fetched anew at each use, because every
 * scene.show may bring another one.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { MenPaiSkillPanel } from './MenPaiSkillPanel';

const scene = await watchScene('MenPaiSkillPop');
const page = () => (uim.getUI(UIType.MenPaiSkillPop) as PopCommon).page as MenPaiSkillPanel;

it('asks to raise the chosen skill, or says what it takes', async () => {
    await scene.show('usual'); // nine books; the first skill needs six, the second one four
    expect(scene.tap(page().btn_up)[0]).toEqual([[246003, 1]]);
    const second = page().list_item.getCell(1);
    if (second) scene.tap(second);
    // The second skill is known at level 2 here, and the request carries its group, 2.
    expect([page().txt_lv.text, scene.tap(page().btn_up)[0]]).toEqual(['当前技能等级:2级', [[246003, 2]]]);
    await scene.show('nothing learned');
    // Without books the list of messages stays empty and the text names the price of the first
    // level.
    expect([page().txt_none.visible, scene.tap(page().btn_up)]).toEqual([true, [[], ['需要武学心得*2']]]);
    await scene.show('at the end');
    expect([page().txt_max.visible, page().grp_up.visible]).toEqual([true, false]);
});
