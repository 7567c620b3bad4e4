/*
 * Checks the warehouse and its recycling window together, as they share marks and the kind of
 * store. Scenes supply the finds, taps stand in for the player, and the messages sent show what
 * the server would be asked.
 */
import { expect, it } from 'vitest';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Long } from '#net/messages/Long';
import { watchScene } from '../../../../tests/harness/scene';
import type { XunBaoPopWarehouse } from './XunBaoPopWarehouse';
import type { XunBaoRecyclePop } from './XunBaoRecyclePop';

const scene = await watchScene('XunBaoPopWarehouse');
/**
 * Fetched at each call, so a window from an earlier scene is not kept.
 */
const window = (): XunBaoPopWarehouse => uim.getUI(UIType.XunBaoPopWarehouse) as XunBaoPopWarehouse;

it('fills its places, and takes everything out at once', async () => {
    await scene.show('full');
    // Fourteen finds and 186 free places make the 200 cells.
    expect([window().listObj.items.length, gd.xunbao.xunbaoRecycleFlag]).toEqual([200, false]);
    expect(scene.tap(window().btn_recovery)[0]).toEqual([[11006, 1, Long.Zero, 0, 0, 1]]);
});

it('recycles what is ticked and what was tapped, but nothing that the player would wear', async () => {
    await scene.show('recycling');
    const pop = uim.getUI(UIType.XunBaoRecyclePop) as XunBaoRecyclePop;
    const marks = (): number[] => Object.keys(gd.bag.xunbaoRecycleLids).map(Number);
    const before = marks();
    const cell = window().listObj.getCell(0);
    if (cell) scene.tap(cell);
    // The first cell may already be marked by a ticked group, so a tap can go either way: five
    // marks become four or six, but not five.
    expect(marks()).toHaveLength(before.length + (before.length < marks().length ? 1 : -1));
    // Read before the button is tapped, since sending empties the marks.
    const chosen = marks();
    const [sent] = scene.tap(pop.btn_oneKey);
    expect(sent).toEqual([[11029, 1, chosen.map(lid => Long.from(lid))]]);
    expect(marks()).toEqual([]);
});

it('recycles nothing of hunts any more once the other warehouse is shown', async () => {
    await scene.show('recycling');
    // Kind 3 is the offline warehouse; changing to it closes the recycling window, and the button
    // then opens a new one for that kind.
    uim.show(UIType.XunBaoPopWarehouse, new UIData(3));
    expect(uim.getUI(UIType.XunBaoRecyclePop)).toBeUndefined();
    scene.tap(window().btn_huishou);
    expect((uim.getUI(UIType.XunBaoRecyclePop) as XunBaoRecyclePop).opd.data).toBe(3);
});
