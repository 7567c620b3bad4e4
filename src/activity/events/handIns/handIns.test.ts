/*
 * Opens the hand-in scene, follows the page's link to the alert with the sets, and reads the count
 * under each piece.
 */
import { expect, it } from 'vitest';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { watchScene } from '../../../../tests/harness/scene';
import { shownPage } from '../../testPage';
import type { ActivityFengyunItemRender } from './ActivityFengyunItemRender';
import type { ActivityRecycleArm } from './ActivityRecycleArm';
import type { ActivityRecycleShowAlert } from './ActivityRecycleShowAlert';
import type { ActivityRecycleShowItem } from './ActivityRecycleShowItem';

const scene = await watchScene('HandIns');

it('lists every piece that a set takes, and counts those in the bag but not those worn', async () => {
    await scene.show('hand in');
    const page = shownPage<ActivityRecycleArm>();
    scene.tap(page.txt_link);
    const { list_item } = uim.getUI(UIType.ActivityRecycleShowAlert) as ActivityRecycleShowAlert;
    const told = (list_item.cells as ActivityRecycleShowItem[]).map(({ list_piece }) =>
        (list_piece.cells as ActivityFengyunItemRender[]).map(({ txt_count }) => txt_count.text),
    );
    // Each inner array is one set. The second takes two pieces, of which the bag holds the first
    // but not the other.
    expect(told).toEqual([['1/1'], ['1/1', '0/1'], ['0/1'], ['0/1']]);
    uim.hide(UIType.ActivityPop);
    // Only `ActivityPop` is hidden here, yet the alert opened from it has to be gone too.
    expect(uim.getUI(UIType.ActivityRecycleShowAlert)).toBeUndefined();
});
