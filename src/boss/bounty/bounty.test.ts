import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { preyOf } from './bounties';
import type { XuanShang } from './XuanShang';

const scene = await watchScene('XuanShang');
const page = () => (uim.getUI(UIType.MainTaskPop) as PopCommon).page as XuanShang;

it('reads whom a bounty asks for, of alternatives the first', () => {
    const bounty = row('xuanShang', { type: 4, monsterId: '7#2|8#3&9#1', tips: '甲&乙' });
    expect(preyOf(bounty)).toEqual([
        { mid: 7, count: 2, type: 4, tips: '甲', index: 0 },
        { mid: 9, count: 1, type: 4, tips: '乙', index: 1 },
    ]);
});

it('claims the first bounty by itself on the sixth second, and others when asked', async () => {
    await scene.show('reward waits');
    const { txt_time } = page();
    for (let second = 1; second <= 5; second++) scene.frame(1000);
    expect([txt_time.text, scene.sent]).toEqual(['立即领取(1)', []]);
    scene.frame(1000);
    expect([txt_time.text, scene.sent]).toEqual(['立即领取(0)', [[108002, 1]]]);
    scene.frame(3000);
    expect(scene.sent.length).toBe(1);
});

it('stays with the bounty that the player looks at, and counts on, while kills are told', async () => {
    await scene.show('reward waits');
    const { curType, txt_time, tab_list } = page();
    for (let second = 1; second <= 3; second++) scene.frame(1000);
    receive(108001, Object.values(gd.xuanShang.allTypeData));
    scene.frame();
    expect([curType, txt_time.text]).toEqual([1, '立即领取(3)']);
    const second = tab_list.getCell(1);
    if (second) scene.tap(second);
    receive(108001, Object.values(gd.xuanShang.allTypeData));
    scene.frame();
    expect([page().curType, tab_list.selectedIndex, txt_time.text]).toEqual([2, 1, '']);
});

it('leads to the first monster that is still wanted', async () => {
    await scene.show('under way');
    const second = page().tab_list.getCell(1);
    if (second) scene.tap(second);
    expect(scene.tap(page().btn_get)[0]).toEqual([[72001, 153]]);
    expect(uim.getUI(UIType.MainTaskPop)).toBeUndefined();
});
