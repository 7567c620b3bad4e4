import type { PracticeData, TaskData } from '../data';
import type { TaskProgress } from '../Role';

/** Types of tasks: the main line, and the chapters that are always under way. */
export const LINE = { main: 1, chapters: 202 } as const;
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
