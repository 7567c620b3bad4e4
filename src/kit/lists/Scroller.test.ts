/*
 * Runs scrollers through simulated fingers, wheel turns and frames, and compares where their
 * content then stands. Time passes only when a test asks for a frame, so speeds and glides come
 * out the same on each run. The screen is opened anew before each test, and the helpers below put
 * a scroller on it and move a finger over it. One test leaves the screen aside and drives a bare
 * axis, to check the formulas of its movement by themselves.
 */
import { beforeEach, expect, it } from 'vitest';
import { stage } from '#platform/stage';
import { tween } from '#platform/tween';
import { openScreen } from '../../../tests/harness/screen';
import { Button } from '../Button';
import type { Control } from '../Control';
import { Group } from '../Group';
import { Label } from '../Label';
import { Rect } from '../Rect';
import { ScrollAxis } from './ScrollAxis';
import { Scroller, type ScrollPolicy } from './Scroller';

let screen: Awaited<ReturnType<typeof openScreen>>;
beforeEach(async () => {
    screen = await openScreen();
});

function content(width: number, height: number): Rect {
    const rect = new Rect();
    Object.assign(rect, { width, height });
    return rect;
}

/** At 100, 100; 300 x 200. */
function openScroller(viewport: Control, policyX: ScrollPolicy = 'off', policyY: ScrollPolicy = 'auto'): Scroller {
    const scroller = new Scroller();
    Object.assign(scroller, { x: 100, y: 100, width: 300, height: 200, viewport, policyX, policyY });
    screen.root.addChild(scroller.view);
    screen.frame();
    return scroller;
}

/** Moves a finger in steps of a frame each; it stays down. */
function drag(from: [x: number, y: number], ...to: [x: number, y: number][]): void {
    // The frame comes before each move, so the last move and a `letGo` right after it share one
    // moment. A test that wants the finger to rest first has to add a frame of its own.
    screen.press(...from, { id: 2 });
    for (const place of to) {
        screen.frame();
        screen.move(...place, { id: 2 });
    }
}
/**
 * Needs the id used in `drag`. Who follows a touch is kept in a map that outlives a test, so a
 * drag that is never let go would still own id 2 in the next one.
 */
const letGo = (x: number, y: number): void => screen.release(x, y, { id: 2 });

it('follows a finger after 10 units, and the button under it is not tapped', () => {
    const group = new Group();
    const button = group.addChild(new Button());
    let taps = 0;
    button.onTap(() => taps++);
    Object.assign(button, { width: 300, height: 1000 });
    const scroller = openScroller(group);
    // Exactly 10 units is not yet enough. Below, 239 is the eleventh unit: that move only claims
    // the finger, and scrolling counts from there, 239 - 209 = 30.
    drag([200, 250], [200, 240]);
    expect(scroller.scrollY).toBe(0);
    letGo(200, 240);
    expect(taps).toBe(1);
    drag([200, 250], [200, 239], [200, 209]);
    expect(scroller.scrollY).toBe(30);
    letGo(200, 209);
    expect(taps).toBe(1);
});

it('coasts when a moving finger lets go, and springs back from beyond an end', () => {
    const scroller = openScroller(content(300, 1000));
    const told: string[] = [];
    scroller.onDragEnd(() => told.push('let go'));
    // The first 20 units go into claiming the finger; the three steps of 16 after it make the 48.
    drag([200, 290], [200, 270], [200, 254], [200, 238], [200, 222]);
    letGo(200, 222);
    const start = scroller.scrollY;
    expect(start).toBe(48);
    for (let at = 0; at < 200; at++) screen.frame();
    // A precision of -1 allows a difference of just under 5, enough for the last half unit that
    // coasting leaves out.
    expect(scroller.scrollY).toBeCloseTo(start + 325, -1); // at 1 unit a ms
    expect(told).toEqual(['let go']);
    drag([200, 150], [200, 170], [200, 1000]);
    expect(scroller.scrollY).toBeLessThan(-200);
    // Longer than the 100 ms over which a finger's speed is measured, so letting go adds none and
    // the spring alone brings the content back.
    screen.frame(200); // held still
    letGo(200, 1000);
    for (let at = 0; at < 60; at++) screen.frame();
    expect(scroller.scrollY).toBe(0);
    scroller.bounces = false;
    drag([200, 150], [200, 170], [200, 1000]);
    expect(scroller.scrollY).toBe(0);
    letGo(200, 1000);
});

