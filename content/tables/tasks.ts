/*
 * Turns short hand-written lists into the rows for goals, tasks and beginner guides. Kill goals
 * start in `kill`, which looks up the monster and its place, and pass through `goal`, which
 * composes the texts. `LINE` and `LONG` refer to goals by number, and `tasks` expands both lists
 * into one table, the first keeping its own numbers and the second counted on from a fixed start.
 * The guides are tied to tasks by number too, so renumbering a goal or task means following it
 * through these lists.
 */
import { equipmentId } from './items/equipment';
import { ITEM } from './items/ids';
import { MONSTER } from './monsters';
import { NPC } from './npcIds';
import { OFFICIAL } from './officials';
import { FIELD, HOMES } from './places';
import { table } from './table';

/** What a goal counts; the client itself knows only `kill`. */
export const GOAL = {
    kill: 335,
    collect: 1001,
    wear: 1002,
    use: 1003,
    recycle: 1004,
    enterMap: 1005,
    /** A battle against players, and the players felled in it. */
    win: 1006,
    defeat: 1007,
} as const;

const MAIN = 1;
/**
 * The two kinds of task, written to `type`. This one also fixes the number range of the long line
 * through `FIRST_OF_LONG`.
 */
const CHAPTERS = 202;

/** Opens the bag, and the bag for recycling. */
const BAG = '1#541#0';
/**
 * The window numbers 541 and 670 return in `WINDOW` for the guides, so links and hints have to be
 * changed together.
 */
const RECYCLING = '1#670#0';

/**
 * What `goal` needs to write a row. `type`, `count`, `param` and `link` are copied as they are;
 * `at`, `caption` and `text` are taken apart and appear in the row only in derived form.
 */
export interface GoalFields {
    type: number;
    count: number;
    /**
     * Its meaning depends on `type`: the monster's number for a kill, the item's for collecting or
     * using, the map's for entering. Recycling goes without it.
     */
    param?: string;
    link?: string;
    /**
     * A cell on `FIELD`, the one map that `goal` can write. Goals met in the bag leave it out and
     * give a `link` instead.
     */
    at?: readonly [x: number, y: number];
    caption: string;
    /** `{0}` of `{3}` are done; `{1}` is the first monster's name. */
    text: string;
}

/**
 * Goal 401 has the caption 击败 and the text "苍狼 {0}/{3}", which gives "击败|苍狼 {0}/{3}" as
 * `speicalinfo` and "击败苍狼" as `goInfo`. The pattern cuts from `{0}` to the end, with one space
 * before it if there is one. A text without `{0}`, as in goal 301, stays whole.
 */
export function goal(id: number, { at, caption, text, ...fields }: GoalFields) {
    // Without a place the spread adds no keys at all, rather than empty ones. The test is on the
    // pair, so a coordinate of 0 still counts as a place.
    const place = at ? { mapId: String(FIELD), x: String(at[0]), y: String(at[1]) } : {};
    return {
        id,
        ...fields,
        ...place,
        speicalinfo: `${caption}|${text}`,
        goInfo: caption + text.replace(/ ?\{0}.*/, ''),
    };
}

/**
 * The breed is looked up in both `MONSTER` and `HOMES`, so a new one needs an entry in each and at
 * least one home. Where there are several homes, the first is the target.
 */
export function kill(breed: keyof typeof MONSTER, name: string, count: number): GoalFields {
    const param = String(MONSTER[breed]);
    // `{0}` and `{3}` have no dollar sign, so they stay in the string as placeholders; only the
    // name is filled in here.
    return { type: GOAL.kill, count, param, at: HOMES[breed][0], caption: '击败', text: `${name} {0}/{3}` };
}

/** A goal of the chapters also tells each kill. */
const told = (id: number, fields: GoalFields) => ({ ...goal(id, fields), speicalpiaozi: '击败{1} {0}/{3}' });

/**
 * A goal of the main line is numbered task times 100 plus 1: task 4 has goal 401. Each number
 * stands twice, as key and as argument, and the two must agree. Goals of hunts, weeks and guilds
 * are later spread over these, so a number used there too would replace the row here.
 */
