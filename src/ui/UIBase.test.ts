/*
 * Follows a view through its life: opened by `uim`, refreshed, notified, hidden and disposed, then
 * its red dots and its place in a layer. `BagPop` writes its hooks and notifications into `heard`,
 * and `take` empties that log, so an expectation covers just what came since the last `take`. The
 * log, the two models and the draw counter are shared by the tests.
 */
import { expect, it } from 'vitest';
import { DataBase } from '#core/DataBase';
import { uim } from '#core/late';
import { baseLayer } from '#core/MainLayer';
import { Notif } from '#core/Notif';
import { UIData } from '#core/UIData';
import { Group } from '#kit/Group';
import { clock } from '#platform/clock';
import { frame } from '#platform/frame';
import { tweenCount } from '#platform/tween';
import { openViews } from '../../tests/harness/views';
import { UIBase } from './UIBase';

const WINDOW = 541;
const [bag, store] = [new DataBase(), new DataBase()];
const heard: unknown[] = [];
let draws = 0;

class BagPop extends UIBase {
    readonly button = Object.assign(new Group(), { width: 100, height: 60 });

    override createChildren(): void {
        super.createChildren();
        this.addChild(this.button);
        heard.push('made');
    }

    override myCreated(): void {
        super.myCreated();
        heard.push(`wired ${this.opd.data}`);
        // `show` creates the view before it sets `inView`, so this listener goes to the lasting
        // holdings and survives a refresh.
        this.addAutoEventListener(event => heard.push(event.control === this.button), this.button);
    }

    override refr(): void {
        super.refr();
        heard.push(`shown ${this.opd.data}`);
        this.bindSubject(bag, store);
        // Taken while `inView` is set, so the next `super.refr()` ends these timers and the tween;
        // a second `show` leaves one set running, not two.
        this.every(1000, () => heard.push('second'));
        this.later(500, () => heard.push('later'));
        this.tween(this.button).to({ alpha: 0 }, 300).loop();
    }

    override update(id: number, data?: unknown): void {
        heard.push([id, data]);
        this.redraw(this.draw);
    }

    override closed(): void {
        heard.push('closed');
    }

    private draw(): void {
        draws++;
        // `redraw` gets the bare method, so this checks that it is called with the view as `this`.
        expect(this).toBeInstanceOf(BagPop);
    }
}

const screen = await openViews({ BagPop });
const take = (): unknown[] => heard.splice(0);

it('makes, wires and shows a view in one call, and shows an open one anew', () => {
    const view = uim.show(WINDOW, new UIData('first'));
    expect(take()).toEqual(['made', 'wired first', 'shown first']);
    expect(uim.show(WINDOW, new UIData('second'))).toBe(view);
    expect(take()).toEqual(['shown second']);
    bag.sendNotif(Notif.bagChanged);
    store.sendNotif(Notif.settingChanged, 7);
    screen.frame(1000);
    // Notifications arrive within `sendNotif`, before the frame; the 500 ms timer then comes ahead
    // of the 1000 ms one.
    expect(take()).toEqual([[Notif.bagChanged, undefined], [Notif.settingChanged, 7], 'later', 'second']);
    screen.tap(50, 30);
    expect(take()).toEqual([true]);
    screen.frame(); // the tap doesn't close it
    uim.hide(WINDOW);
});

it('gives everything back when it is hidden', () => {
    const [timers, tweens] = [clock.pending, tweenCount()];
    const view = uim.show(WINDOW);
    uim.hide(WINDOW);
    take();
    bag.sendNotif(Notif.bagChanged);
    // Long enough for both timers to show themselves if they still ran, and the postponed disposal
    // is done by then.
    screen.frame(3000);
    screen.tap(50, 30);
    expect([take(), clock.pending, tweenCount()]).toEqual([[], timers, tweens]);
    expect([uim.getUI(WINDOW), view.parent, view.isDisposed]).toEqual([undefined, null, true]);
});

it('draws a burst of news once, and none while nobody sees the page', () => {
    uim.show(WINDOW);
    draws = 0;
    for (let news = 0; news < 30; news++) bag.sendNotif(Notif.bagChanged);
    expect(draws).toBe(0);
    frame.run(clock.now + 16, true);
    expect(draws).toBe(0);
    screen.frame();
    expect(draws).toBe(1);
    bag.sendNotif(Notif.bagChanged);
    // Hiding drops the mark that the last notification set, so the next frame has nothing to draw.
    uim.hide(WINDOW);
    screen.frame();
    expect(draws).toBe(1);
});

it('shows red dots once there are parts to carry them', () => {
    const view = new BagPop();
    view.updateHint(view.button, true);
    expect(view.button.children).toHaveLength(0);
    baseLayer.popLayer.addChild(view);
    view.updateHint(view.button, true);
    view.updateHint(view.button, false);
    view.updateUIEff(view.button, 'red');
    const [dot, ...more] = view.button.children;
    // At width 100 the dot stands at 84, 16 short of the right edge; at width 20 that would give
    // 4, but it stays at 14.
    expect([dot?.visible, dot?.x, dot?.y, more]).toEqual([true, 84, -6, []]);
    view.button.width = 20;
    view.updateHint(view.button, true);
    expect(dot?.x).toBe(14);
    view.dispose();
});

it.each([
    { uiType: 541, raised: true },
    { uiType: 1400, raised: true },
    { uiType: 216, raised: false },
    { uiType: 800, raised: false },
])('raises windows only: $uiType', ({ uiType, raised }) => {
    const [view, above] = [new BagPop(), new Group()];
    const layer = baseLayer.getLayerByUIType(uiType);
    // Set by hand, since `uim` doesn't open this view and `changelayer` goes by the number.
    view.uiType = uiType;
    layer.addChild(view);
    layer.addChild(above);
    view.changelayer();
    expect(layer.getChildIndex(view) > layer.getChildIndex(above)).toBe(raised);
    view.dispose();
    above.dispose();
    take();
});
