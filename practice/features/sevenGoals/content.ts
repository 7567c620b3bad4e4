/*
 * Turns a plan of seven days with three goals each into the tasks, goals, conditions and page rows
 * of the client, and adds a prize for finishing a day. The plan is flattened into tasks, a second
 * list holds one prize task for each day, and the tables are built from both. Ids are computed
 * from day and place, so the tables can refer to one another without any lookup.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { NPC } from '../../../content/tables/npcIds';
import { GOAL, type GoalFields, goal, kill } from '../../../content/tables/tasks';

/**
 * DAY_REWARDS is the group after the seven days, under which the page lists the daily prizes. It
 * would clash with an eighth day.
 */
const [WINDOW, DAY_REWARDS, FROM_DAY] = [320, 8, 9];
/**
 * These three builders differ in type and wording only; the count appears again in the names in
 * DAYS, so change both together.
 */
const use = (count: number): GoalFields => ({ type: GOAL.use, count, caption: '使用', text: '道具 {0}/{3}' });
const recycle = (count: number): GoalFields => ({ type: GOAL.recycle, count, caption: '回收', text: '装备 {0}/{3}' });
const travel = (count: number): GoalFields => ({ type: GOAL.enterMap, count, caption: '游历', text: '地图 {0}/{3}' });

/** What each day asks for: a way there, and the name that the player reads. */
const DAYS: readonly (readonly (readonly [name: string, does: GoalFields, link: string])[])[] = [
    [
        ['猎杀苍狼20只', kill('wolf', '苍狼', 20), '2#131'],
        ['使用道具5次', use(5), '1#541#0'],
        ['游历地图3次', travel(3), '2#132'],
    ],
    [
        ['猎杀野猪30只', kill('boar', '野猪', 30), '2#132'],
        ['回收装备5件', recycle(5), '1#670#0'],
        ['使用道具10次', use(10), '1#541#0'],
    ],
    [
        ['剿灭山贼30名', kill('bandit', '山贼', 30), '2#133'],
        ['回收装备10件', recycle(10), '1#670#0'],
        ['游历地图6次', travel(6), '2#131'],
    ],
    [
        ['猎杀青蛇40条', kill('snake', '青蛇', 40), '2#137'],
        ['使用道具15次', use(15), '1#541#0'],
        ['回收装备15件', recycle(15), '1#670#0'],
    ],
    [
        ['猎杀黑熊40只', kill('bear', '黑熊', 40), '2#134'],
        ['游历地图10次', travel(10), '2#131'],
        ['使用道具20次', use(20), '1#541#0'],
    ],
    [
        ['讨伐黄巾50名', kill('rebel', '黄巾贼兵', 50), '2#136'],
        ['回收装备20件', recycle(20), '1#670#0'],
        ['使用道具25次', use(25), '1#541#0'],
    ],
    [
        ['猎杀猛虎60只', kill('tiger', '猛虎', 60), '2#138'],
        ['回收装备30件', recycle(30), '1#670#0'],
        ['游历地图15次', travel(15), '2#131'],
    ],
];
/**
 * Chosen by a goal's place in its day, with amounts that grow by the day: the second goal of day 3
 * gives 4 skill books and 900 bound gold. A fourth goal would get potions.
 */
const things = [ITEM.potion, ITEM.skillBook, ITEM.runeStone];
/**
 * One for each day, in order; a day beyond the seventh would get the soldier box.
 */
const prizes = [
    ...[ITEM.soldierBox, ITEM.officerBox, ITEM.weaponSoul, ITEM.treasureBox],
    ...[ITEM.dragonSoul, ITEM.weaponBox, ITEM.spiritBox],
];

/**
 * The common form of a day's goals and of the prize for finishing them, so one set of mappings
 * serves both.
 */
