import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { AutoPatrolDialog } from './AutoPatrolDialog';
import type { AutoPatrolPanel } from './AutoPatrolPanel';

const scene = await watchScene('Patrol');
const panel = () => (uim.getUI(UIType.AutoPatrolPop) as PopCommon).page as AutoPatrolPanel;

it('counts down before the patrol starts; new settings stop the count', async () => {
    await scene.show('route');
    const { btn_xunhang, txt_time } = panel();
    scene.tap(btn_xunhang);
    expect([txt_time.text, btn_xunhang.enabled]).toEqual(['巡航倒计时(3)', false]);
    receive(289004, { setType: [], setPatrolMap: ['4001#5001'] });
    scene.frame();
    expect([btn_xunhang.enabled, gd.autopatrol.guajiState]).toEqual([true, false]);
    scene.tap(btn_xunhang);
    for (let i = 0; i < 4; i++) scene.frame(1000);
    expect([gd.autopatrol.guajiState, btn_xunhang.label]).toEqual([true, '停止巡航']);
    gd.autopatrol.guajiState = false;
});

it('puts the chosen place into the slot', async () => {
    await scene.show('places');
    const dialog = uim.getUI(UIType.AutoPatrolDialog) as AutoPatrolDialog;
    const second = dialog.list_map.cells[1];
    if (!second) return expect.fail('There is one place only');
    expect(scene.tap(second)[0]).toEqual([[289002, 4001, 5002]]);
});