export const goals = table('goals', {
    201: goal(201, { type: GOAL.wear, count: 1, param: '1', link: BAG, caption: '穿戴', text: '兵器 {0}/{3}' }),
    301: goal(301, {
        type: GOAL.enterMap,
        count: 1,
        param: String(FIELD),
        at: [32, 14],
        caption: '前往',
        text: '涿水原野',
    }),
    401: goal(401, kill('wolf', '苍狼', 4)),
    501: goal(501, {
        type: GOAL.use,
        count: 1,
        param: String(ITEM.rations),
        link: BAG,
        caption: '食用',
        text: '军粮 {0}/{3}',
    }),
    701: goal(701, {
        type: GOAL.collect,
        count: 5,
        param: String(ITEM.boarTusk),
        at: HOMES.boar[0],
        caption: '收集',
        text: '野猪獠牙 {0}/{3}',
    }),
    801: goal(801, kill('snake', '青蛇', 8)),
    1201: goal(1201, { type: GOAL.recycle, count: 1, link: RECYCLING, caption: '回收', text: '旧装备 {0}/{3}' }),
    1301: goal(1301, kill('tiger', '猛虎', 6)),
    1401: goal(1401, kill('rebel', '黄巾贼兵', 12)),
    1501: goal(1501, kill('boss', '渠帅程远志', 1)),
    20201: told(20201, kill('wolf', '苍狼', 10)),
    20202: told(20202, kill('bandit', '山贼', 15)),
    20203: told(20203, kill('bat', '血蝠', 20)),
    20204: told(20204, kill('corpse', '行尸', 20)),
    20205: told(20205, kill('skeleton', '骷髅兵', 20)),
    20206: told(20206, kill('rebel', '黄巾贼兵', 30)),
});

/**
 * A task as written in `LINE`, where the key supplies its number. `from` and `to` are renamed on
 * the way to the row; the other fields are copied under their own names.
 */
interface Main {
    name: string;
    describe: string;
    /**
     * In `LINE` this is the `to` of the entry before, so that the player is already standing where
     * the next task begins. Inserting or removing a task means adjusting its neighbour.
     */
    from: number;
    to: number;
    /**
     * Number of a row of `goals`, as text. Errands, which consist of nothing but the walk, leave
     * it out, and that also empties their `tips4`.
     */
    goals?: string;
    /** Row of `conditions` that must hold before it can be accepted. */
    condition?: string;
    /** 1: the tracker shows the boss. */
    showboss?: number;
    /**
     * Pairs of item and count, "item#count", joined by "&". The first task gives 100 bound gold,
     * one box and 10 lingfu this way.
     */
    rewards: string;
}

