import type { AscentStep } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { ascend, levelsOf } from '../../game/role/ascents';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { attributesIn, shares } from '../../sample/items';
import { boxes, GOALS, type Goal, pendants, tasks } from './content';

const NAME = 'pendant';

const dayOf = kept(NAME, () => ({ counts: {} as Record<number, number>, taken: [] as number[] }));

const levelOf = (player: Player): number => levelsOf(player.role, NAME)[0] ?? 0;

function stepOf(_part: number, level: number, career: number): AscentStep | undefined {
    const row = pendants[level + 1];
    const attributes = attributesIn(row?.attr?.split('&')[career - 1]);
    return row && { cost: shares(row.cost), attributes };
}

const pointsOf = ({ role }: Player): number =>
    GOALS.reduce((sum, { points }, at) => sum + points * (dayOf(role).counts[at + 1] ?? 0), 0);

function tell(player: Player): void {
    const { counts, taken } = dayOf(player.role);
    player.session.send(56001, {
        dailyPoint: pointsOf(player),
        dailyTaskInfoList: GOALS.map(({ target }, at) => {
            const progress = counts[at + 1] ?? 0;
            return { id: at + 1, progress, target, hasDrawCount: progress };
        }),
        dailyRewardDrawList: taken,
    });
}

function count(player: Player, deed: Goal['does'], times: number): void {
    const { counts } = dayOf(player.role);
    let isNews = false;
    for (const [at, { does, target }] of GOALS.entries()) {
        const before = counts[at + 1] ?? 0;
        if (does !== deed || before >= target) continue;
        counts[at + 1] = Math.min(target, before + times);
        isNews = true;
    }
    if (!isNews) return;
    tell(player);
}

function open(server: GameServer, player: Player, id: number): void {
    const { taken } = dayOf(player.role);
    const box = boxes[id];
    if (taken.includes(id)) return player.session.refuse('已领取');
    if (!box || pointsOf(player) < (box.needPoints ?? 0)) return player.session.refuse('积分不足');
    const reward = shares(box.reward);
    if (!player.bag.takes(reward, true)) return player.session.refuse('背包空间不足');
    for (const { itemId, count } of reward) player.bag.give(itemId, count, true);
    taken.push(id);
    server.bagChanged(player, REASON.plain);
    player.session.send(56003, { rewardDrawList: taken });
}

export default feature({
    ladders: { [NAME]: { step: stepOf } },
    due(_, player) {
        const { taken } = dayOf(player.role);
        const points = pointsOf(player);
        return Object.values(boxes)
            .filter(({ id = 0, needPoints = 0 }) => needPoints <= points && !taken.includes(id))
            .map(({ id, reward }) => ({ name: `pendant box ${id}`, rewards: shares(reward) }));
    },
    newDay(_server, player) {
        Object.assign(dayOf(player.role), { counts: {}, taken: [] });
        count(player, 'login', 1);
    },
    did: (_server, player, deed, _what, times) => count(player, deed, times),
    requests: {
        56007({ player }) {
            if (!player) return;
            tell(player);
            player.session.send(56009, levelOf(player) + 1);
        },
        56002({ server, player }, id) {
            if (player) open(server, player, id);
        },
        56005({ server, player }, id) {
            const goal = GOALS[id - 1];
            const cost = shares(tasks[id]?.cost);
            if (!player || !goal || !cost.length || (dayOf(player.role).counts[id] ?? 0) >= goal.target) return;
            if (!server.chargeAll(player, cost)) return;
            dayOf(player.role).counts[id] = goal.target;
            tell(player);
        },
        56008({ server, player }) {
            if (player && ascend(server, player, NAME)) player.session.send(56009, levelOf(player) + 1);
        },
    },
});
