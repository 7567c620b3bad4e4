import { weeklyLines, weeklyTasks } from '../../content/tables/weekly';
import type { WeeklyData } from '../game/data';
import { shares } from './items';
import { goalOf } from './tasks';

/** The board of weekly tasks. */
export const weekly: WeeklyData = {
    tasks: Object.values(weeklyTasks).map(({ id = 0, position = 0, type = 0, goals = 0, rewards }) => ({
        id,
        type,
        mark: position,
        goal: goalOf(goals),
        rewards: shares(rewards),
    })),
    lines: Object.values(weeklyLines).map(({ id = 0, position = 0, type = 0, goals, rewards }) => ({
        id,
        type,
        mark: position,
        fields: String(goals).split('#').map(Number),
        rewards: shares(rewards),
    })),
};
