/*
 * Plays the strip, wheel and ring windows on a test screen, with `receive` standing in for the
 * server. Requests that the windows send are decoded into `sent`, so the tests can compare them
 * exactly, in order and number. Time passes only through `pass`, which makes the moments of the
 * animations predictable.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { receive } from '#main/gallery';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { openScreen } from '../../../tests/harness/screen';
import { receiveBag, sampleItems } from '../testItems';
import type { BagDialBoxDialogPop } from './BagDialBoxDialogPop';
import type { BagLuckBoxDialogPop } from './BagLuckBoxDialogPop';
import type { BagRandomBoxDialogPop } from './BagRandomBoxDialogPop';

const screen = await openScreen();
const scene = await loadScene('Boxes');
const [STRIP, WHEEL, RING] = [3021, 3022, 3023];
const [OPEN, TAKE] = [207001, 207003];
let place: Group | null = null;
const sent: unknown[][] = [];

// The scene is shown for its set-up, such as the player's career, and its window is then hidden.
// `sent` is emptied after that, so requests from hiding it don't count.
beforeEach(async () => {
    place?.dispose();
    place = await showScene(scene, 'strip');
    uim.hideAllUI();
    sent.length = 0;
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
});

function tap(control: Control): void {
    const { x, y } = control.toStage(control.width / 2, control.height / 2);
    screen.tap(x, y);
}

/** Lets time pass in frames of a tenth of a second. */
function pass(ms: number): void {
    // The last frame takes the rest: 250 ms become frames of 100, 100 and 50.
    for (let left = ms; left > 0; left -= 100) screen.frame(Math.min(100, left));
}

/** Two stacks of a box; the first has one, the second has the others. */
function hold(itemId: number, count: number): void {
    // A count of 1 leaves no second stack, as the 0 is filtered out; a count of 5 gives stacks of
    // 1 and 4, with ids 1 and 2.
    const counts = [1, count - 1].filter(Boolean);
    receiveBag(sampleItems(counts.length, at => ({ itemId, lid: Long.from(at + 1), count: counts[at] ?? 0 })));
}

/**
 * Items 1001 to 1007, then 1001 again, so the list also holds a duplicate.
 */
const eight = Array.from({ length: 8 }, (_, at) => ({ boxId: WHEEL * 10 + 1, itemId: 1001 + (at % 7), count: 1 }));

it('stops a strip with the prize in the frame, wherever the prize stands', () => {
    hold(STRIP, 2);
    const groups = (cm.box[STRIP]?.items ?? '').split('#').map(entry => Number(entry.split('-')[0]));
    for (const [boxId = 0, itemId] of [
        [groups[0], 499],
        [groups[2], 6],
    ] as const) {
        const view = uim.show(
            UIType.BagDialBoxDialogPop,
            new UIData({ id: STRIP, lid: Long.from(1) }),
        ) as BagDialBoxDialogPop;
        tap(view.btn_go);
        receive(207002, { openBoxBean: [{ boxId, itemId, count: 1 }], index: 0 });
        pass(500);
        // This second tap must send nothing: `sent` ends up with one OPEN and one TAKE for each
        // round.
        tap(view.btn_go);
        pass(9000);
        // Cells are 66 apart and the frame stands at 228: with the list at -1092, (228 + 1092) /
        // 66 gives cell 20.
        const at = Math.round((228 - view.list_items.x) / 66);
        expect([view.list_items.items.getItemAt(at), view.state]).toMatchObject([{ itemId }, 0]);
        // Rounding above would hide a strip that stops between two cells, so the exact position is
        // checked too.
        expect(view.list_items.x + at * 66).toBeCloseTo(228);
        uim.hide(UIType.BagDialBoxDialogPop);
    }
    expect(sent).toEqual([[OPEN, Long.from(1)], [TAKE], [OPEN, Long.from(1)], [TAKE]]);
});

it('takes the prize of a strip that is closed while it spins, once', () => {
    hold(STRIP, 1);
    const view = uim.show(UIType.BagDialBoxDialogPop, new UIData({ id: STRIP, lid: Long.from(1) }));
    tap((view as BagDialBoxDialogPop).btn_go);
    // Closed before any answer came; the prize must still be taken, and the 9 seconds after it
    // must not take it again.
    uim.hide(UIType.BagDialBoxDialogPop);
    pass(9000);
    expect(sent).toEqual([[OPEN, Long.from(1)], [TAKE]]);
});

it.each([
    { index: 0, steps: 32 },
    { index: 1, steps: 25 },
])(
    'runs $steps steps on a wheel to the prize in cell $index, and opens the next stack afterwards',
    ({ index, steps }) => {
        hold(WHEEL, 2);
        const data = new UIData({ id: WHEEL, lid: Long.from(1) });
        const view = uim.show(UIType.BagLuckBoxDialogPop, data) as BagLuckBoxDialogPop;
        receive(207002, { openBoxBean: eight, index });
        tap(view.btn_goTo);
        pass(steps * 100);
        // After exactly the given steps the prize is not yet taken; 200 ms later it is.
        expect(sent).toEqual([[OPEN, Long.from(1)]]);
        pass(200);
        // `splice(0)` also empties the record, so the next check sees only what follows.
        expect(sent.splice(0)).toEqual([[OPEN, Long.from(1)], [TAKE]]);
        // The stack that the window was opened with is gone, so the next OPEN has to name stack 2.
        receiveBag(sampleItems(1, () => ({ itemId: WHEEL, lid: Long.from(2), count: 1 })));
        // Two taps, but a single OPEN is expected below.
        for (const _ of ['once', 'again before the answer']) tap(view.btn_goTo);
        receive(207002, { openBoxBean: eight, index: 3 });
        pass(500);
        uim.hide(UIType.BagLuckBoxDialogPop);
        expect(sent).toEqual([[OPEN, Long.from(2)], [TAKE]]);
    },
);

it('shows what came out of a ring, and goes on with the next box', () => {
    hold(RING, 2);
    const beans = eight.map(({ itemId, count }) => ({ itemId, count }));
    // The record alone brings up the window; nothing here calls `uim.show`.
    receive(10041, { beans, index: 3, cfgId: RING, announceId: 9 });
    const view = uim.getUI(UIType.BagRandomBoxDialogPop) as BagRandomBoxDialogPop;
    // With the effect off the prize appears within the tap, so no time has to pass.
    gd.bag.bagRandomBoxShowEff = false;
    tap(view.btn_open);
    // Index 3 counts from 1 and means the third bean, item 1003.
    expect([view.item.data?.itemId, sent.splice(0)]).toEqual([1003, [[6014, 9, 1003, RING], [10046]]]);
    for (const _ of ['once', 'again before the answer']) tap(view.btn_open);
    expect(sent.splice(0)).toEqual([[10004, 1, RING, Long.Zero, 0]]);
    receive(10041, { beans, index: 1, cfgId: RING, announceId: 9 });
    // The second prize was never revealed, yet closing the window announces it: index 1, item
    // 1001.
    uim.hide(UIType.BagRandomBoxDialogPop);
    expect(sent).toEqual([[6014, 9, 1001, RING], [10046]]);
});
