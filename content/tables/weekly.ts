import { ITEM } from './items/ids';
import { table } from './table';
import { GOAL, type GoalFields, goal, kill } from './tasks';

/** Opens the bag for recycling. */
const RECYCLING = '1#670#0';
const gold = (count: number): string => `${ITEM.boundGold}#${count}`;

interface Weekly {
    asks: GoalFields;
    rewards: string;
    link: string;
}

/** `ground`: the teleport that leads to the prey. */
const hunt = (ground: number, asks: GoalFields, rewards: string): Weekly => ({ asks, rewards, link: `2#${ground}` });

/** The fields of the board, row by row. */
const BOARD: readonly Weekly[] = [
    hunt(131, kill('wolf', '苍狼', 30), `${gold(1500)}&${ITEM.lingfu}#20`),
    hunt(132, kill('boar', '野猪', 30), `${gold(1500)}&${ITEM.smallPotion}#20`),
    hunt(137, kill('snake', '青蛇', 40), `${gold(2000)}&${ITEM.lingfu}#20`),
    hunt(133, kill('bandit', '山贼', 40), `${gold(2500)}&${ITEM.potion}#20`),
    {
        asks: { type: GOAL.recycle, count: 10, caption: '回收', text: '旧装备 {0}/{3}' },
        rewards: `${gold(2500)}&${ITEM.ironOre}#5`,
        link: RECYCLING,
    },
    hunt(134, kill('bear', '黑熊', 30), `${gold(3000)}&${ITEM.potion}#20`),
    hunt(138, kill('tiger', '猛虎', 40), `${gold(3500)}&${ITEM.lingfu}#30`),
    hunt(136, kill('rebel', '黄巾贼兵', 60), `${gold(4000)}&${ITEM.largePotion}#20`),
    hunt(139, kill('boss', '渠帅程远志', 3), `${gold(5000)}&${ITEM.militaryOrder}#2`),
];

/** Names of lines, and the fields that they run through. */
const LINES: readonly (readonly [name: string, fields: string])[] = [
    ['完成第一行任务', '1#2#3'],
    ['完成第二行任务', '4#5#6'],
    ['完成第三行任务', '7#8#9'],
    ['完成第一列任务', '1#4#7'],
    ['完成第二列任务', '2#5#8'],
    ['完成第三列任务', '3#6#9'],
    ['完成左上至右下的任务', '1#5#9'],
    ['完成右上至左下的任务', '3#5#7'],
    ['完成全部任务', '1#2#3#4#5#6#7#8#9'],
];

const TASK = 1;
const LINE = 2;
const FIRST_GOAL = 28801;
/** Lines have marks of their own behind those of the fields. */
const FIRST_LINE = 21;

export const weeklyGoals = table(
    'goals',
    Object.fromEntries(BOARD.map(({ asks }, i) => [FIRST_GOAL + i, goal(FIRST_GOAL + i, asks)])),
);

export const weeklyTasks = table(
    'zhouchang',
    Object.fromEntries(
        BOARD.map(({ rewards, link }, i) => [
            i + 1,
            { id: i + 1, position: i + 1, type: TASK, goals: FIRST_GOAL + i, rewards, link },
        ]),
    ),
);

export const weeklyLines = table(
    'zhouchangreward',
    Object.fromEntries(
        LINES.map(([description, goals], i) => {
            const isAll = i === LINES.length - 1;
            const rewards = isAll
                ? `${ITEM.officerBox}#2&${ITEM.lingfu}#500&${ITEM.militaryOrder}#5`
                : `${ITEM.lingfu}#50&${ITEM.soldierBox}#1`;
            return [i + 1, { id: i + 1, position: FIRST_LINE + i, type: LINE, goals, description, rewards }];
        }),
    ),
);
