/*
 * Drives the pet equipment windows through a simulated scene: messages are fed in, cells and
 * buttons tapped, and what comes out is compared. Each test starts by showing a named state of the
 * one shared scene. scene.tap() returns the messages sent first and the texts shown second, and
 * scene.frame() runs before checks that depend on redrawn parts.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { CheckBox } from '#kit/CheckBox';
import type { Control } from '#kit/Control';
import { receive } from '#main/gallery';
import type { PopCommon } from '#ui/PopCommon';
import { piece } from '../../../tests/harness/petThings';
import { watchScene } from '../../../tests/harness/scene';
import type { ChongWuEquipPanel } from './ChongWuEquipPanel';
import type { ChongWuEquipRecyclePop } from './ChongWuEquipRecyclePop';
import type { ChongWuEquipXiLian } from './ChongWuEquipXiLian';

const scene = await watchScene('ChongWuEquipPanel');
const page = () => (uim.getUI(UIType.ChongWuPop) as PopCommon).page as ChongWuEquipPanel;
const [KNOWN, PET_TAB] = [120_190, 4];
const cellAt = (list: { getCell(at: number): Control | null }, at: number): Control => {
    const cell = list.getCell(at);
    if (!cell) throw new Error('There is no cell');
    return cell;
};

it('files pieces by position: one without an item goes, those of the mantra are the player’s', async () => {
    await scene.show('usual');
    receive(10063, [
        { pos: 190, equipItem: piece(1, 0) },
        { pos: 925, equipItem: piece(2, KNOWN) },
    ]);
    // The piece with item 0 empties position 190, so two keys remain, as strings, and 925 lands in
    // gd.player. The next check still finds config id 10003 for 190, because that id belongs to
    // the position and not to the piece.
    expect([Object.keys(gd.chongWuEquip.equipInfo), gd.player.equipInfo[925]?.itemId]).toEqual([['191', '193'], KNOWN]);
    expect([190, 193].map(position => gd.chongWuEquip.getConfigIdByPos(position))).toEqual([10003, 40001]);
});

it('offers what can be done with the chosen piece', async () => {
    await scene.show('usual');
    const { btn_identify, btn_off, btn_up, btn_wear, btn_reroll, list_bag, list_equip } = page();
    const offered = (): boolean[] => [btn_identify, btn_wear, btn_off].map(({ visible }) => visible);
    expect([offered(), scene.tap(btn_up)[0], scene.tap(btn_off)[0][0]?.[0]]).toEqual([
        [false, false, true],
        [[258001, 190]],
        13003,
    ]);
    scene.tap(cellAt(list_bag, 0)); // identified pieces are of a better grade
    scene.frame();
    expect([offered(), scene.tap(btn_up)[1], scene.tap(btn_wear)[0][0]?.[0]]).toEqual([
        [false, true, false],
        ['未穿戴装备'],
        13017,
    ]);
    // This message puts a piece at 191 and the choice follows it: taking off is offered again, and
    // strengthening now names 191.
    receive(10060, { pos: 191, equipItem: piece(9, KNOWN + 1) });
    scene.frame();
    expect([offered(), scene.tap(btn_up)[0]]).toEqual([[false, false, true], [[258001, 191]]]);
    scene.tap(cellAt(list_bag, 4));
    scene.frame();
    expect([offered(), scene.tap(btn_reroll)[1]]).toEqual([[true, false, false], ['品质不足']]);
    // The offer stays as it was for the bag piece, and strengthening still finds nothing worn.
    scene.tap(cellAt(list_equip, 2));
    scene.frame();
    expect([offered(), scene.tap(btn_up)[1]]).toEqual([[true, false, false], ['未穿戴装备']]);
});

it('lets positions be chosen while another window shows them, too', async () => {
    await scene.show('usual');
    const { btn_up, list_equip } = page();
    // The other window builds cells for the same positions without a `choose`; if cells were
    // shared, the tap below would no longer select 191.
    uim.show(UIType.GuanZhiPop, new UIData(undefined, PET_TAB));
    uim.hide(UIType.GuanZhiPop);
    scene.tap(cellAt(list_equip, 1));
    scene.frame();
    expect(scene.tap(btn_up)[0]).toEqual([[258001, 191]]);
});

it('rolls the first skill at its own price, and later ones at that of the piece', async () => {
    await scene.show('first skill');
    const window = uim.getUI(UIType.ChongWuEquipXiLian) as ChongWuEquipXiLian;
    expect([window.txt_price.text, scene.tap(window.btn_roll)[0][0]?.[0]]).toEqual(['40/1', 258006]);
    // Skill 1003 in the answer ends the first-roll state: the price goes from 1 to 2 and the
    // message from 258006 to 258004.
    receive(258005, piece(4, KNOWN + 2, 1003, 8100));
    scene.frame();
    expect([window.txt_price.text, scene.tap(window.btn_roll)[0][0]?.[0]]).toEqual(['40/2', 258004]);
});

it('recycles whole grades; what is unknown only while its own box is ticked', async () => {
    await scene.show('recycling');
    const window = uim.getUI(UIType.ChongWuEquipRecyclePop) as ChongWuEquipRecyclePop;
    const chosen = (): number => {
        scene.frame();
        return window.list_item.items.source.filter(cell => (cell as GridData).selected).length;
    };
    const tick = (box: number): number => {
        scene.tap(window.part(CheckBox, `check${box}`));
        return chosen();
    };
    // Order matters, as ticks add up: box 0 alone chooses none, box 1 brings three, box 5 two
    // more; box 0 off leaves three, and on again five. The yield and the message below rest on
    // these five.
    expect([tick(0), tick(1), tick(5), tick(0), tick(0)]).toEqual([0, 3, 5, 3, 5]);
    expect([window.txt_yield.text, scene.tap(window.btn_recycle)[0][0]?.[0]]).toEqual(['1900', 10007]);
});