interface Task {
    /**
     * Counted from 1, while the arrays it is derived from start at 0.
     */
    day: number;
    /** A line of its own for each. */
    type: number;
    /**
     * Keys both the task and its goal, which is how a task finds what it asks for.
     */
    id: number;
    name: string;
    does: GoalFields;
    /**
     * Empty for a day's prize, which has no place to lead to.
     */
    link: string;
    reward: string;
}

/**
 * The place is ten times the day plus the position: the second goal of day 2 has 21, hence type
 * 5421 and id 54211. Position 9 belongs to the day's prize, so a day has room for nine goals at
 * most before ids collide.
 */
const task = (place: number) => ({ type: 5400 + place, id: 10 * (5400 + place) + 1 });
/**
 * The order of DAYS fixes the ids, so moving a goal within its day gives it another id and another
 * reward.
 */
export const TASKS: readonly Task[] = DAYS.flatMap((goals, at) =>
    goals.map(([name, does, link], place) => ({
        ...task(10 * (at + 1) + place),
        day: at + 1,
        name,
        does,
        link,
        reward: price([things[place] ?? ITEM.potion, 2 + at], [ITEM.boundGold, 300 * (at + 1)]),
    })),
);
/** Nobody does this thing: the server counts the day's other tasks in its place. */
const NOTHING = '999999';
/**
 * The count is the number of the day's goals, so it follows when one is added. For day 2 this
 * makes type 5429 and id 54291.
 */
export const REWARDS: readonly Task[] = DAYS.map((goals, at) => ({
    ...task(10 * (at + 1) + 9),
    day: at + 1,
    name: `完成第${at + 1}天全部目标`,
    link: '',
    does: { type: GOAL.use, count: goals.length, param: NOTHING, caption: '完成', text: '目标 {0}/{3}' },
    reward: price([prizes[at] ?? ITEM.soldierBox, 1], [ITEM.lingfu, 30 * (at + 1)]),
}));

/**
 * 9001 to 9007. The conditions table and the page rows both go through here, so a row always names
 * a condition that exists.
 */
const condition = (day: number): number => 9000 + day;
/**
 * `at` is the position within the day, so day 2 has rows 20, 21 and 22. For the prizes 9 is
 * passed, but their id and group are overwritten afterwards with 1 to 7 and DAY_REWARDS; the
 * condition of their own day remains.
 */
const row = ({ day, id, link }: Task, at: number) => ({
    id: 10 * day + at,
    group: day,
    taskId: id,
    condition: String(condition(day)),
    hyperlink: link,
});

/** Goals for the first seven days, and a prize for all of a day. */
export default content(() => ({
    opens: { [WINDOW]: { 0: 2 } },
    services: { [NPC.magistrate]: { 七日目标: `1#${WINDOW}` } },
    tables: {
        activebuttons: {
            322: {
                id: 322,
                group: 0,
                index: 322,
                icon: 10,
                showCondition: '3',
                name: '七日目标',
                text: '七日目标',
                data: String(WINDOW),
            },
        },
        conditions: Object.fromEntries(
            DAYS.map((_, at) => [
                condition(at + 1),
                {
                    id: condition(at + 1),
                    name: `第${at + 1}天`,
                    conditionType: FROM_DAY,
                    conditionParam: String(at + 1),
                    txt: `开服第${at + 1}天开启`,
                },
            ]),
        ),
        goals: Object.fromEntries([...TASKS, ...REWARDS].map(({ id, does }) => [id, goal(id, does)])),
        task: Object.fromEntries(
            [...TASKS, ...REWARDS].map(({ id, type, name, reward }) => [
                id,
                { id, type, name, goals: String(id), rewards: reward, condition: '1' },
            ]),
        ),
        sevendayGoalCfg: {
            ...Object.fromEntries(DAYS.map((_, at) => [at + 1, TASKS.filter(({ day }) => day === at + 1).map(row)])),
            [DAY_REWARDS]: REWARDS.map((one, at) => ({
                ...row(one, 9),
                id: at + 1,
                group: DAY_REWARDS,
                type: one.day,
            })),
        },
    },
}));
