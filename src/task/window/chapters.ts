import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { qufu } from '#core/settings';
import type { Row } from '#core/tables/Row';
import { TaskType } from '../model/taskTypes';

export type Chapter = readonly Row<'task'>[];

/** After a lost line the whole list tells how far that task is. */
export const STORY_NEWS: readonly number[] = [Notif.storyTaskChanged, Notif.taskListChanged];

/** The task of the chapters that the player has now. */
export const storyTask = (): TaskInfo | null => gd.task.dailyTaskDic[TaskType.MainUiTask] ?? null;

/** Some tasks show the words, goals and rewards of another one. */
export const shownRow = (row: Row<'task'>): Row<'task'> => cm.task[row.tab] ?? row;

/** The chapters in their order. Tasks of the page's template come first, and take the place of those they name. */
export function readChapters(): Chapter[] {
    const template = String(qufu.tasktemplate ?? '');
    const rows = Object.values(cm.task).filter(({ type }) => type === TaskType.MainUiTask);
    const groups = [...new Set(rows.map(({ taskgroupid }) => taskgroupid))].sort((a, b) => a - b);
    return groups
        .map(group => {
            const own = rows.filter(({ taskgroupid }) => taskgroupid === group);
            const special = own.filter(({ qudaotaskid }) => qudaotaskid && qudaotaskid === template);
            const replaced = special.map(({ replacetask }) => replacetask);
            const usual = own.filter(({ id, qudaotaskid }) => !qudaotaskid && !replaced.includes(id));
            return [...special, ...usual];
        })
        .filter(chapter => chapter.length > 0);
}