it('moves the same way however time is cut into frames', () => {
    const run = (steps: number): number[] => {
        const axis = new ScrollAxis();
        axis.end = 500;
        axis.release(3); // runs into the end after about 240 ms
        const places: number[] = [];
        for (let ms = 0; ms < 600; ms += 100) {
            // With one step of 100 ms the end is met in the middle of a step, and the time left
            // over has to go to the spring.
            for (let step = 0; step < steps; step++) axis.advance(100 / steps);
            places.push(Math.round(axis.position * 10) / 10);
        }
        return places;
    };
    const smooth = run(50);
    expect(run(1)).toEqual(smooth);
    // Equal lists alone would also come from an axis that stops dead at 500; this one gets to
    // about 538.
    expect(Math.max(...smooth)).toBeGreaterThan(510);
});

it('gives the finger to the one of several scrollers that goes its way', () => {
    const row = new Scroller();
    Object.assign(row, { width: 300, height: 100, policyX: 'auto', policyY: 'off', viewport: content(900, 100) });
    const group = new Group();
    group.addChild(row);
    group.addChild(Object.assign(content(300, 800), { y: 100 }));
    const page = openScroller(group);
    drag([200, 150], [180, 155], [150, 100]);
    letGo(150, 100);
    expect([row.scrollX, page.scrollY]).toEqual([30, 0]);
    row.stop();
    // Once the page has the finger, the long way to the left no longer counts: only 130 - 120 = 10
    // is scrolled.
    drag([200, 150], [195, 130], [100, 120]);
    letGo(100, 120);
    expect([row.scrollX, page.scrollY]).toEqual([30, 10]);
    row.stop();
    page.stop();

    const inner = new Scroller();
    Object.assign(inner, { width: 300, height: 100, viewport: content(300, 140) });
    const column = new Group();
    column.addChild(inner);
    column.addChild(Object.assign(content(300, 800), { y: 100 }));
    page.viewport = null;
    page.viewport = column;
    inner.scrollY = 40;
    screen.frame();
    // At 160 the inner one lets the finger pass once, and the page takes it there: 160 - 139 = 21.
    // Had nobody taken it, the inner one would at 159. The 10 units the page had moved earlier
    // must be gone by now.
    drag([200, 180], [200, 160], [200, 159], [200, 139]); // the inner one is at its end
    letGo(200, 139);
    expect([inner.scrollY, page.scrollY]).toEqual([40, 21]);
});

it('is moved by code: within its ends, at once or in a while', () => {
    const scroller = openScroller(content(300, 1000));
    scroller.scrollTo({ y: 5000 });
    expect([scroller.scrollY, scroller.endY, scroller.contentHeight]).toEqual([800, 800, 1000]);
    scroller.scrollTo({ y: 400 }, 100);
    screen.frame(200);
    expect(scroller.scrollY).toBe(400);
    tween(scroller).to({ scrollY: 85 }, 100);
    screen.frame(50);
    // Halfway from 400 to 85.
    expect(scroller.scrollY).toBe(242.5);
    screen.frame(50);
    expect(scroller.viewport?.view.y).toBe(-85);
    // The content now ends at 260 - 200 = 60, so a position of 85 has to come along.
    if (scroller.viewport) scroller.viewport.height = 260;
    screen.frame();
    expect([scroller.scrollY, scroller.endY]).toEqual([60, 60]);
    scroller.policyY = 'off';
    expect(scroller.endY).toBe(0);
});

it('glides with the wheel, and hands it on at its end', () => {
    const inner = new Scroller();
    Object.assign(inner, { width: 300, height: 100, viewport: content(300, 150) });
    const group = new Group();
    group.addChild(inner);
    group.addChild(Object.assign(content(300, 800), { y: 100 }));
    const page = openScroller(group);
    const turn = (): void => {
        const event = { clientX: 200, clientY: 150, deltaX: 0, deltaY: 30, deltaMode: 0 };
        // A plain event accepts these fields; on a real `WheelEvent` they are read-only and
        // assigning them would throw.
        stage.renderer?.canvas.dispatchEvent(Object.assign(new Event('wheel'), event));
        for (let at = 0; at < 10; at++) screen.frame();
    };
    turn();
    expect([inner.scrollY, page.scrollY]).toEqual([30, 0]);
    turn();
    turn();
    // The second turn has room for only 20 of its 30, and the other 10 are dropped. The page moves
    // with the third turn, which finds the inner one already at its end.
    expect([inner.scrollY, page.scrollY]).toEqual([50, 30]);
});

it('moves a group as one, but leaves a text to its window, which may still be fading in', () => {
    const [group, label] = [new Group(), new Label('滚滚长江东逝水')];
    openScroller(group);
    openScroller(label);
    // A render group in PixiJS is moved by one transform of its own, without new ones for all its
    // children.
    expect([group, label].map(({ view }) => view.isRenderGroup)).toEqual([true, false]);
});
