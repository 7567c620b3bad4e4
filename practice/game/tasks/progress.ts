import type { TaskDataBean } from '#net/messages/groups/TaskModel';
import type { GoalData, PracticeData, TaskData } from '../data';
import type { Player } from '../field/Player';
import type { TaskProgress } from '../Role';

/** Types of tasks: the main line, and the chapters that are always under way. */
export const LINE = { main: 1, chapters: 202 } as const;
/** Types of daily tasks: against demons, for the sect, against leaders of monsters. */
export const HUNT = { demon: 2, sect: 3, boss: 6 } as const;
export const STATE = { offered: 1, accepted: 2, done: 3, handedIn: 4 } as const;
/** The main line is at its end. */
export const NO_TASK = -1;

/** A task that nobody gives is under way at once. */
export const begin = (task: TaskData): TaskProgress => ({
    id: task.id,
    state: task.giver ? STATE.offered : STATE.accepted,
    counts: {},
});

export const freshTasks = ({ lines }: PracticeData): Record<number, TaskProgress> =>
    Object.fromEntries([...lines].flatMap(([type, [first]]) => (first ? [[type, begin(first)]] : [])));

/** How much of a goal is done. */
export function counted({ role, bag }: Player, { counts }: TaskProgress, goal: GoalData): number {
    const { does, what, id } = goal;
    if (does === 'collect') return Math.min(goal.count, bag.total(what));
    if (does === 'wear') return Object.keys(role.worn).some(at => !what || Number(at) === what) ? goal.count : 0;
    return Math.min(goal.count, counts[id] ?? 0);
}

/** A task as clients are told of it. */
export const taskBean = (player: Player, progress: TaskProgress, task: TaskData | undefined): TaskDataBean => ({
    taskId: progress.id,
    state: progress.state,
    goalDataList: (task?.goals ?? []).map(goal => ({ goalId: goal.id, curCount: counted(player, progress, goal) })),
});
