import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { EquipFuHunPop } from './EquipFuHunPop';
import type { EquipSplitPop } from './EquipSplitPop';

const scene = await watchScene('EquipSoulPop');
const page = () => (uim.getUI(UIType.EquipSoulPop) as PopCommon).page;

it('sets the chosen soul into the chosen piece, which itself stays as it was', async () => {
    await scene.show('souls');
    const attaching = page() as EquipFuHunPop;
    expect(scene.tap(attaching.btn_up)).toEqual([[], ['请先选择材料']]);
    await scene.show('ready to attach');
    const { btn_up, Item0, newItem, Item1, txt_title } = page() as EquipFuHunPop;
    expect([Item0.data?.gemId, newItem.data?.gemId]).toEqual([0, Item1.data?.itemId]);
    expect(scene.tap(btn_up)[0]).toEqual([[13042, Item0.data?.index, Item1.data?.itemId]]);
    scene.tap(Item0);
    expect([txt_title.text, newItem.data]).toEqual(['身上装备', null]);
});

it('splits only what holds a soul, and says so when nothing is chosen', async () => {
    await scene.show('with souls');
    const { btn_up, Item, newItem1 } = page() as EquipSplitPop;
    const { lid, index } = Item.data ?? {};
    expect([scene.tap(btn_up)[0], newItem1.data?.itemId]).toEqual([[[13044, lid, 0, index]], 1201]);
    scene.tap(Item);
    expect(scene.tap(btn_up)).toEqual([[], ['请选择要拆分的装备']]);
    await scene.show('nothing to split');
    expect((page() as EquipSplitPop).list_item.items.length).toBe(0);
});
