/*
 * Checks setting gems in and taking them out through the gallery states of the window. Each test
 * compares what the page shows with the message that a tap sends, or with the error text when
 * something is still to be chosen.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import type { EquipHunDun } from './EquipHunDun';
import type { EquipHunDunSplit } from './EquipHunDunSplit';

const BLADE = 130010;
const scene = await watchScene('HunDunPop');
/**
 * Looked up at each call, because the page can be another one after the next `scene.show`.
 */
const page = () => (uim.getUI(UIType.HunDunPop) as PopCommon).page;

it('offers only the gems for the chosen piece, and asks to inlay the chosen one', async () => {
    await scene.show('gems');
    const { list_item, btn_up, cost } = page() as EquipHunDun;
    // Two gems are in the bag, but only one fits the piece. Until it is chosen the price stays
    // hidden and nothing is sent.
    expect([list_item.items.length, cost.visible, scene.tap(btn_up)]).toEqual([1, false, [[], ['请先选择材料']]]);
    await scene.show('ready to inlay');
    const inlaying = page() as EquipHunDun;
    const { lid, index, hunDunGemId } = inlaying.Item0.data ?? {};
    // The present piece has gem 0 and the preview beside it already carries the blade's gem.
    expect([hunDunGemId, inlaying.newItem.data?.hunDunGemId, inlaying.cost.visible]).toEqual([0, BLADE, true]);
    // After the number come piece, gem, source and index; the 0 is Source.worn.
    expect(scene.tap(inlaying.btn_up)[0]).toEqual([[13079, lid, BLADE, 0, index]]);
    await scene.show('no gems');
    expect((page() as EquipHunDun).txt_tips1.text).toBe('没有魔将装备');
});

it('splits the chosen piece, and asks to choose one first', async () => {
    await scene.show('with gems');
    const { btn_up, Item, newItem1, rg_source } = page() as EquipHunDunSplit;
    const { lid, index } = Item.data ?? {};
    expect([scene.tap(btn_up)[0], newItem1.data?.itemId]).toEqual([[[13080, lid, 0, index]], BLADE]);
    rg_source.selectedValue = 2; // lists what is in the bag
    // Switching the list does not drop the chosen piece, so the same message goes out.
    expect(scene.tap(btn_up)[0]).toEqual([[13080, lid, 0, index]]);
    // A tap on the chosen piece gives it back, and the next attempt has nothing to split.
    scene.tap(Item);
    expect(scene.tap(btn_up)).toEqual([[], ['请选择要拆分的装备']]);
});
