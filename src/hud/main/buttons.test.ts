/*
 * Opens the busy scene of both layouts at several stage sizes and expects no two pressable
 * controls to overlap. buttonsOf collects them from the main and pop layers, isOn compares their
 * stage rectangles, and nameOf makes a failure readable. Each case measures twice, the second time
 * with the dig button in place of two others. The scene is disposed before the expectation, so a
 * failed comparison does not leave it standing.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { UIType } from '#core/registries/UIType';
import { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { Image } from '#kit/Image';
import { ScrollBar } from '#kit/lists/ScrollBar';
import { openScreen } from '../../../tests/harness/screen';
import type { HomeUiDownCtrl } from '../bars/HomeUiDownCtrl';

/** Round buttons may come that close. */
const TOUCH = 3;

/** What can be pressed in a view, but for cells of lists, which scroll out of sight. */
function buttonsOf(view: Control): Control[] {
    if (!view.visible || view instanceof ScrollBar) return [];
    // The search stops at a button, so its own inner parts are not reported as lying on it.
    if (view instanceof Button || (view instanceof Image && view.touchEnabled)) return [view];
    return view instanceof Group ? view.children.flatMap(buttonsOf) : [];
}

/** The name that its window gives to a button. */
function nameOf(button: Control): string {
    // Climbs from the nearest parent outwards and takes the first property that holds this very
    // control.
    for (let view = button.parent; view; view = view.parent)
        for (const [name, part] of Object.entries(view)) if (part === button) return name;
    return button.constructor.name;
}

function isOn(one: Control, other: Control): boolean {
    const [a, b] = [one.toStage(0, 0), other.toStage(0, 0)];
    const across = Math.min(a.x + one.width, b.x + other.width) - Math.max(a.x, b.x);
    const down = Math.min(a.y + one.height, b.y + other.height) - Math.max(a.y, b.y);
    // Both overlaps must exceed the limit: two buttons 40 wide at x 0 and 37 share 3 and pass, at
    // 0 and 36 they share 4. Controls that are apart give a negative number.
    return Math.min(across, down) > TOUCH;
}

/** The names of those that lie on each other now. */
function covered(): string[][] {
    const views = [baseLayer.mainLayer, baseLayer.popLayer].flatMap(({ children }) => [...children]) as Control[];
    const buttons = views.flatMap(buttonsOf);
    return buttons.flatMap((one, at) =>
        buttons.slice(at + 1).flatMap(other => (isOn(one, other) ? [[nameOf(one), nameOf(other)]] : [])),
    );
}

it.each([
    ['Hud', 1280, 720],
    ['Hud', 1600, 720],
    ['Hud', 1280, 960],
    ['DesktopHud', 1280, 720],
    ['DesktopHud', 1920, 1080],
])('%s, %i x %i: no button lies on another, however many there are', async (name, width, height) => {
    const screen = await openScreen(width, height);
    const place = await showScene(await loadScene(name), 'busy');
    for (let step = 0; step < 3; step++) screen.frame(500);
    const busy = covered();
    const bar = uim.getUI(UIType.H5HomeUIDownCtrl) ?? uim.getUI(UIType.HomeUiDownCtrl);
    const { btn_npcTips, btn_wa } = bar as HomeUiDownCtrl;
    btn_npcTips.visible = btn_wa.visible = false; // nobody stands where treasures are hunted
    uim.show(UIType.DigButtonCtrl);
    screen.frame(500);
    const hunting = covered();
    uim.hide(UIType.DigButtonCtrl);
    place.dispose();
    expect({ busy, hunting }).toEqual({ busy: [], hunting: [] });
});
