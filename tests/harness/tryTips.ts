import { expect } from 'vitest';
import { Capability } from '#core/Capability';
import { baseLayer } from '#core/MainLayer';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { List } from '#kit/lists/List';
import { TipsManager } from '#ui/tips/TipsManager';
import { partAt } from '#ui/underPoint';
import { openScreen } from './screen';

const FINGER = { id: 2 };

function* listsIn(control: Control): Generator<List> {
    if (!control.visible || !control.touchChildren) return;
    if (control instanceof List) yield control;
    if (control instanceof Group) for (const child of control.children) yield* listsIn(child);
}

const middle = (control: Control): [x: number, y: number] => {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    return [x, y];
};

/** On a phone: taps a thing in each list of a scene, then its neighbour under the tip, which must hear of that. */
export async function tryTips(name: string): Promise<void> {
    const { states, ...scene } = await loadScene(name);
    const screen = await openScreen();
    const tips = TipsManager.Instance;
    const swallowed: string[] = [];
    for (const state of Object.keys(states)) {
        Capability.mobileUI = true;
        const place = await showScene({ ...scene, states }, state);
        screen.frame(500);
        for (const list of listsIn(baseLayer.popLayer)) {
            const cells = [...list.children];
            const [first] = cells;
            if (!first || cells.length < 2) continue;
            let heard = 0;
            const stop = list.onItemTap(() => heard++);
            screen.tap(...middle(first), FINGER);
            screen.frame();
            const tip = tips._curTip;
            const neighbour = tip && cells.find(cell => tip.isAt(...middle(cell)) && !partAt(tip, ...middle(cell)));
            const hears = (): boolean => {
                heard = 0;
                if (neighbour) screen.tap(...middle(neighbour), FINGER);
                return heard > 0;
            };
            if (neighbour && !hears()) {
                tips.closeTip();
                if (hears()) swallowed.push(state); // else something else keeps taps from it
            }
            stop();
            tips.closeTip();
        }
        place.dispose();
        screen.frame();
    }
    Capability.mobileUI = false;
    expect(swallowed).toEqual([]);
}
