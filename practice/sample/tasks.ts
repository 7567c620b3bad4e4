import { guildTasks } from '../../content/tables/guildTasks';
import { hunts } from '../../content/tables/hunts';
import { GOAL, taskExperience } from '../../content/tables/practice';
import { tables } from '../../content/tables/tables';
import type { GoalData, TaskData } from '../game/data';
import { shares } from './items';

const { conditions } = tables;

const DOES = Object.fromEntries(Object.entries(GOAL).map(([does, type]) => [type, does as GoalData['does']]));

export function goalOf(id: number): GoalData {
    const { type = 0, count = 1, param, mapId, x, y } = tables.goals[id] ?? {};
    const does = DOES[type];
    if (!does) throw new Error(`The practice world cannot count goal ${id}.`);
    const place = mapId ? { map: Number(mapId), x: Number(x), y: Number(y) } : null;
    return { id, does, count, what: Number(param ?? 0), place };
}

/** Those that nobody deals: the main line, the chapters, and what features add. */
const tasks = Object.entries(tables.task).flatMap(([id, task]) => (id in hunts || id in guildTasks ? [] : task));

/** All tasks by their type, in the order of their numbers. */
export const lines = new Map<number, TaskData[]>();
for (const { id = 0, type = 0, fnpc = 0, tnpc = 0, goals: ids, rewards, condition } of tasks) {
    const own = String(ids ?? '')
        .split('&')
        .filter(Boolean)
        .map(Number)
        .map(goalOf);
    const task: TaskData = {
        id,
        giver: fnpc,
        taker: tnpc,
        goals: own,
        rewards: shares(rewards),
        experience: taskExperience[id] ?? 0,
        level: Number(conditions[Number(condition)]?.conditionParam ?? 1),
    };
    lines.set(type, [...(lines.get(type) ?? []), task]);
}
