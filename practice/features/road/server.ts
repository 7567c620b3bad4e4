import { LAST_DAY } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { rewards, STEPS, TASKS } from './content';

/** `done`: how far each task of the day is. */
const roadOf = kept('road', () => ({ points: 0, today: 0, step: 0, done: {} as Record<number, number> }));

function tell({ role, session }: Player): void {
    const { points, today, step, done } = roadOf(role);
    session.send(4186, {
        dailyPoint: today,
        totalPoint: points,
        rewardDrawList: rewards.slice(0, step).map((_, at) => at + 1),
        dailyTaskInfoList: TASKS.map(({ id, target }) => ({ id, target, progress: done[id] ?? 0 })),
    });
}

function count(player: Player, deed: string, what: number, times: number): void {
    const road = roadOf(player.role);
    let isNews = false;
    for (const { id, does, whats, target, point } of TASKS) {
        const before = road.done[id] ?? 0;
        const counts = does === deed && (!whats.length || whats.some(one => one === what));
        if (!counts || before >= target) continue;
        road.done[id] = Math.min(target, before + times);
        isNews = true;
        if (road.done[id] < target) continue;
        road.points += point;
        road.today += point;
    }
    if (!isNews) return;
    tell(player);
}

export default feature({
    welcome(_server, player) {
        count(player, 'login', 0, 1);
        tell(player);
    },
    due(_server, { role }) {
        const road = roadOf(role);
        return rewards.slice(road.step, road.points).map((reward, at) => ({
            name: `road ${road.step + at}`,
            rewards: shares(reward),
            until: LAST_DAY,
            fetched: () => void road.step++,
        }));
    },
    newDay(_server, player) {
        Object.assign(roadOf(player.role), { today: 0, done: {} });
        count(player, 'login', 0, 1);
    },
    did: (_server, player, deed, what, times) => count(player, deed, what, times),
    requests: {
        4184({ player }) {
            if (player) tell(player);
        },
        4185({ server, player }, step) {
            if (!player?.session.understands(step > 0)) return;
            const road = roadOf(player.role);
            if (step !== road.step + 1 || step > STEPS || step > road.points)
                return player.session.refuse('进阶点数不足');
            if (!server.activities.give(player, shares(rewards[step - 1]))) return;
            road.step = step;
            tell(player);
        },
    },
});
