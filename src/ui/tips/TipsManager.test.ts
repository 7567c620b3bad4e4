/*
 * Tests how the manager places, replaces and closes tips, and how tips follow the mouse over a
 * control. Items and equipment are shown by a plain Tip whose size comes from its data, so that
 * positions can be reckoned by hand on a stage of 1280 by 720. The manager is a single shared
 * instance, so each test starts by closing what the one before left open.
 */
import { beforeEach, expect, it } from 'vitest';
import { Capability } from '#core/Capability';
import { baseLayer } from '#core/MainLayer';
import { UILayer } from '#core/registries/UIType';
import { Button } from '#kit/Button';
import { Group } from '#kit/Group';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { List } from '#kit/lists/List';
import { openViews } from '../../../tests/harness/views';
import { TipBase } from '../TipBase';
import { normalTips, tipOn } from './hoverTips';
import { TipKind, TipsManager } from './TipsManager';

/** As wide and high as its data says. */
class Tip extends TipBase {
    /**
     * The size must be set before onResize, which places the tip by it. An x in the data wins over
     * the argument, so that tips side by side can all ask for the same place.
     */
    override show(data: { width: number; height: number; x?: number }, from?: number, x = 0, y = 0): void {
        super.show(data, from, x, y);
        Object.assign(this, { width: data.width, height: data.height, x: data.x ?? x, y });
        this.onResize(1280, 720);
    }
}

class Cell extends ItemRenderer {
    constructor() {
        super();
        Object.assign(this, { width: 100, height: 100 });
    }
}

/**
 * The manager makes tips of items and of equipment by these two names, so both lead to Tip.
 */
const screen = await openViews({ ArmTipsSimple: Tip, ToolTipsSimple: Tip });
const tips = TipsManager.Instance;
const layer = baseLayer.getLayerByUIType(UILayer.tips);
const { item, equipment, text } = TipKind;

beforeEach(() => {
    tips.closeTip();
    // Some tests switch this on and leave it so.
    Capability.mobileUI = false;
});

/**
 * Copies only the geometry, so that toEqual needn't compare whole display objects.
 */
const boxes = () => layer.children.map(({ x, y, width, height, scaleX }) => ({ x, y, width, height, scale: scaleX }));

// The tip keeps 20 clear of the edges: at most 1280 - 300 - 20 = 960 for x and 720 - 400 - 20 =
// 300 for y, and at least 20 for both.
it.each([
    { pointer: { xx: 5, yy: 900 }, x: 20, y: 300 },
    { pointer: { xx: 1270, yy: 5 }, x: 960, y: 20 },
    { pointer: { xx: 400, yy: 100 }, x: 400, y: 100 },
])('keeps a tip for the pointer at $pointer on the stage', ({ pointer, x, y }) => {
    tips.showTips(item, { width: 300, height: 400, ...pointer });
    expect(boxes()).toEqual([{ x, y, width: 300, height: 400, scale: 1 }]);
});

// A row that fits stays at its x; one that would pass 1260 moves left as a whole, as three tips of
// 300 do, from 900 to 1260 - 900 = 360. Widths of 700 and 680 exceed the stage, so they shrink to
// 0.9 and the second starts at 20 + 700 * 0.9 = 650.
it.each([
    { widths: [500, 500], at: 400, x: [260, 760], scale: 1 },
    { widths: [300, 300], at: 100, x: [100, 400], scale: 1 },
    { widths: [300, 300, 300], at: 900, x: [360, 660, 960], scale: 1 },
    { widths: [700, 680], at: 400, x: [20, 650], scale: 0.9 },
])('puts tips of $widths side by side', ({ widths, at, x, scale }) => {
    widths.forEach((width, depth) => {
        // Depth counts from 1; the second and third tips are made on demand. The heights differ,
        // so that the check of the lower edge covers unequal tips.
        tips.showTips(equipment, { width, height: 300 + 10 * depth, x: at }, 1, at, 600, depth + 1);
    });
    expect(boxes().map(box => [box.x, box.scale])).toEqual(x.map(left => [left, scale]));
    // 700 is the height of the stage less the margin of 20.
    for (const { y, height } of boxes()) expect(y + height * scale).toBeLessThanOrEqual(700);
    tips.closeTip();
    expect(layer.children).toEqual([]);
});

