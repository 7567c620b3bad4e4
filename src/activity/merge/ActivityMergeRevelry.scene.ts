/*
 * Shows the revelry page in the gallery, once with progress and a claimed goal, once untouched.
 */
import { cm } from '#core/cm';
import { windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, SCENE_ACTIVITY, tellGoals } from '../testGoals';

const [REVELRY, SHOW] = [1171, 999];

/**
 * The rows of activity 1171 are copied under the scene's own activity id, so that the page and
 * `tellGoals` speak of the same goals.
 */
const open = (now: number, taken = 0) =>
    openActivity(SHOW, {
        row: { name: '全服狂欢', description: '普天同庆，凡击败敌人皆可领赏。', link: '2#131' },
        rows: {
            activitygoals: {
                [SCENE_ACTIVITY]: (cm.activitygoals[REVELRY] ?? []).map(goal => ({ ...goal, id: SCENE_ACTIVITY })),
            },
        },
        before: () => {
            becomeSmith({});
            tellGoals({ [SCENE_ACTIVITY]: [now, taken] });
        },
    });

export default windowScene('ActivityMergeRevelry', { begun: open(120, 1), 'at first': open(0) });
