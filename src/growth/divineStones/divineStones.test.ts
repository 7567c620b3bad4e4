/*
 * Checks the inlay and split pages through the gallery states: what they preview, the price they
 * show and the request that a tap on their button sends.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { Long } from '#net/messages/Long';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { EquipShenShiPanel } from './EquipShenShiPanel';
import type { EquipShenShiSplitPanel } from './EquipShenShiSplitPanel';

const [FIRE, SEA] = [1231, 1232];
const scene = await watchScene('ShenShiPop');
const page = () => (uim.getUI(UIType.ShenShiPop) as PopCommon).page;

it('asks to inlay the chosen stone, which only the preview shows before', async () => {
    await scene.show('ready to inlay');
    const { btn_up, Item0, newItem, cost } = page() as EquipShenShiPanel;
    const { lid, index, tiTanGemId } = Item0.data ?? {};
    // The piece itself still has no stone (0) while the preview already bears the chosen one. In
    // the price, 900 is the held amount of item 499 and 300 is what inlaying takes.
    expect([tiTanGemId, newItem.data?.tiTanGemId, cost.txt_cost.text]).toEqual([0, FIRE, '900/300']);
    expect(scene.tap(btn_up)[0]).toEqual([[13072, lid, 0, index, Long.from(FIRE)]]);
});

it('offers pieces in the bag, too, as long as none is chosen', async () => {
    await scene.show('pieces');
    const { gro_tab, btn_bag, list_item } = page() as EquipShenShiPanel;
    expect([gro_tab.visible, list_item.items.length]).toEqual([true, 9]);
    scene.tap(btn_bag);
    // The state holds just item 499 and stones, so the bag side offers no piece.
    expect(list_item.items.length).toBe(0);
    await scene.show('stones');
    expect((page() as EquipShenShiPanel).gro_tab.visible).toBe(false);
});

it('splits the stone off again', async () => {
    await scene.show('with stones');
    const { btn_up, Item, newItem1, cost } = page() as EquipShenShiSplitPanel;
    const { lid, index } = Item.data ?? {};
    expect([newItem1.data?.itemId, cost.txt_cost.text]).toEqual([SEA, '900/150']);
    // The request names the piece by `lid` and `index` alone; unlike inlaying, it carries no stone
    // id.
    expect(scene.tap(btn_up)[0]).toEqual([[13074, lid, 0, index]]);
});