// Asking for another kind hides the tip of the former kind. The text's lower edge is at 292, which
// is 300 less the gap of 8.
it('shows one tip at a time', () => {
    tips.showTips(equipment, { width: 300, height: 300 });
    tips.showTips(text, '一段说明', 3, 600, 300);
    expect([layer.children.length, tips._curTip?.tipsType]).toEqual([1, text]);
    const [tip] = boxes();
    expect([tip?.x, (tip?.y ?? 0) + (tip?.height ?? 0)]).toEqual([600, 292]); // above the point
});

// 10 marks a tip asked for by a link, which arms the closing tap only after 200 ms. The first tap
// comes before that and is ignored, the second after it.
it('closes by the next tap, but not by the one that opened it', () => {
    tips.showTips(text, '链接', 10, 600, 300);
    screen.tap(50, 50);
    expect(tips._curTip).not.toBeNull();
    screen.frame(200);
    screen.tap(50, 50);
    expect(tips._curTip).toBeNull();
});

it('closes on touch screens by a tap anywhere', () => {
    Capability.mobileUI = true;
    // No link asks for this tip, so the tap that closes it is not the one clickCloseTip arms.
    tips.showTips(item, { width: 300, height: 300, xx: 400, yy: 100 });
    screen.tap(1200, 700);
    expect([tips._curTip, layer.children]).toEqual([null, []]);
});

// The tap at 460, 160 lies on the tip and on the control beneath it. It closes the tip in both
// cases, but only the list hears it too.
it.each([
    { under: 'a cell of a list', make: () => Object.assign(new List(), { itemRenderer: Cell, items: [1] }), hears: 1 },
    { under: 'a button', make: () => new Button(), hears: 0 },
])('closes by a tap on it, which reaches $under: $hears', ({ make, hears }) => {
    Capability.mobileUI = true;
    const control = baseLayer.popLayer.addChild(Object.assign(make(), { x: 450, y: 150, width: 100, height: 100 }));
    let heard = 0;
    control.onTap(() => heard++);
    tips.showTips(item, { width: 300, height: 300, xx: 400, yy: 100 });
    screen.tap(460, 160);
    expect([heard, tips._curTip]).toEqual([hears, null]);
    control.dispose();
});

// The control spans x 100 to 160, so 120 is over it and 500 is beside it. A second call for the
// same control replaces its text, and an empty text takes the tip away.
it('explains a control while the mouse is over it', () => {
    const control = Object.assign(new Group(), { x: 100, y: 400, width: 60, height: 60 });
    baseLayer.mainLayer.addChild(control);
    const shown = (x: number): string | null => {
        screen.frame();
        screen.move(x, 430);
        const tip = tips._curTip;
        return tip && String(tip.data);
    };
    normalTips(control, '包裹');
    normalTips(control, '背包');
    expect([shown(120), shown(500)]).toEqual(['背包', null]);
    normalTips(control, '');
    expect(shown(120)).toBeNull();
    control.dispose();
});

// The mouse stays still in all three cases, so the tip has to go without any movement that would
// tell of leaving the control.
it.each(['is closed', 'hides', 'lets go'] as const)('takes back its tip when the window under it %s', end => {
    const window = Object.assign(new Group(), { x: 100, y: 400, width: 60, height: 60 });
    const control = window.addChild(Object.assign(new Group(), { width: 60, height: 60 }));
    baseLayer.mainLayer.addChild(window);
    const stop = tipOn(control, ({ x, y }) => tips.showTips(TipKind.text, '包裹', 3, x, y));
    screen.frame();
    screen.move(120, 430);
    screen.frame();
    // Kept to prove that the tip was there before the window went.
    const before = tips._curTip?.data;
    if (end === 'hides') window.visible = false;
    else if (end === 'is closed') window.dispose();
    else {
        window.removeFromParent();
        stop();
    }
    screen.frame();
    expect([before, tips._curTip]).toEqual(['包裹', null]);
    window.dispose();
});
