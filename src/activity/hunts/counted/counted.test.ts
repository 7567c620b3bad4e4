import { expect, it } from 'vitest';
import { cm } from '#core/cm';
import { receive } from '#main/gallery';
import { watchScene } from '../../../../tests/harness/scene';
import { shownPage } from '../../testPage';
import type { CountHuntPage, CountReward } from './CountHuntPage';

const scene = await watchScene('CountHunts');
const page = () => shownPage<CountHuntPage>();
const [CYCLES, GREAT] = [19843, 54006];

it('shows eight rewards at a time, and claims one that is reached', async () => {
    await scene.show('cycles');
    const { list_reward: list } = page();
    expect(list.items.length).toBe(8);
    // One slot of each kind after 23 hunts with two claims: slot 1 is taken, slot 2 is reached and
    // free to claim, slot 4 is not reached yet.
    const slots = [1, 2, 4].map(at => list.getCell(at)).flatMap(cell => cell ?? []);
    const id = 100 * CYCLES;
    expect(slots.map(slot => scene.tap(slot)[0])).toEqual([[], [[4209, CYCLES, id + 2]], []]);
    await scene.show('last cycle');
    // With eight claimed the page moves to the second cycle, where just the ninth reward is left.
    expect(page().list_reward.items.source.map(one => (one as CountReward).reward.count)).toEqual([150]);
});

it('lets the player go on after a result, and tells what lacks', async () => {
    await scene.show('won');
    // Ten things were won, so only the button for ten more is offered.
    expect([page().btn_oneagain0.visible, page().btn_tenagain.visible]).toEqual([false, true]);
    expect(scene.tap(page().btn_tenagain)[0]).toEqual([[11011, GREAT, 10]]);
    scene.tap(page().btn_sure);
    expect(page().group_tip.visible).toBe(false);
    const costs = cm.fortreasureCost[GREAT];
    // Raises both prices beyond what the player holds; nothing may be sent then, only the message
    // shown.
    Object.assign(cm.fortreasureCost, { [GREAT]: [{ cost: '28#99' }, { cost: '28#999' }] });
    expect(scene.tap(page().btn_one)).toEqual([[], ['道具不足']]);
    // The tables are shared, so the real prices go back before the test continues.
    Object.assign(cm.fortreasureCost, { [GREAT]: costs });
    receive(11032, { activityId: GREAT, specialPersonList: [{ treasure: 'HUNT_TOTAL_NUM', count: 30 }] });
    // The list is read after a frame, once the new total of 30 has been drawn.
    scene.frame();
    expect(page().list_reward.items.source.filter(one => (one as CountReward).isReached)).toHaveLength(5);
});
