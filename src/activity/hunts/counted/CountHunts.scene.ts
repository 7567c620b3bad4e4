/*
 * Sets up the count hunt pages in four states by feeding them the messages a server would send.
 * The activity is opened first; then come the total of hunts, the claims and, if asked for, a
 * result.
 */
import { cm } from '#core/cm';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../../tests/harness/smith';
import { openActivity } from '../../testGoals';

/** Hunts of the sample world. */
export const [CYCLES, GREAT] = [19843, 54006];

/** `claimed`: rewards that were taken; `won`: how many things the last hunt has brought. */
const open = (id: number, claimed = 2, won = 0): SceneState =>
    openActivity(cm.activitys[id]?.showType ?? 0, {
        row: { ...cm.activitys[id], group: 6 },
        before: () => becomeSmith({ 28: 12 }),
        after: () => {
            receive(11032, { activityId: id, specialPersonList: [{ treasure: 'HUNT_TOTAL_NUM', count: 23 }] });
            // Reward ids run on from 100 times the activity: two claims for 19843 are 1984300 and
            // 1984301.
            receive(4210, { activityId: id, rewardList: Array.from({ length: claimed }, (_, at) => 100 * id + at) });
            const things = [1151, 2003, 1202, 3022812, 1151, 2, 1152, 499, 1212, 3012].slice(0, won);
            const item = things.map(itemId => ({ uniqueId: Long.Zero, itemId, count: 3, jiPinBean: null }));
            // Without winnings no result is sent, and the panel stays closed.
            if (won) receive(11012, { activityId: id, item, count: won, huntCount: won });
        },
    });

export default windowScene('CountHunts', {
    cycles: open(CYCLES),
    'last cycle': open(CYCLES, 8),
    'something great': open(GREAT),
    won: open(GREAT, 2, 10),
});
