import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { points, steps } from './content';

interface Blessings {
    progress: number;
    rewardList: number[];
}

/** By activity. */
const blessingsOf = kept('blessings', (): Record<number, Blessings> => ({}));

function recordOf({ role }: Player, activity: number): Blessings {
    const all = blessingsOf(role);
    all[activity] ??= { progress: 0, rewardList: [] };
    return all[activity];
}

const tell = (player: Player, activityId: number): void =>
    player.session.send(4225, { activityId, ...recordOf(player, activityId) });

const ACTIVITIES = [...new Set(Object.values(points).map(({ activity }) => activity))];

export default feature({
    welcome(_server, player) {
        for (const activity of ACTIVITIES) tell(player, activity);
    },
    due: (_server, player) =>
        ACTIVITIES.flatMap(activity => {
            const { progress, rewardList } = recordOf(player, activity);
            const own = Object.values(steps).filter(({ activityId }) => activityId === activity);
            const reached = own.flatMap(({ id = 0, gear = 0, show }) => (gear <= progress ? { id, reward: show } : []));
            return stepsDue('blessings', rewardList, reached);
        }),
    bought(_server, player, row, count) {
        const brings = points[row];
        if (!brings) return;
        recordOf(player, brings.activity).progress += count * brings.integral;
        tell(player, brings.activity);
    },
    requests: {
        4224({ player }, activity) {
            if (player?.session.understands(ACTIVITIES.includes(activity))) tell(player, activity);
        },
        4223({ server, player }, activity, id) {
            const step = steps[id];
            if (!player?.session.understands(step?.activityId === activity) || !step) return;
            const { progress, rewardList } = recordOf(player, activity);
            if (rewardList.includes(id)) return player.session.refuse('奖励已经领取');
            if (progress < (step.gear ?? 0)) return player.session.refuse('尚未达成领取条件');
            const reward = shares(step.show);
            if (!player.bag.takes(reward, true)) return player.session.refuse('背包空间不足');
            for (const { itemId, count } of reward) player.bag.give(itemId, count, true);
            rewardList.push(id);
            server.bagChanged(player, REASON.plain);
            tell(player, activity);
        },
    },
});
