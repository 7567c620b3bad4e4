import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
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

it.each([
    { state: 'ready to attach', place: 'Item0', refusal: '请先选择装备' },
    { state: 'with souls', place: 'Item', refusal: '请选择要拆分的装备' },
])('$state, lets go of a piece that was taken off: requests name its position', async ({ state, place, refusal }) => {
    await scene.show(state);
    const view = page() ?? expect.fail('No page');
    const pieceIn = (): unknown => (Reflect.get(view, place) as BagEquipRender).data;
    const before = pieceIn();
    gd.player.equipInfo = Object.fromEntries(
        Object.entries(gd.player.equipInfo).map(([at, piece]) => [at, piece && { ...piece, lid: Long.from(7) }]),
    );
    gd.player.sendNotif(Notif.equipChanged, []);
    scene.frame();
    expect([before !== null, pieceIn(), scene.tap(Reflect.get(view, 'btn_up'))]).toEqual([true, null, [[], [refusal]]]);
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
