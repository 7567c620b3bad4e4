/*
 * Registers gallery scenes for the card, prayer and kick pages. Each state goes through open,
 * which copies the activity's row into group 6 and passes a preparation step that sets up the
 * player before the tell functions supply sample state.
 */
import { cm } from '#core/cm';
import type { SceneState } from '#kit/gallery/scene';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity } from '../testGoals';
import { CARDS, KICKS, PRAYER, tellCards, tellKicks, tellPrayer } from './testDraws';

/** An activity of the sample world. */
const open = (id: number, before: () => void, after?: () => void): SceneState =>
    openActivity(cm.activitys[id]?.showType ?? 0, {
        row: { ...cm.activitys[id], group: 6 },
        before: () => {
            becomeSmith({ 6: 500 });
            before();
        },
        ...(after && { after }),
    });

/**
 * The pairs for all cards run from 0 with 9 to 9 with 0, so no number repeats on either side.
 */
export default windowScene('SmallDraws', {
    cards: open(CARDS, () => tellCards(2, 3800, [1, 4], [7, 0], [8, 2])),
    'all cards earned': open(CARDS, () =>
        tellCards(0, 0, ...Array.from({ length: 10 }, (_, at) => [at, 9 - at] as [number, number])),
    ),
    prayer: open(PRAYER, () => tellPrayer([], 0, 1)),
    'prayer to pay': open(PRAYER, () => tellPrayer([1, 1, 2, 3, 3], 1)),
    'words of blessing': open(PRAYER, () => tellPrayer([1, 4, 1, 5, 1])),
    kicks: open(KICKS, () => tellKicks([7, 0])),
});
