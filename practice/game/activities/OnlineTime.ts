import type { ActivityData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { dayNumber } from './calendar';
import type { Due } from './due';

const A_MINUTE = 60_000;

/** Two rewards may ask for the same time, of which one asks for a recharge, too. */
const keyOf = ({ goal, yuan }: ActivityData['goals'][number]): number => (yuan ? -goal : goal);

/** Rewards for the time that players spend in the game on a day. */
export class OnlineTime {
    /** Until when the time of each player is counted, in seconds. */
    private readonly counted = new WeakMap<Player, number>();

    constructor(private readonly server: GameServer) {
        server.clock.every(A_MINUTE, () => {
            for (const player of server.players()) this.count(player);
        });
    }

    entered(player: Player): void {
        this.count(player);
        for (const { id } of this.running(player)) this.tell(player, id);
    }

    show(player: Player, activityId: number): void {
        this.count(player);
        this.tell(player, activityId);
    }

    claim(player: Player, gift: number): void {
        this.count(player);
        for (const activity of this.running(player)) {
            const reward = activity.goals.find(({ id }) => id === gift);
            if (!reward) continue;
            const { counts, taken } = player.role.activities;
            const key = keyOf(reward);
            if (taken[activity.id]?.includes(key)) return player.session.refuse('奖励已经领取');
            if ((counts[activity.id] ?? 0) < reward.goal) return player.session.refuse('在线时间不足');
            if (this.paidToday(player) < reward.yuan) return player.session.refuse('今日充值不足');
            if (this.server.activities.pay(player, activity.id, { ...reward, goal: key }))
                this.tell(player, activity.id);
        }
    }

    due(server: GameServer, player: Player): Due[] {
        const { counts, taken } = player.role.activities;
        const yuan = this.paidToday(player, server);
        return this.running(player, server).flatMap(({ id, goals }) =>
            goals
                .filter(one => !taken[id]?.includes(keyOf(one)) && (counts[id] ?? 0) >= one.goal && yuan >= one.yuan)
                .map(one => ({ name: `online ${id} ${keyOf(one)}`, rewards: one.rewards })),
        );
    }

    /** Each day counts for itself. */
    beginDay({ activities }: Role): void {
        for (const { id, does } of this.server.data.activities) {
            if (does !== 'online') continue;
            delete activities.counts[id];
            delete activities.taken[id];
        }
    }

    /** Adds the time since the last count, and tells of rewards that it has brought. */
    private count(player: Player): void {
        const { seconds } = this.server;
        const more = seconds - (this.counted.get(player) ?? seconds);
        this.counted.set(player, seconds);
        const { counts } = player.role.activities;
        for (const { id, goals } of this.running(player)) {
            const before = counts[id] ?? 0;
            counts[id] = before + more;
            if (goals.some(({ goal }) => before < goal && goal <= before + more)) this.tell(player, id);
        }
    }

    private paidToday({ role: { paid } }: Player, { date } = this.server): number {
        return paid?.day === dayNumber(date) ? paid.today + paid.coinsToday : 0;
    }

    private running(player: Player, server = this.server): ActivityData[] {
        return this.server.activities.open(player, server).filter(({ does }) => does === 'online');
    }

    private tell(player: Player, activityId: number): void {
        const { counts, taken } = player.role.activities;
        const activity = this.server.data.activities.find(({ id }) => id === activityId);
        const claimed = activity?.goals.filter(goal => taken[activityId]?.includes(keyOf(goal))) ?? [];
        player.session.send(4150, {
            activityId,
            onlineTime: counts[activityId] ?? 0,
            rewardCfgIds: claimed.map(({ id }) => id),
        });
    }
}
