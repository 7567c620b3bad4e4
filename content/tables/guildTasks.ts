/*
 * Builds the rows of the guild's daily tasks and of the goals they point to. Both tables come from
 * the same record, keyed by the task numbers that GUILD_TASKS hands out, so a task and its goal
 * always share one number. A new task needs a number there first.
 */
import { GUILD_COIN, GUILD_TASKS, OFFERING } from './guilds';
import { ITEM } from './items/ids';
import { table } from './table';
import { GOAL, type GoalFields, goal, kill } from './tasks';

const [wolves, bandits, rebels] = GUILD_TASKS.hunts;
const [treasure] = GUILD_TASKS.treasure;

interface GuildTask {
    name: string;
    asks: GoalFields;
    rewards: string;
    link: string;
}
const coins = (count: number): string => `${GUILD_COIN}#${count}`;

const TASKS: Readonly<Record<number, GuildTask>> = {
    [wolves]: {
        name: '行会·肃清兽患',
        asks: kill('wolf', '苍狼', 10),
        rewards: `${coins(20)}&${OFFERING}#1`,
        link: '2#131',
    },
    [bandits]: {
        name: '行会·扫荡山贼',
        asks: kill('bandit', '山贼', 10),
        rewards: `${coins(30)}&${OFFERING}#2`,
        link: '2#133',
    },
    [rebels]: {
        name: '行会·讨伐黄巾',
        asks: kill('rebel', '黄巾贼兵', 15),
        rewards: `${coins(50)}&${OFFERING}#3`,
        link: '2#136',
    },
    [treasure]: {
        name: '行会·寻宝',
        asks: { type: GOAL.use, count: 1, param: String(ITEM.treasureMap), caption: '使用', text: '藏宝图 {0}/{3}' },
        rewards: `${coins(30)}&${ITEM.ironOre}#5`,
        link: '1#541#0',
    },
};
/**
 * The progress mark is cut off the text and put back in short form: "藏宝图 {0}/{3}" with the caption
 * "使用" becomes "使用藏宝图 {0}".
 */
export const guildGoals = table(
    'goals',
    Object.fromEntries(
        Object.entries(TASKS).map(([id, { asks, link }]) => [
            id,
            { ...goal(Number(id), asks), link, goInfo: `${asks.caption}${asks.text.replace(/ ?\{0}.*/, '')} {0}` },
        ]),
    ),
);

/** Each is the only one of its type and comes back every day. */
export const guildTasks = table(
    'task',
    Object.fromEntries(
        Object.entries(TASKS).map(([key, { name, asks, rewards }]) => {
            // Object keys are strings: the row's id and type need the number, while goals refers
            // to the goal by the text key.
            const id = Number(key);
            return [key, { id, type: id, name, describe: asks.caption + asks.text, goals: key, rewards }];
        }),
    ),
);
