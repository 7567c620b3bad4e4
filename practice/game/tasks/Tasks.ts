import type { TaskDataBean } from '#net/messages/groups/TaskModel';
import type { Due } from '../activities/due';
import type { GoalData, Place, TaskData } from '../data';
import { features } from '../features';
import { distance } from '../field/Grid';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { TaskProgress } from '../Role';
import { REASON } from '../role/Bag';
import { rules } from '../rules';
import { begin, counted, LINE, NO_TASK, STATE, taskBean } from './progress';

/** Where a player is taken: to a goal, or to whoever takes or gives the task. */
export const TO = { goal: 0, taker: 1, giver: 2 } as const;

export interface Current {
    type: number;
    progress: TaskProgress;
    task: TaskData;
}

/** The lines of tasks: who accepts, counts and hands in what. */
export class Tasks {
    constructor(private readonly server: GameServer) {}

    /** All that a client is told when its role enters. */
    show(player: Player): void {
        for (const current of this.allCurrent(player)) // goals may ask for less than when the player left
            if (current.progress.state === STATE.accepted) settle(player, current);
        const main = player.role.tasks[LINE.main];
        player.session.send(102003, {
            mainTaskData: main && this.bean(player, main),
            otherTaskDataList: [
                ...Object.entries(player.role.tasks).flatMap(([type, progress]) =>
                    Number(type) === LINE.main
                        ? []
                        : [{ taskType: Number(type), taskDataBean: this.bean(player, progress) }],
                ),
                ...[...this.server.hunts.current(player)].flatMap(({ type, progress, task }) =>
                    progress.state === STATE.offered
                        ? []
                        : [{ taskType: type, taskDataBean: taskBean(player, progress, task) }],
                ),
            ],
        });
        this.server.hunts.welcome(player);
        // what has long been done is no news with the next thing that happens
        for (const { progress, task } of this.allCurrent(player))
            player.lastTaskNews.set(task.id, JSON.stringify(taskBean(player, progress, task)));
    }

    accept(player: Player, id: number): void {
        const current = this.current(player, id);
        if (current?.progress.state !== STATE.offered) return player.session.refuse('当前不能接取该任务');
        if (!this.isAt(player, current.task.giver)) return player.session.refuse('距离太远，请靠近一些');
        const { level } = current.task;
        if (player.role.level < level) return player.session.refuse(`达到${level}级后才能接取该任务`);
        current.progress.state = STATE.accepted;
        this.count(player, 'enterMap', player.role.map);
        this.tell(player, current);
    }

    handIn(player: Player, id: number): void {
        const current = this.current(player, id);
        if (current?.progress.state !== STATE.done) return player.session.refuse('任务尚未完成');
        const { type, task } = current;
        if (!this.isAt(player, task.taker)) return player.session.refuse('距离太远，请靠近一些');
        const collected = task.goals.filter(({ does }) => does === 'collect');
        if (!player.bag.takes(task.rewards, true)) return player.session.refuse('背包空间不足');
        for (const { what, count } of collected) player.bag.pay(what, count);
        for (const { itemId, count } of task.rewards) player.bag.give(itemId, count, true);
        player.role.tasks[type] = this.after(current);
        this.server.growth.gain(player, task.experience); // first: rewards may ask for the level that it brings
        this.server.bagChanged(player, REASON.plain);
        const next = player.role.tasks[type];
        if (next) player.session.send(102001, this.bean(player, next));
        for (const one of features()) one.finished?.(this.server, player, id);
    }

    /** Tasks that are done and can be handed in; not those that ask for things, which the player still has. */
    due(player: Player): Due[] {
        const done = [...this.allCurrent(player)].filter(
            ({ progress, task }) => progress.state === STATE.done && !task.goals.some(({ does }) => does === 'collect'),
        );
        return done.map(({ type, task: { id, rewards, experience } }) => ({
            name: `task ${type} ${id}`,
            rewards,
            fetched: () => {
                this.server.growth.gain(player, experience);
                for (const one of features()) one.finished?.(this.server, player, id);
            },
        }));
    }

    /** The player has done something that tasks may count. */
    count(player: Player, does: GoalData['does'], what: number, times = 1): void {
        this.server.weekly.count(player, does, what, times);
        this.server.activities.count(player, does, what, times);
        for (const current of this.allCurrent(player)) {
            const { progress, task } = current;
            if (progress.state !== STATE.accepted) continue;
            const goals = task.goals.filter(goal => goal.does === does && (!goal.what || goal.what === what));
            for (const { id } of goals) progress.counts[id] = (progress.counts[id] ?? 0) + times;
            if (goals.length) this.tell(player, current);
        }
    }

    /** What the player has or wears has changed. */
    look(player: Player): void {
        for (const current of this.allCurrent(player)) {
            const isWatched = current.task.goals.some(({ does }) => does === 'collect' || does === 'wear');
            if (isWatched && current.progress.state !== STATE.offered) this.tell(player, current);
        }
    }

    /** Where a request to be taken to a task leads. */
    placeOf(player: Player, id: number, to: number, taskId: number): Place | undefined {
        const task = this.current(player, to === TO.goal ? taskId : id)?.task;
        if (to === TO.goal) return task?.goals.find(goal => goal.id === id)?.place ?? undefined;
        return task && this.server.world.placeOfNpc(to === TO.taker ? task.taker : task.giver);
    }

    private *allCurrent(player: Player): Generator<Current> {
        for (const [type, progress] of Object.entries(player.role.tasks)) {
            const task = this.line(Number(type)).find(({ id }) => id === progress.id);
            if (task && progress.state !== STATE.handedIn) yield { type: Number(type), progress, task };
        }
        yield* this.server.hunts.current(player);
    }

    private current(player: Player, id: number): Current | undefined {
        return [...this.allCurrent(player)].find(({ task }) => task.id === id);
    }

    private line(type: number): readonly TaskData[] {
        const { guilds, lines } = this.server.data;
        return lines.get(type) ?? guilds.tasks.filter(one => one.type === type).map(({ task }) => task);
    }

    private after({ type, task, progress }: Current): TaskProgress {
        const line = this.line(type);
        const next = line[line.indexOf(task) + 1];
        if (next) return begin(next);
        return type === LINE.main ? { ...progress, id: NO_TASK } : { ...progress, state: STATE.handedIn };
    }

    private isAt(player: Player, npc: number): boolean {
        const place = this.server.world.placeOfNpc(npc);
        return !place || (place.map === player.role.map && distance(player, place) <= rules.talkRange);
    }

    /** Tells how far a task has come, if anything has changed. */
    private tell(player: Player, current: Current): void {
        const { progress, task } = current;
        settle(player, current);
        const bean = taskBean(player, progress, task);
        const said = JSON.stringify(bean);
        if (player.lastTaskNews.get(task.id) === said) return;
        player.lastTaskNews.set(task.id, said);
        player.session.send(102001, bean);
        this.server.hunts.counted(player, progress);
    }

    private bean(player: Player, progress: TaskProgress): TaskDataBean {
        const { guilds, lines } = this.server.data;
        const all = [...[...lines.values()].flat(), ...guilds.tasks.map(({ task }) => task)];
        return taskBean(
            player,
            progress,
            all.find(({ id }) => id === progress.id),
        );
    }
}

/** Brings the state in line with the counts. */
function settle(player: Player, { progress, task }: Current): void {
    const isDone = task.goals.every(goal => counted(player, progress, goal) >= goal.count);
    progress.state = isDone ? STATE.done : STATE.accepted;
}