/** The main line; its order is that of the numbers. Some numbers start a guide or an offer of the client and are left out. */
const LINE: Record<number, Main> = {
    1: {
        name: '应募从军',
        describe: '黄巾来犯，邹校尉张榜招兵。去南面的桃园，找从事简雍报名。',
        from: NPC.colonel,
        to: NPC.strategist,
        rewards: `${ITEM.boundGold}#100&${ITEM.beginnerBox}#1&${ITEM.lingfu}#10`,
    },
    2: {
        name: '整装待发',
        describe: '打开背包，开启义军行囊，穿上兵器，再让铁匠看看是否称手。',
        from: NPC.strategist,
        to: NPC.smith,
        goals: '201',
        rewards: `${ITEM.boundGold}#200&${ITEM.smallPotion}#10&${ITEM.lingfu}#20`,
    },
    3: {
        name: '出城探查',
        describe: '从南门出城，向城外的斥候田豫打听贼军的动向。',
        from: NPC.smith,
        to: NPC.scout,
        goals: '301',
        rewards: `${ITEM.boundGold}#200&${ITEM.returnScroll}#3&${ITEM.lingfu}#30`,
    },
    4: {
        name: '驱逐狼群',
        describe: '狼群在大路上伤人。击败苍狼，让逃难的乡亲得以进城。',
        from: NPC.scout,
        to: NPC.farmer,
        goals: '401',
        rewards: `${ITEM.boundGold}#300&${ITEM.rations}#5&${equipmentId(4, 0, 1)}#1&${ITEM.villagersGift}#1`,
    },
    5: {
        name: '饱餐战饭',
        describe: '农夫感激你赶走了狼群，送来军粮。吃饱了再去见村老。',
        from: NPC.farmer,
        to: NPC.elder,
        goals: '501',
        rewards: `${ITEM.boundGold}#300&${ITEM.smallPotion}#10&${ITEM.treasureBox}#1&${ITEM.lingfu}#40`,
    },
    7: {
        name: '野猪之患',
        describe: '野猪糟蹋了庄稼。猎杀野猪，带五根獠牙给农夫作证。',
        from: NPC.elder,
        to: NPC.farmer,
        goals: '701',
        rewards: `${ITEM.boundGold}#400&${equipmentId(6, 0, 1)}#1&${equipmentId(7, 0, 1)}#1&${ITEM.stripBox}#2`,
    },
    8: {
        name: '河畔青蛇',
        describe: '浣衣的妇人屡遭蛇咬。清除河畔的青蛇，然后过桥去找猎户。',
        from: NPC.farmer,
        to: NPC.hunter,
        goals: '801',
        rewards: `${ITEM.boundGold}#500&${ITEM.soldierBox}#1&${ITEM.lingfu}#50`,
    },
    9: {
        name: '传话村老',
        describe: '猎户说对岸的猛虎快要下山了。请你回去告诉村老，早作防备。',
        from: NPC.hunter,
        to: NPC.elder,
        // a second belt like that of task 7, so that there is something to recycle
        rewards: `${ITEM.boundGold}#500&${equipmentId(5, 0, 2)}#1&${equipmentId(6, 0, 1)}#1&${ITEM.spiritBox}#1&${ITEM.lingfu}#50`,
    },
    12: {
        name: '清点行装',
        describe: '行军不宜负重。村老送的旧护具用不上，在背包里回收一件，然后向斥候报到。',
        from: NPC.elder,
        to: NPC.scout,
        goals: '1201',
        rewards: `${ITEM.boundGold}#800&${ITEM.officerBox}#1&${ITEM.lingfu}#50`,
    },
    13: {
        name: '为民除虎',
        describe: '猛虎盘踞在东南的密林。除掉它们，再告诉猎户这个好消息。',
        from: NPC.scout,
        to: NPC.hunter,
        goals: '1301',
        condition: '5',
        rewards: `${ITEM.boundGold}#800&${equipmentId(6, 0, 2)}#1&${equipmentId(8, 0, 2)}#1&${ITEM.lingfu}#50`,
    },
    14: {
        name: '踏破贼营',
        describe: '西南的营寨是黄巾贼的前哨。击溃贼兵，断其臂膀。',
        from: NPC.hunter,
        to: NPC.hunter,
        goals: '1401',
        condition: '7',
        rewards: `${ITEM.boundGold}#1200&${equipmentId(4, 0, 3)}#1&${ITEM.weaponBox}#1&${ITEM.lingfu}#50`,
    },
    15: {
        name: '斩将夺旗',
        describe: '渠帅程远志就在河东的高岗上。将其击败，回城向邹校尉报捷！',
        from: NPC.hunter,
        to: NPC.colonel,
        goals: '1501',
        condition: '8',
        showboss: 1,
        rewards: `${ITEM.boundGold}#3000&${ITEM.lingfu}#100&${ITEM.flyingSwallow}#10`,
    },
    // the way on: whom to ask for work on every day
    17: {
        name: '首领悬赏',
        describe: '涿郡之围已解，但余党未尽。都尉严纲悬赏四方首领，每日都可领取。',
        from: NPC.colonel,
        to: OFFICIAL.captain,
        rewards: `${ITEM.boundGold}#1000&${ITEM.largePotion}#10`,
    },
    19: {
        name: '师门历练',
        describe: '水镜先生司马徽每日为后进安排历练，经验丰厚。前去拜会。',
        from: OFFICIAL.captain,
        to: OFFICIAL.sage,
        rewards: `${ITEM.boundGold}#1000&${ITEM.skillBook}#10`,
    },
    20: {
        name: '功过有簿',
        describe: '日积月累，必有重赏。功曹田畴记着每周的功绩，去看看还差些什么。',
        from: OFFICIAL.sage,
        to: OFFICIAL.clerk,
        rewards: `${ITEM.boundGold}#1000&${ITEM.runeStone}#10`,
    },
    21: {
        name: '结伴同行',
        describe: '乱世之中，独木难支。加入一个行会，与同袍共守涿郡；县令公孙瓒另有话说。',
        from: OFFICIAL.clerk,
        to: NPC.magistrate,
        rewards: `${ITEM.boundGold}#2000&${ITEM.lingfu}#100`,
    },
};

