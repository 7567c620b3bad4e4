/*
 * Drives the three kinds of ring hunts through the gallery scene: taps buttons, feeds in server
 * answers, lets frames pass, then compares the texts and the messages sent. The tests cover the
 * requests, the counter that waits for the arrow, the notice that a result was seen, and the
 * flight of winnings. Timing matters here, since a count that arrives during a hunt is held back.
 */
import { expect, it, vi } from 'vitest';
import { cm } from '#core/cm';
import { ITEM } from '#core/tables/item';
import { row } from '#core/tables/Row';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { bagFlight } from '#world/entities/bagFlight';
import { watchScene } from '../../../../tests/harness/scene';
import { SCENE_ACTIVITY as ID } from '../../testGoals';
import { shownPage } from '../../testPage';
import type { RingHuntPage } from './RingHuntPage';

/** Tells that a result was seen. */
const SEEN = 4139;
const scene = await watchScene('RingHunts');
/**
 * Looked up at each call, because a test may show another scene and a kept page would then be the
 * old one.
 */
const page = () => shownPage<RingHuntPage>();
/**
 * Laid over a blank answer, so that only the fields that matter to the counter are spelled out.
 */
const counts = (count: number) => ({
    ...blankAnswer(11032),
    activityId: ID,
    specialPersonList: [{ treasure: 'HUNT_TOTAL_NUM', count }],
});

// The text shows what lies beyond the last milestone: 1234 gives 234, and exactly 500 starts again
// at 0. Honours differs in its request: it has its own message number, and its larger hunt sends 2
// where the others send 10.
it.each([
    { state: 'lucky', count: 500, text: '0/499', one: [11011, ID, 1], ten: [11011, ID, 10] },
    { state: 'honours', count: 500, text: '0/499', one: [4138, ID, 1], ten: [4138, ID, 2] },
    { state: 'rings', count: 1234, text: '234/499', one: [11011, ID, 1], ten: [11011, ID, 10] },
])('$state: hunts, and counts to the next milestone', async ({ state, count, text, one, ten }) => {
    await scene.show(state);
    receive(11032, counts(count));
    scene.frame();
    expect(page().txt_bar.text).toBe(text);
    expect(scene.tap(page().btn_one)[0]).toEqual([one]);
    expect(scene.tap(page().btn_ten)[0]).toEqual([ten]);
});

it('tells that a result was seen, after a run only where the server waits for that', async () => {
    await scene.show('lucky');
    receive(11012, {
        ...blankAnswer(11012),
        activityId: ID,
        item: [{ uniqueId: Long.Zero, itemId: 2, count: 50, jiPinBean: null }],
    });
    expect(scene.sent.filter(([id]) => id === SEEN)).toEqual([[SEEN, ID, 1]]); // counts of hunts are asked for, too
    await scene.show('arrow runs');
    expect([page().btn_one.enabled, page().btn_ten.enabled]).toEqual([false, false]);
    // Sixty frames of 100 make 6000, enough for the arrow to stop and the buttons to come back.
    for (let at = 0; at < 60; at++) scene.frame(100);
    expect([page().btn_one.enabled, scene.sent]).toEqual([true, []]);
});

it('counts on after a hunt that the server has refused', async () => {
    await scene.show('lucky');
    scene.tap(page().btn_one);
    receive(11032, counts(600));
    scene.frame();
    expect(page().txt_bar.text).toBe('0/499'); // only once the arrow has stopped
    // No result has come for the tapped hunt, so the count is let through by time alone: 600 then
    // shows as 100.
    scene.frame(3000);
    expect(page().txt_bar.text).toBe('100/499');
});

it('counts a second hunt only with its own result, however soon it follows', async () => {
    await scene.show('lucky');
    scene.tap(page().btn_one);
    scene.frame(2000);
    scene.tap(page().btn_one);
    receive(11032, counts(600));
    // By now 4000 have passed since the first tap but only 2000 since the second. The previous
    // test shows that a wait is over after 3000, so the old count proves that the second tap began
    // a wait of its own.
    scene.frame(2000);
    expect(page().txt_bar.text).toBe('0/499');
});

it.each(['lucky', 'honours', 'rings'])(
    '%s: what was won flies to the warehouse, also off a ring that leaves a prize out',
    async state => {
        const [CLOSED, BLADE] = [990_001, 101130];
        await scene.show(state);
        // Integer keys come in ascending order, so the first entry is row 1, the one that is
        // closed below.
        const [first, ...others] = Object.entries(cm.treasuryReward[ID] ?? {});
        // The tables are replaced by widened copies, and the page is shown again afterwards so
        // that it works from the changed rows.
        cm.conditions = { ...cm.conditions, [CLOSED]: row('conditions', { conditionType: 1, conditionParam: '9999' }) };
        const prizes = Object.fromEntries([
            [1, row('treasuryReward', { ...first?.[1], conditions: `${CLOSED}` })],
            ...others,
        ]);
        cm.treasuryReward = { ...cm.treasuryReward, [ID]: prizes };
        page().show();
        const fly = vi.spyOn(bagFlight, 'add2').mockReturnValue();
        const item = [{ uniqueId: Long.Zero, itemId: BLADE, count: 1, jiPinBean: null }];
        // Honours answers with a row number, the others with the item itself. Row 7 is the blade,
        // `101130#1`, so both answers must lead to the same icon. Once row 1 is left out, places
        // and row numbers no longer run in step, and counting places would pick another prize.
        if (state === 'honours') receive(4142, { groupCounts: [], rewardId: [7] });
        else receive(11012, { ...blankAnswer(11012), activityId: ID, item });
        expect(fly.mock.calls[0]?.[0]).toMatchObject([{ icon: cm.item[BLADE]?.[ITEM.icon] }]);
        fly.mockRestore();
    },
);
