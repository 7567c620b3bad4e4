/*
 * Plays the ways of dragging from one slot: click and click again, holding the mouse button, and a
 * finger. A listener records drops and the slot records restores, so each test can tell a real
 * drop from a drag that was called off. All tests share one manager, so each must end with nothing
 * carried.
 */
import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { Group } from '#kit/Group';
import { openViews } from '../../../tests/harness/views';
import { DragEventData } from './DragEventData';
import { DragManager } from './DragManager';

const screen = await openViews({});
const drag = DragManager.instance;
const layer = baseLayer.getLayerByUIType(UILayer.alerts);
const drops: unknown[] = [];
const restored: boolean[] = [];

GameEventCenter.Instance.addListener(GameEvent.dragReleased, {
    centerEventHandler: (_, data) =>
        void (data instanceof DragEventData && drops.push([data.targetData.id, data.from, data.stopP])),
});

/**
 * Having `clearMouseUp` is what makes a control restorable; the slot gets the call because its
 * place, 1, is among the restored ones.
 */
class Slot extends Group {
    clearMouseUp(restore: boolean): void {
        restored.push(restore);
    }
}
const slot = Object.assign(new Slot(), { x: 100, y: 100, width: 60, height: 60 });
slot.on('press', () => drag.on(slot, { type: 2, id: 7 }, 1, 'lingfu'));

beforeEach(() => {
    // Added again before each test, since one of them takes the slot off the stage.
    baseLayer.mainLayer.addChild(slot);
    // Emptied in place, because the listener and the slot keep writing to these same arrays.
    drops.length = restored.length = 0;
});

it('sticks to the mouse at the first click and drops at the next one', () => {
    screen.tap(130, 130);
    // A mouse release without movement starts the carrying instead of dropping.
    expect([drag._touchStatus, drops]).toEqual([true, []]);
    screen.move(700, 300);
    // The icon is made and moved in the frame update, so it can only be checked after a frame.
    screen.frame();
    expect(layer.children.map(({ x, y, width }) => [x, y, width])).toEqual([[700, 300, 40]]);
    screen.tap(800, 400);
    expect([drops, restored, drag._touchStatus, layer.children]).toEqual([
        [[7, 1, { x: 800, y: 400 }]],
        [true],
        false,
        [],
    ]);
});

it('lets go what came from a window that is closed', () => {
    screen.tap(130, 130);
    screen.frame();
    expect(layer.children).toHaveLength(1);
    // Off the stage, the slot's drag ends at the next frame: the item is restored, but no drop is
    // announced.
    slot.removeFromParent();
    screen.frame();
    expect([layer.children, restored, drag._touchStatus]).toEqual([[], [true], false]);
});

it('is pulled by a mouse whose button stays down', () => {
    screen.frame();
    screen.press(130, 130);
    // This is far beyond the slack of 10, so the drag is already under way and the release drops
    // at once.
    screen.move(700, 300);
    screen.frame();
    expect(layer.children.map(({ x, y }) => [x, y])).toEqual([[700, 300]]);
    screen.release(800, 400);
    expect([drops, layer.children, drag.targetData]).toEqual([[[7, 1, { x: 800, y: 400 }]], [], null]);
});

it('follows a finger, for which a tap is no drag', () => {
    // In mobile mode a release without movement cancels the drag, and the icon follows the last
    // touch instead of the mouse.
    Capability.mobileUI = true;
    const finger = { id: 2 };
    screen.tap(130, 130, finger);
    expect([drops, drag.targetData]).toEqual([[], null]);
    screen.frame();
    screen.press(130, 130, finger);
    screen.move(300, 300, finger);
    screen.frame();
    expect(layer.children).toHaveLength(1);
    screen.release(320, 310, finger);
    expect([drops, layer.children]).toEqual([[[7, 1, { x: 320, y: 310 }]], []]);
    // The flag is shared by all code that reads it, so it is put back at the end.
    Capability.mobileUI = false;
});
