/*
 * Opens the hunt reward scenes and checks what their pages show and which messages a tap sends.
 * Two pure functions, barOf and ownShare, are checked directly with numbers.
 */
import { expect, it } from 'vitest';
import type { List } from '#kit/lists/List';
import { watchScene } from '../../../tests/harness/scene';
import { shownPage } from '../testPage';
import { type ActivityKuaFuMiBao, barOf } from './milestones/ActivityKuaFuMiBao';
import type { ActivityMingJiangJingJi } from './milestones/ActivityMingJiangJingJi';
import type { PearlCell } from './pearls/ActivityLongZhuCell';
import type { PearlPage } from './pearls/PearlPage';
import { ownShare } from './weekend/ActivityWeekenMaster1';

const scene = await watchScene('HuntRewards');
/**
 * The cast is unchecked: the caller must name the cell class that the list really uses.
 */
const cellsOf = <C>(list: List): C[] => list.cells as unknown as C[];

it('fills pearls up to the next one, and claims only those that are full', async () => {
    await scene.show('pearls');
    const cells = cellsOf<PearlCell>(shownPage<PearlPage>().list_pearls);
    expect(cells.map(cell => cell.txt_point.text)).toEqual(['100%', '100%', '100%', '80%', '0%', '0%', '0%']);
    // The first pearl is full as well but sends nothing; the fourth stands at 80% and is silent
    // too.
    expect([0, 1, 3].map(at => cells[at] && scene.tap(cells[at].img_zhu)[0])).toEqual([[], [[4165, 54011, 5]], []]);
});

// A segment is 461 / 8 = 57.625 wide. The last one is reckoned back from the end with 57, so 1001
// gives 461 - 57 * 0.999, about 404.06.
it('fills the bar segment by segment', () => {
    expect([0, 50, 100, 1000, 2000, 3000].map(barOf)).toEqual([0, 57.625, 115.25, 403.375, 461, 461]);
    expect(barOf(1001)).toBeCloseTo(404.06, 2);
});

// The second half of the step adds the last third: 450 of 600 gives 2/3 + 1/6 = 5/6.
it('fills two thirds with the first half of a step', () => {
    expect([0, 300, 450, 600].map(count => ownShare(count, 600, 600))).toEqual([0, 2 / 3, 5 / 6, 1]);
    expect(ownShare(0, 600, 100)).toBe(0); // more than one and a half steps away
});

it('asks for the reward of a number of hunts, and passes over groups that are done', async () => {
    await scene.show('number of hunts');
    const [, , third] = shownPage<ActivityKuaFuMiBao>().list_item.cells;
    expect(third && scene.tap(third)[0]).toEqual([[4202, 54016, 100]]);
    // State 0 throughout means that the group shown has nothing reached yet.
    await scene.show('all generals of a group');
    expect(shownPage<ActivityMingJiangJingJi>().list_item.items.source).toMatchObject(
        [20, 30, 50, 80].map(times => ({ row: { times }, state: 0 })),
    );
});
