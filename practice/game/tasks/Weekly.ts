import { periodNumber } from '../activities/calendar';
import type { Due } from '../activities/due';
import type { GoalData, Share, WeeklyTask } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { WeeklyProgress } from '../Role';
import { REASON } from '../role/Bag';

const STATUS = { open: 1, done: 2 };

/** The board of weekly tasks, which counts whatever a player does. */
export class Weekly {
    constructor(private readonly server: GameServer) {}

    show(player: Player): void {
        const progress = this.thisWeek(player);
        player.session.send(288003, {
            rewardList: progress.taken,
            taskInfoList: this.server.data.weekly.tasks.map(task => {
                const isDone = this.isDone(progress, task);
                return {
                    id: task.id,
                    completedNum: Number(isDone),
                    hasDrawCount: Number(progress.taken.includes(task.mark)),
                    status: isDone ? STATUS.done : STATUS.open,
                    progress: Math.min(task.goal.count, progress.counts[task.id] ?? 0),
                    target: task.goal.count,
                };
            }),
        });
    }

    /** A player has done something; a task that it completes is told at once. */
    count(player: Player, does: GoalData['does'], what: number, times: number): void {
        const progress = this.thisWeek(player);
        for (const task of this.server.data.weekly.tasks) {
            const { goal, id } = task;
            if (goal.does !== does || (goal.what && goal.what !== what) || this.isDone(progress, task)) continue;
            progress.counts[id] = (progress.counts[id] ?? 0) + times;
            if (this.isDone(progress, task)) this.show(player);
        }
    }

    claim(player: Player, type: number, id: number): void {
        const { tasks, lines } = this.server.data.weekly;
        const progress = this.thisWeek(player);
        const task = tasks.find(one => one.type === type && one.id === id);
        const line = lines.find(one => one.type === type && one.id === id);
        const asked = task ? [task] : tasks.filter(({ mark }) => line?.fields.includes(mark));
        const reward = task ?? line;
        if (!reward || !asked.every(one => this.isDone(progress, one))) return player.session.refuse('任务尚未完成');
        if (progress.taken.includes(reward.mark)) return player.session.refuse('奖励已经领取');
        if (!this.give(player, reward.rewards)) return player.session.refuse('背包空间不足');
        progress.taken.push(reward.mark);
        this.show(player);
    }

    due({ date }: GameServer, { role }: Player): Due[] {
        const progress = role.weekly;
        if (progress.week !== periodNumber(date, 'week')) return [];
        const { tasks, lines } = this.server.data.weekly;
        const done = tasks.filter(task => this.isDone(progress, task));
        const filled = lines.filter(({ fields }) => fields.every(field => done.some(({ mark }) => mark === field)));
        return [...done, ...filled]
            .filter(({ mark }) => !progress.taken.includes(mark))
            .map(({ mark, rewards }) => ({ name: `weekly ${mark}`, rewards }));
    }

    private give(player: Player, rewards: readonly Share[]): boolean {
        if (!player.bag.takes(rewards, true)) return false;
        for (const { itemId, count } of rewards) player.bag.give(itemId, count, true);
        this.server.bagChanged(player, REASON.plain);
        return true;
    }

    private isDone({ counts }: WeeklyProgress, { id, goal }: WeeklyTask): boolean {
        return (counts[id] ?? 0) >= goal.count;
    }

    private thisWeek({ role }: Player): WeeklyProgress {
        const week = periodNumber(this.server.date, 'week');
        if (role.weekly.week !== week) role.weekly = { week, counts: {}, taken: [] };
        return role.weekly;
    }
}
