/*
 * Builds the daily tasks of three types once on load. `huntOf` reads the rules of a type and joins
 * them with its tasks from `tasksOf`; how many tasks are offered and how many deals are free is
 * set in the calls at the end.
 */
import { killExperience } from '../../content/tables/fighters';
import { HUNT, huntLevels, huntRules, hunts as rows } from '../../content/tables/hunts';
import type { HuntData, HuntTask } from '../game/data';
import { shares } from './items';
import { goalOf } from './tasks';

/** Boss tasks with more stars are rarer. */
const WEIGHTS = [1, 40, 30, 18, 9, 3];
/** What a task brings, in kills of its level. */
const KILLS = { [HUNT.demon]: 8, [HUNT.sect]: 6, [HUNT.boss]: 4 };
/** From this level on boss tasks can be done at once for a price. */
const SHORTCUT_LEVEL = 8;

const tasksOf = (type: keyof typeof KILLS): HuntTask[] =>
    Object.values(rows).flatMap(
        ({ id = 0, type: own, fnpc = 0, tnpc = 0, goals, rewards, quality = 0, mutireward }) => {
            // An empty list drops the row from the flatMap, so filtering and mapping happen in one
            // pass.
            if (own !== type) return [];
            const level = huntLevels[id] ?? 1;
            // "6#50#3" offers 3 times the reward for 50 of item 6; without an item, `multiple` is
            // null.
            const [itemId = 0, count = 0, times = 0] = String(mutireward ?? '')
                .split('#')
                .map(Number);
            // Quality multiplies experience but counts as at least 1: a boss task of quality 3
            // brings 4 × 3 = 12 kills of its level, and its weight is 18.
            return {
                id,
                giver: fnpc,
                taker: tnpc,
                goals: [goalOf(Number(goals))],
                rewards: shares(rewards),
                experience: KILLS[type] * Math.max(1, quality) * killExperience(level),
                level,
                weight: WEIGHTS[quality] ?? 1,
                multiple: itemId ? { price: { itemId, count }, times } : null,
            };
        },
    );

function huntOf(type: keyof typeof KILLS, offered: number, freeDeals: number): HuntData {
    const { num = 5, parameter = '', complete } = huntRules[type] ?? {};
    // The deal is the second part of `parameter`, after "&"; without one it is null.
    const [deal = null] = shares(parameter.split('&')[1]);
    const [shortcut] = shares(complete);
    return {
        tasks: tasksOf(type),
        perDay: num,
        offered,
        freeDeals,
        deal,
        shortcut: shortcut ? { ...shortcut, level: SHORTCUT_LEVEL } : null,
    };
}

/** Daily tasks by their type. */
export const hunts = new Map<number, HuntData>([
    [HUNT.demon, huntOf(HUNT.demon, 1, 0)],
    [HUNT.sect, huntOf(HUNT.sect, 1, 3)],
    [HUNT.boss, huntOf(HUNT.boss, 4, 3)],
]);