/** The chapters of the long line, each with its tasks. */
const LONG: readonly {
    /**
     * Becomes the `groupname` of each of its tasks; the chapter's position in the list, counted
     * from 1, becomes their `taskgroupid`.
     */
    chapter: string;
    /**
     * `goal` is a plain number here and is turned into text for the row. There is no giver or
     * receiver, unlike in the main line.
     */
    tasks: readonly { name: string; describe: string; goal: number; rewards: string }[];
}[] = [
    {
        chapter: '第一章 涿水之畔',
        tasks: [
            {
                name: '剿狼',
                describe: '肃清城外的苍狼。',
                goal: 20201,
                rewards: `${ITEM.boundGold}#1000&${ITEM.villagersGift}#3`,
            },
            {
                name: '剿匪',
                describe: '扫荡路旁的山贼。',
                goal: 20202,
                rewards: `${ITEM.boundGold}#1500&${ITEM.potion}#10`,
            },
            {
                name: '夜枭',
                describe: '驱散桥头的血蝠。',
                goal: 20203,
                rewards: `${ITEM.boundGold}#2000&${ITEM.wheelBox}#3`,
            },
        ],
    },
    {
        chapter: '第二章 荒冢疑云',
        tasks: [
            {
                name: '行尸',
                describe: '让荒冢的行尸重归尘土。',
                goal: 20204,
                rewards: `${ITEM.boundGold}#3000&${ITEM.largePotion}#10`,
            },
            {
                name: '枯骨',
                describe: '击碎作祟的骷髅兵。',
                goal: 20205,
                rewards: `${ITEM.boundGold}#4000&${ITEM.merchantCasket}#1&${ITEM.ringBox}#3`,
            },
            {
                name: '黄天将倾',
                describe: '彻底击溃黄巾贼兵。',
                goal: 20206,
                rewards: `${ITEM.boundGold}#6000&${ITEM.lingfu}#200`,
            },
        ],
    },
];

/**
 * 202 * 1000 + 1 = 202001, far above the numbers of `LINE`, so the two lists cannot overwrite each
 * other in `tasks`.
 */
const FIRST_OF_LONG = CHAPTERS * 1000 + 1;

/**
 * Both lists become pairs of number and row, merged into one object. Hunts and guild tasks are
 * spread over the result when the tables are put together, so their numbers must differ from those
 * used here.
 */
export const tasks = table('task', {
    ...Object.fromEntries(
        Object.entries(LINE).map(([key, { from, to, ...task }]) => {
            // Object keys arrive as strings, while the row wants its number as a number.
            const id = Number(key);
            // The whole main line is a single group. The first chapter of `LONG` is also numbered
            // 1, so a group is told apart only together with its `type` or name.
            const chapter = { taskgroupid: 1, groupname: '黄巾之乱' };
            return [
                id,
                {
                    id,
                    type: MAIN,
                    ...chapter,
                    ...task,
                    fnpc: from,
                    tnpc: to,
                    nofly: 1,
                    tips4: task.goals ? `${task.name}：已完成` : '', // errands are ready as soon as they are accepted
                },
            ];
        }),
    ),
    ...Object.fromEntries(
        LONG.flatMap(({ chapter, tasks }, group) => tasks.map(task => ({ ...task, chapter, group: group + 1 }))).map(
            ({ goal, chapter, group, ...task }, i) => {
                // `i` runs through all chapters without starting again: the first task of the
                // second chapter has `i` = 3 and becomes 202004. A task inserted earlier shifts
                // the number of each one behind it, so new ones are best added at the end.
                const id = FIRST_OF_LONG + i;
                return [
                    id,
                    { id, type: CHAPTERS, ...task, goals: String(goal), taskgroupid: group, groupname: chapter },
                ];
            },
        ),
    ),
});

/**
 * The inner key of `guides`: below the task's number, the hint is filed under this state.
 */
const ACCEPTED = 2;
const WINDOW = { bag: 541, recycling: 670 };

/** Tasks of which the client knows that newcomers need a hint. */
export const guides = table('guideCfg', {
    5: { [ACCEPTED]: { id: 5, num: -1 } },
    12: { [ACCEPTED]: { id: 12, num: -1 } },
});

/**
 * Keyed by the same numbers as `guides`. Task 5 wants rations eaten and has one step; task 12
 * wants gear recycled and has two, first choosing and then confirming. The first target is built
 * from the item's number and so follows it if that changes.
 */
export const guideSteps = table('guideStepCfg', {
    5: [{ id: 1, uiType: WINDOW.bag, target: `item${ITEM.rations}`, text: '双击军粮，即可食用', doubleTap: 1 }],
    12: [
        { id: 1, uiType: WINDOW.recycling, target: 'rectbg', text: '勾选不用的装备' },
        { id: 2, uiType: WINDOW.recycling, target: 'btn_oneKey', text: '点击回收，换成金币' },
    ],
});
