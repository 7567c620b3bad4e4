/*
 * Checks how the count windows limit a number and what they send once the player agrees. The bag
 * is refilled while a window is open, to see that the choice survives or shrinks with it.
 */
import { beforeEach, expect, it } from 'vitest';
import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import { loadScene } from '#kit/gallery/scenes';
import { showScene } from '#kit/gallery/showScene';
import { decodeRequest, isRequest } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { wire } from '#net/messages/wire';
import { AudioManager } from '#ui/sound/AudioManager';
import { openScreen } from '../../../tests/harness/screen';
import { receiveBag, sampleItems } from '../testItems';
import type { CountPop } from './CountPop';

const screen = await openScreen();
const scene = await loadScene('CountPop');
const BOX = 3002;
let place: Group | null = null;
const sent: unknown[][] = [];

/**
 * Stack ids count from 0, so calling it again replaces the same stacks, as a bag change from the
 * server would.
 */
const stacks = (...counts: number[]): void =>
    receiveBag(sampleItems(counts.length, at => ({ lid: Long.from(at), itemId: BOX, count: counts[at] ?? 0 })));

beforeEach(async () => {
    place?.dispose();
    AudioManager.Instance.isSoundMute = true;
    place = await showScene(scene, 'use many');
    sent.length = 0;
    wire.send = (id, bytes) => void (isRequest(id) && sent.push([id, ...(decodeRequest(id, bytes) as unknown[])]));
});

// Untouched, the window uses all 12. A typed 6 is split into 5 and 1, 0 is raised to 1, and 300 is
// cut to 12.
it.each([
    { typed: '', uses: [5, 7] },
    { typed: '6', uses: [5, 1] },
    { typed: '0', uses: [1] },
    { typed: '300', uses: [5, 7] },
])('uses "$typed" of two stacks of 5 and 7, whatever else arrives meanwhile', ({ typed, uses }) => {
    stacks(5, 7);
    screen.frame();
    const view = uim.getUI(UIType.BatchItemUseAlert) as CountPop;
    if (typed) view.txt_num.write(typed);
    // The same stacks arrive again; the redraw in the next frame must not undo what was typed.
    stacks(5, 7);
    screen.frame();
    const { x, y } = view.btn_sure.toStage(80, 20);
    screen.tap(x, y);
    // One request per stack, in the order of the stacks.
    expect(sent).toEqual(uses.map((count, at) => [10004, count, BOX, Long.from(at), 0]));
    expect(uim.getUI(UIType.BatchItemUseAlert)).toBeUndefined();
});

it('offers to make none of what the materials are not enough for', () => {
    const [recipe] = Object.values(cm.compound).flatMap(groups => Object.values(groups).flat());
    uim.show(UIType.BatchItemCompoundAlert, new UIData(recipe));
    const view = uim.getUI(UIType.BatchItemCompoundAlert) as CountPop;
    // The least is 0 here instead of 1, since not even one can be made.
    expect([view.txt_num.text, view.btn_sure.enabled]).toEqual(['0', false]);
});

it('makes no more than the materials are still enough for', () => {
    stacks(50);
    // Each one costs 5 boxes, so 50 boxes are enough for 10 and 20 for 4. The product is no
    // equipment, so the window starts at the maximum.
    const recipe = row('compound', { product: '2001#1', itemid1: `${BOX}#5` });
    const view = uim.show(UIType.BatchItemCompoundAlert, new UIData(recipe)) as CountPop;
    const before = view.txt_num.text;
    stacks(20);
    screen.frame();
    expect([before, view.txt_num.text]).toEqual(['10', '4']);
});
