import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Group } from '#kit/Group';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { ZhouWenPanel } from './ZhouWenPanel';

const scene = await watchScene('TianGongPop');
const [SPELL, UNWORN, ARMOUR] = [221, 2, 139_111];

it('sets the chosen rune into an empty hole of a worn spell, and takes out what lies in one', async () => {
    await scene.show('runes');
    const page = (uim.getUI(UIType.TianGongPop) as PopCommon).page as ZhouWenPanel;
    expect(scene.tap(page.btn_xiangqian)[0]).toEqual([[217005, SPELL, 0, 2]]);
    scene.tap(page.part(Group, 'grp_item_2'));
    expect(scene.tap(page.btn_xiangqian)[0]).toEqual([[217004, SPELL, 2, ARMOUR, 2]]);
    scene.tap(page.part(Group, `grp_pos${UNWORN}`));
    expect(scene.tap(page.btn_xiangqian)).toEqual([[], ['未穿戴神咒装备']]);
});

it('upgrades only what is there, and what can be paid', async () => {
    await scene.show('runes');
    const page = (uim.getUI(UIType.TianGongPop) as PopCommon).page as ZhouWenPanel;
    scene.tap(page.btn_upgrade_storage);
    expect([page.grp_comp.visible, page.txt_comp1.text, scene.tap(page.btn_comp)[0]]).toEqual([true, '2/3', []]);
    scene.tap(page.btn_comp_close);
    scene.tap(page.part(Group, 'grp_item_1'));
    expect(scene.tap(page.btn_upgrade)[1]).toEqual(['未镶嵌咒纹玉']);
});
