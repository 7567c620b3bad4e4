import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

export type Task = Row<'activityMillion'>;

/** Of a task: the day's sum is missing, was claimed, or waits to be. */
export const Status = { open: 1, taken: 2, ready: 3 } as const;

/** A task, and the activity that it belongs to. */
export interface TaskEntry {
    task: Task;
    activityId: number;
}

/** The tasks of each stage, the first stage first. */
export const stagesOf = (activityId: number): readonly (readonly [stage: number, tasks: readonly Task[]])[] =>
    Object.entries(cm.activityMillion[activityId] ?? {}).map(([stage, tasks]) => [Number(stage), Object.values(tasks)]);

export const statusOf = ({ task, activityId }: TaskEntry): number | undefined =>
    gd.activity.millionTaskStatusArr[activityId]?.[task.id];

/** On how many days enough was recharged. */
export const reachedDays = (activityId: number): number =>
    Object.values(gd.activity.millionTaskStatusArr[activityId] ?? {}).filter(status => status !== Status.open).length;

/** The server's stage; once all of it is claimed, the one to which so many claims lead. */
export function currentStage(activityId: number, told: number, taken: readonly number[]): number {
    const stages = stagesOf(activityId);
    const stage = told || 1;
    const tasks = stages.find(([number]) => number === stage)?.[1] ?? [];
    if (!tasks.every(({ id }) => taken.includes(id))) return stage;
    let before = 0;
    for (const [number, { length }] of stages) {
        if (taken.length < before + length) return number;
        before += length;
    }
    return stages[stages.length - 1]?.[0] ?? stage;
}
