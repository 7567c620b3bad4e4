/*
 * Turns three short lists of prey into daily tasks of three types, with their goals, least levels
 * and rules. Each list is first mapped to full rows that still carry the prey and the level. The
 * rows are then joined, and the exported tables pick what they need from them, so task, goal and
 * level are tied by one number.
 */
import { ITEM } from './items/ids';
import type { MONSTER } from './monsters';
import { OFFICIAL } from './officials';
import { table } from './table';
import { goal, kill } from './tasks';

/** Types of tasks that are dealt anew every day. */
export const HUNT = { demon: 2, sect: 3, boss: 6 } as const;

/**
 * The breed must be a key of MONSTER, but the import is for types only, so nothing of that module
 * is loaded for it here.
 */
interface Prey {
    breed: keyof typeof MONSTER;
    name: string;
    /** Nobody below it is sent after them. */
    level: number;
}

const COMMON: readonly (Prey & { count: number })[] = [
    { breed: 'wolf', name: '苍狼', level: 1, count: 8 },
    { breed: 'boar', name: '野猪', level: 2, count: 8 },
    { breed: 'snake', name: '青蛇', level: 3, count: 10 },
    { breed: 'bandit', name: '山贼', level: 4, count: 8 },
    { breed: 'bat', name: '血蝠', level: 5, count: 10 },
    { breed: 'bear', name: '黑熊', level: 6, count: 6 },
    { breed: 'tiger', name: '猛虎', level: 7, count: 8 },
    { breed: 'skeleton', name: '骷髅兵', level: 8, count: 8 },
    { breed: 'rebel', name: '黄巾贼兵', level: 9, count: 10 },
];

const HAUNTED: typeof COMMON = [
    { breed: 'wolf', name: '苍狼', level: 1, count: 6 },
    { breed: 'snake', name: '青蛇', level: 3, count: 8 },
    { breed: 'bat', name: '血蝠', level: 5, count: 8 },
    { breed: 'corpse', name: '行尸', level: 7, count: 8 },
    { breed: 'skeleton', name: '骷髅兵', level: 8, count: 8 },
];

/**
 * The position decides the task numbers, so a leader put in the middle renumbers the bounties of
 * those after it.
 */
const LEADERS: readonly Prey[] = [
    { breed: 'wolfKing', name: '啸月狼王', level: 1 },
    { breed: 'boarKing', name: '铁鬃猪王', level: 5 },
    { breed: 'bearKing', name: '裂石熊王', level: 7 },
    { breed: 'rebelGiant', name: '黄巾力士', level: 8 },
    { breed: 'boss', name: '黄巾渠帅·程远志', level: 9 },
];
/** Stars of boss tasks: each makes the reward richer. */
const STARS = [1, 2, 3, 4, 5];

/**
 * Each type counts up from its own start, and the ranges must not meet, because the joined rows
 * become keys of one object, where a later row would replace an earlier one.
 */
const [FIRST_DEMON, FIRST_SECT, FIRST_BOSS] = [5001, 3001, 6001];
const gold = (count: number): string => `${ITEM.boundGold}#${count}`;

const demons = HAUNTED.map(({ breed, name, level, count }, i) => ({
    id: FIRST_DEMON + i,
    type: HUNT.demon,
    name: `降伏${name}`,
    describe: `${name}受妖气侵染，凶性大发。以镇妖符降伏${count}只，使其重归安宁。`,
    level,
    fnpc: OFFICIAL.exorcist,
    tnpc: OFFICIAL.exorcist,
    rewards: `${gold(200 + 60 * level)}&${ITEM.lingfu}#10&${ITEM.randomScroll}#1`,
    prey: kill(breed, name, count),
}));

const lessons = COMMON.map(({ breed, name, level, count }, i) => ({
    id: FIRST_SECT + i,
    type: HUNT.sect,
    name: `历练·${name}`,
    describe: `击败${count}只${name}。`,
    tip3: `纸上得来终觉浅。城外<font color="#8c2018">${name}</font>为害，去击败<font color="#8c2018">${count}</font>只，胜过读书十卷。`,
    level,
    fnpc: OFFICIAL.sage,
    tnpc: OFFICIAL.sage,
    rewards: `${gold(150 + 50 * level)}&${ITEM.lingfu}#10&${ITEM.ironOre}#1`,
    mutireward: `${ITEM.lingfu}#30#3`,
    prey: kill(breed, name, count),
}));

/**
 * One task for each leader and star, in blocks of ten numbers, so more than ten stars would run
 * into the next leader. The third leader, of level 7, with four stars gets 6001 + 20 + 3 = 6024
 * and pays (200 + 560) * 4 = 3040 bound gold, 40 lingfu and two military orders; below three stars
 * potions take the place of the orders.
 */
const bounties = LEADERS.flatMap(({ breed, name, level }, i) =>
    STARS.map(quality => ({
        id: FIRST_BOSS + 10 * i + quality - 1,
        type: HUNT.boss,
        name: `讨伐${name}`,
        describe: `${name}盘踞一方，取其首级者有重赏。`,
        level,
        quality,
        rewards: [
            gold((200 + 80 * level) * quality),
            `${ITEM.lingfu}#${10 * quality}`,
            quality > 2 ? `${ITEM.militaryOrder}#${quality - 2}` : `${ITEM.potion}#${2 * quality}`,
        ].join('&'),
        prey: kill(breed, name, 1),
    })),
);

const all = [...lessons, ...demons, ...bounties];

/** Task -> the least level for it. */
export const huntLevels: Readonly<Record<number, number>> = Object.fromEntries(all.map(({ id, level }) => [id, level]));

/** Each task has one goal, which has its number. */
export const huntGoals = table(
    'goals',
    Object.fromEntries(
        all.map(({ id, prey }) => [id, { ...goal(id, prey), goInfo: `前往猎场，击败|${prey.text.split(' ')[0]}` }]),
    ),
);

/**
 * The prey and the level are taken out of the row, since they live in huntGoals and huntLevels;
 * goals names the goal by the task's own number, as text.
 */
export const hunts = table(
    'task',
    Object.fromEntries(all.map(({ prey: _, level: __, ...row }) => [row.id, { ...row, goals: String(row.id) }])),
);

/** What another deal costs, how many tasks a day, and what ends a boss task at once. */
export const huntRules = table('taskparameter', {
    [HUNT.sect]: { parameter: `0&${ITEM.lingfu}#10`, num: 10 },
    [HUNT.boss]: { parameter: `0&${ITEM.lingfu}#20`, num: 10, complete: `${ITEM.lingfu}#50` },
});
