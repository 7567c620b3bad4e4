/*
 * Checks how a worn slot reacts to presses, tips and drags, with simulated touches on a real
 * stage. `show` puts one slot on the main layer, and the tests press, move and release at stage
 * points. Opened tips and drops on worn positions are gathered in two shared arrays, which are
 * emptied before each test along with the layer.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { Long } from '#net/messages/Long';
import { log } from '#platform/log';
import { openViews } from '../../../tests/harness/views';
import { DragManager } from '../drag/DragManager';
import { TipBase } from '../TipBase';
import { EquipItemRender } from './EquipItemRender';

const tips: unknown[] = [];
/**
 * Takes the place of the equipment tip and only records which item it was opened for and whose.
 */
class Tip extends TipBase {
    override show(data?: unknown, from?: number): void {
        tips.push([(data as GridData).itemId, from]);
    }
}
const screen = await openViews({ ArmTipsSimple: Tip });
const SABRE = 5;
cm.item[SABRE] = row('item', { [ITEM.id]: SABRE, [ITEM.kind]: 2, [ITEM.slot]: 1, [ITEM.icon]: 'sabre' });
const ends: unknown[] = [];
// The index arrives as the notification's second argument; other notifications are ignored.
gd.player.addObserver({ update: (id, index) => void (id === Notif.dragOverWornSlot && ends.push(index)) });

/**
 * The slot covers 300 to 360 both ways, so a touch at 330, 330 hits its middle.
 */
const show = (from: number, more: Partial<GridData> = {}): EquipItemRender => {
    const slot = baseLayer.mainLayer.addChild(Object.assign(new EquipItemRender(), { x: 300, y: 300 }));
    slot.data = Object.assign(GridFactory.createEquipGridVo(SABRE, Long.from(3), 1), { from, index: 1 }, more);
    screen.frame();
    return slot;
};

beforeEach(() => {
    baseLayer.mainLayer.disposeChildren();
    tips.length = ends.length = 0;
    // On touch screens a press on an own piece also prepares its drag.
    Capability.mobileUI = true;
});

// Only places in `OWN_WORN` shrink under a press. Place 33 is neither own nor 0, so `showTips`
// returns early.
it.each([
    { whose: 'the own piece', from: 7, pressed: 0.95, tip: [[SABRE, 2]] },
    { whose: 'another player’s piece', from: 0, pressed: 1, tip: [[SABRE, 4]] },
    { whose: 'a piece elsewhere', from: 33, pressed: 1, tip: [] },
])('shows $whose', ({ from, pressed, tip }) => {
    const slot = show(from);
    screen.press(330, 330);
    expect(slot.upItem.scaleX).toBe(pressed);
    screen.release(330, 330);
    expect(slot.upItem.scaleX).toBe(1);
    // The tap itself may have opened a tip, as with place 0; only the direct call below is to
    // count.
    tips.length = 0;
    slot.showTips();
    expect(tips).toEqual(tip);
});

it('tells on which own position a drag ends, before the windows hear of the drop', () => {
    show(7, { index: 4 });
    const source = baseLayer.mainLayer.addChild(Object.assign(new EquipItemRender(), { x: 600, y: 300 }));
    const carry = (x: number, y: number): void => {
        // Registered anew for each drag. The source has no data, so it never reports a drop on
        // itself.
        DragManager.instance.on(source, { type: 2, id: SABRE }, 1, '');
        screen.press(610, 310);
        screen.move(500, 310);
        screen.release(x, y);
    };
    carry(330, 330);
    // This release lies outside the slot, so only the first drag adds its index, 4.
    carry(100, 100);
    expect(ends).toEqual([4]);
});

it('hides a piece while it is carried, and shows it again a moment later', () => {
    const slot = show(7);
    screen.press(330, 330);
    screen.move(400, 330);
    screen.move(450, 330);
    expect(slot.upItem.alpha).toBe(0);
    screen.release(700, 500);
    // 100 ms is short of the 150 ms delay; the 60 ms below make 160 and pass it.
    screen.frame(100);
    expect(slot.upItem.alpha).toBe(0);
    screen.frame(60);
    expect(slot.upItem.alpha).toBe(1);
});

it('lets a piece go whose window has closed while it was carried', () => {
    const error = vi.spyOn(log, 'error');
    const slot = show(7);
    screen.press(330, 330);
    screen.move(500, 330);
    slot.dispose();
    screen.release(500, 330);
    // Long enough for a restore timer to fire, had the disposed slot started one.
    screen.frame(200);
    expect(error.mock.calls).toEqual([]);
});
