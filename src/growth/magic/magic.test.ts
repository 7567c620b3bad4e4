/*
 * Drives the magic weapon window through its gallery states and checks the messages it sends and
 * the texts it reports. Each tap gives a pair: first the messages sent, then the notices shown.
 * The window tests share one scene and begin by showing the state they need, while the last one
 * calls the rounding of attributes directly.
 */
import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { watchScene } from '../../../tests/harness/scene';
import { becomeSmith } from '../../../tests/harness/smith';
import type { FaBaoCompound } from './FaBaoCompound';
import type { FaBaoFenJieCompound } from './FaBaoFenJieCompound';

const [GOLD, ORE, PELT] = [499, 1001, 1002];
const scene = await watchScene('FaBaoPop');
/**
 * Looked up anew at each call, because showing another state may bring another page.
 */
const page = () => (uim.getUI(UIType.FaBaoPop) as PopCommon).page as FaBaoCompound;

it('makes what can be paid, fee included', async () => {
    await scene.show('usual');
    expect(scene.tap(page().btn_compound)).toEqual([[[244001, 101]], []]);
    // With these smaller amounts the same tap sends nothing and reports the shortage.
    becomeSmith({ [GOLD]: 199, [ORE]: 5, [PELT]: 3 });
    expect(scene.tap(page().btn_compound)).toEqual([[], ['消耗不足！']]);
});

it('opens at the recipe that a link names, and begins anew in another group', async () => {
    await scene.show('led to a recipe');
    // The state leads to group 2, place 2, and the message names recipe 202.
    expect(scene.tap(page().btn_compound)[0]).toEqual([[244001, 202]]);
    const [first] = page()._list.cells;
    if (first) scene.tap(first);
    // Places count from 0 in the table, so the first recipe of group 1 is at [1][0].
    expect(page().txt_info.text).toBe(cm.fabaohecheng[1]?.[0]?.text);
});

const slots = () => (uim.getUI(UIType.FaBaoPop) as PopCommon).page as FaBaoFenJieCompound;

it('sets in what is tried, and takes out what the server has set in, after the other was given up', async () => {
    await scene.show('trying a weapon');
    const [weapon] = gd.bag.equipList;
    const { btn_compound, btn_fenli, item_1, item_2, gp_suo_3, list_Equip } = slots();
    expect([btn_compound.visible, btn_fenli.visible, list_Equip.items.length]).toEqual([true, false, 1]);
    // Slot 51 already holds the server's weapon, so the tried one goes to the open slot 52.
    expect(scene.tap(btn_compound)[0]).toEqual([[244005, [{ weaponId: weapon?.lid, slotConfigId: 52 }]]]);
    // Choosing the first slot gives up the trial: the second slot is empty again, and the weapon
    // in 51 can be taken out.
    scene.tap(item_1);
    expect([btn_compound.visible, item_2.data]).toEqual([false, null]);
    expect(scene.tap(btn_fenli)[0]).toEqual([[244006, [51]]]);
    scene.tap(gp_suo_3);
    // The state holds 3 of item 1021, too few to unlock slot 53; with 5 the request goes out.
    expect(scene.tap(slots().btn_agree)).toEqual([[], ['消耗材料不足！']]);
    becomeSmith({ 1021: 5 });
    expect(scene.tap(slots().btn_agree)[0]).toEqual([[244003, 53]]);
});

it('goes on to the next empty slot when the server has answered', async () => {
    await scene.show('slots of a piece');
    scene.tap(slots().item_1);
    expect([slots().imgChoose_1.visible, slots().btn_fenli.visible]).toEqual([true, true]);
    receive(244005, {
        configIdList: [51, 52],
        weaponList: [{ slotConfigId: 51, itemConfigId: 120_110, magicWeaponRate: 11_200, magicWeaponBuffId: 0 }],
    });
    // The page is read after a frame has run, when the answer has been drawn.
    scene.frame();
    expect([slots().imgChoose_2.visible, slots().btn_fenli.visible]).toEqual([true, false]);
});

it('scales attributes down to whole numbers', () => {
    // 15 × 1.255 is 18.825 and 3 × 1.255 is 3.765; both lose their fraction.
    expect(gd.magicweapon.formatAttr('1#15|4#3', 12_550)).toBe('1#18|4#3');
});
