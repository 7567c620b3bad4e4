/*
 * Checks the arrow, the dial and the walk along a path by moving time by hand, frame by frame, and
 * comparing where things stop and how often the callbacks run. Each case gets its own shown page,
 * because the animations are tied to a page and have to settle when it is hidden.
 */
import { describe, expect, it } from 'vitest';
import { Group } from '#kit/Group';
import { UIBase } from '#ui/UIBase';
import { openScreen } from '../../../tests/harness/screen';
import { ArrowRun } from './ArrowRun';
import { DialSpin } from './DialSpin';
import { pathTo, walk } from './walk';

const screen = await openScreen();
const page = (): UIBase => {
    const view = new UIBase();
    screen.root.addChild(view.view);
    view.show();
    return view;
};

describe('an arrow', () => {
    // A run takes the 40 steps asked for plus the way forward to the prize on 20 places. From 5 to
    // 3 that is 18, so 58; from 5 to 5 it is a whole round, so 60. For [1, 4] it goes 4 steps to
    // 4, then 17 on to 1, giving 44 and 57.
    it.each([
        { from: 5, won: [3], steps: [58] },
        { from: 5, won: [5], steps: [60] },
        { from: 0, won: [1, 4], steps: [44, 57] }, // the last one comes first
    ])('takes $steps steps from $from to $won', ({ from, won, steps }) => {
        let [taken, ended] = [0, 0];
        const seen: number[] = [];
        const arrow = new ArrowRun(page(), {
            places: 20,
            steps: () => 40,
            show: () => {
                taken++;
                // tempIndex grows when a prize is reached, so seen holds the running step count at
                // each one: 44 and 101 in the last case.
                if (arrow.tempIndex.length > seen.length) seen.push(taken);
            },
            end: () => ended++,
        });
        arrow.nowIndex = from;
        arrow.run(won);
        const all = steps.reduce((sum, count) => sum + count);
        // Five frames more than the steps need, so that a step too many or a second end would
        // show.
        for (let at = 0; at < all + 5; at++) screen.frame(100);
        expect([seen, arrow.nowIndex, ended, arrow.isRunning]).toEqual([
            steps.map((_, at) => steps.slice(0, at + 1).reduce((sum, count) => sum + count)),
            won[0],
            1,
            false,
        ]);
    });

    it('says when its page closes before the end', () => {
        const view = page();
        let cut = 0;
        const arrow = new ArrowRun(view, { places: 20, steps: () => 40, show() {}, end() {}, cut: () => cut++ });
        arrow.run([7]);
        view.hide();
        expect([cut, arrow.isRunning]).toEqual([1, false]);
    });
});

// The second spin starts from where the first one stopped, which shows that the result does not
// depend on starting at zero. Sector 7 gives 7 * 45 + 22.5 = 337.5 and sector 2 gives 112.5; whole
// turns are taken off with the remainder.
it('stops the pointer in the middle of the sector that was won, and takes taps again', () => {
    const [pointer, glow, button] = [new Group(), new Group(), new Group()];
    const dial = new DialSpin(page(), { pointer, glow, buttons: [button] });
    let ended = 0;
    for (const sector of [7, 2]) {
        dial.spin(sector, () => ended++);
        expect([button.touchEnabled, glow.visible]).toEqual([false, false]);
        screen.frame(1500);
        screen.frame(1600);
        expect([pointer.rotation % 360, glow.rotation, button.touchEnabled]).toEqual([
            sector * 45 + 22.5,
            sector * 45 + 45,
            true,
        ]);
    }
    expect(ended).toBe(2);
});

it('leads a frame round and slows down before the end', () => {
    // From 11 forward to 3 on 12 places is 4 steps; four more rounds make 52, the first fitting
    // count that is not below 50.
    const path = pathTo(11, 3, 12, 50);
    expect([path.length, path[49], path[51]]).toEqual([52, 1, 3]);
    const times: number[] = [];
    let time = 0;
    let end = 0;
    walk(
        page(),
        path,
        left => [300, 200, 100][left - 1] ?? 50,
        () => times.push(time),
        () => {
            end = time;
        },
    );
    // Time is advanced after the frame, so the callbacks note the frame's start. That does no
    // harm, as the gaps between steps are what is compared.
    for (; time < 4000; time += 50) screen.frame(50);
    const last = times[51] ?? 0;
    expect([end, last - (times[50] ?? 0), (times[50] ?? 0) - (times[49] ?? 0)]).toEqual([last, 300, 200]);
});

it('points at what was won, and takes taps again, when its page closes before the wheel has stopped', () => {
    const [pointer, glow, button] = [new Group(), new Group(), new Group()];
    const view = page();
    let ended = 0;
    new DialSpin(view, { pointer, glow, buttons: [button] }).spin(3, () => ended++);
    screen.frame(700);
    view.hide();
    screen.frame(3000);
    // Here the rotation is compared without a remainder: 3 * 45 + 22.5 = 157.5. The end callback
    // must have run once, even after 3000 ms more.
    expect([pointer.rotation, glow.visible, button.touchEnabled, ended]).toEqual([157.5, true, true, 1]);
});
