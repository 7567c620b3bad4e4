/*
 * Describes the two camps as content: their ground and people, the runs for bricks and secrets,
 * ranks, daily tasks and the store. Most of it is derived: KINDS and GRADES are crossed into RUNS,
 * from which come the table of runs, the things, the tasks that hand them in and their goals, so a
 * change to a grade reaches them all. Camp coins join the parts, as tasks bring them and ranks and
 * the store take them. Other features import the camps' numbers, the coin and the ground from
 * here.
 */
import { MapClass } from '#core/registries/MapClass';
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { armour, attack, gains, levels, life, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { TOWN } from '../../../content/tables/places';
import { goodsOf } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';
import { GOAL, type GoalFields, goal, kill } from '../../../content/tables/tasks';

/**
 * The numbers start at 1 because 0 means no camp: a guild chooses 0 to leave, and the melee takes
 * 0 as a reason to fall back on the court.
 */
export const [COURT, LAKES] = [1, 2];
/** Where both camps have their sites; clients look for what tasks have given when they leave maps of its class. */
export const CAMP_GROUND = 160171;
const TASK_MAPS = MapClass.campGround;
/**
 * The deliver table goes through these in the order written and picks the shown name by place, so
 * the court has to stay first. Both ways lead to the same map and the same person.
 */
const WAY = { court: 20043, lakes: 20044 };
/**
 * Services of townsfolk name a window as text after '1#', as in '1#1421' for the store. HANDING_IN
 * takes one more number, 2 for bricks and 4 for secrets, like the keys in KINDS.
 */
const [WINDOW, TASKS, STORE_WINDOW, HANDING_IN] = [723, 1472, 1421, 871];
/**
 * The camp equipment sells in the same store and counts ten rows before its own. Six are used
 * here; more than ten would run into those.
 */
const STORE = 107;
/**
 * Tasks, daily pay and the melee bring it; ranks, the store and the strengthening of equipment
 * cost it.
 */
export const COIN = 114;
/** A call for help that is heard outside the camps, too, and where clients show such calls. */
export const CRY = 14;
/**
 * Fills both channels of the announcement, which have to be the same text.
 */
const CALLS = '11';
/**
 * Opens the windows of the camps and, as text, the camp's channel of the chat. The melee has a
 * higher level of its own.
 */
export const FROM_LEVEL = 4;
/** What a guild of the weaker camp adds to each task. */
export const [WEAKER, BONUS] = [262_004, 5];

/** The best first: how often each grade comes, in a hundred. */
const GRADES = [
    { colour: '红', quality: 'orange', chance: 3, coins: 60 },
    { colour: '金', quality: 'purple', chance: 12, coins: 40 },
    { colour: '蓝', quality: 'blue', chance: 25, coins: 25 },
    { colour: '白', quality: 'white', chance: 60, coins: 15 },
] as const;

/**
 * Each kind has two rows, firstRow and the one after it, so the next kind must begin at least two
 * further on. Its four grades take ids in a row from firstItem, 262101 to 262104 and 262111 to
 * 262114, and each id serves as thing, task and goal at once. The name is the colour followed by
 * thing, which is why the second begins with 色: its third grade is 262113, 蓝色情报, comes 25 times in
 * a hundred and brings 25 coins and 500 bound gold.
 */
const KINDS = [
    { key: 2, type: 1000, thing: '砖', firstItem: 262_101, icon: ITEM.ironOre, firstRow: 1 },
    { key: 4, type: 1001, thing: '色情报', firstItem: 262_111, icon: ITEM.returnScroll, firstRow: 3 },
];

/** What a run can give: the thing, how often it comes, and the task by which it is handed in. */
export const RUNS = KINDS.flatMap(({ key, type, thing, firstItem, icon, firstRow }) =>
    [firstRow, firstRow + 1].map(row => ({
        key,
        type,
        row,
        icon,
        things: GRADES.map(({ colour, chance, coins, quality }, at) => ({
            item: firstItem + at,
            task: firstItem + at,
            name: colour + thing,
            chance,
            quality,
            reward: price([COIN, coins], [ITEM.boundGold, 20 * coins]),
        })),
    })),
);
/**
 * Seconds to wait between two runs, and how many a day allows; they become lqcd and limit in each
 * row of the table.
 */
export const [COOL_DOWN, RUNS_A_DAY] = [60, 10];
/**
 * Put into the row as text, '1|' and then the id and 50 joined by '#'.
 */
export const BEST_PRICE = { itemId: ITEM.boundLingfu, count: 50 };
/**
 * One run for each kind. Both rows of a kind hold the same things, so going through all of RUNS
 * would list each task and goal twice. The order is that of KINDS: the globals take bricks from
 * place 0 and secrets from place 1, so a new kind belongs at the end.
 */
const things = KINDS.flatMap(({ key }) => RUNS.find(run => run.key === key) ?? []);

/**
 * Ranks count from 1 while at counts from 0. For the first at is 0, and spreading 0 adds nothing,
 * so that rank has no cost: it comes with the camp. The third, with at 2, costs 100 * 2 * 2 = 400
 * coins, gives life 180, attack 9 and armour 4, and pays 15 coins and 900 bound gold. The last
 * costs 1600. Each rank has two names, the court's first and then that of the other camp.
 */
export const ranks = table(
    'weiWangRank',
    Object.fromEntries(
        [
            ['县尉', '游侠'],
            ['都尉', '豪侠'],
            ['中郎将', '大侠'],
            ['将军', '宗师'],
            ['大将军', '盟主'],
        ].map(([name, name2], at) => [
            at + 1,
            {
                name,
                name2,
                attribute: gains(...life(60 * (at + 1)), ...attack(3 * (at + 1)), ...armour(2 * at)),
                ...(at && { cost: price([COIN, 100 * at * at]) }),
                reward: price([COIN, 5 * (at + 1)], [ITEM.boundGold, 300 * (at + 1)]),
            },
        ]),
    ),
);

/**
 * Daily tasks whose id is also their type and their goal. The task is spread last, so a caption or
 * text of its own, such as kill may bring, wins over the one set here. Id, name and coins are
 * taken off again before the rest goes to goal. Bound gold is twenty times the coins, so the first
 * task pays 10 and 200.
 */
const PRESTIGE: readonly (GoalFields & { id: number; name: string; coins: number })[] = [
    { id: 5531, name: '巡视驻地', coins: 10, type: GOAL.enterMap, count: 1, param: String(CAMP_GROUND) } as const,
    { id: 5532, name: '清剿山贼', coins: 15, ...kill('bandit', '山贼', 10) },
    { id: 5533, name: '捐献旧甲', coins: 15, type: GOAL.recycle, count: 3 } as const,
].map(task => ({ caption: task.name, text: ' {0}/{3}', ...task }));
/**
 * Taken from the list above, so a task added there also reaches the global row that joins these
 * ids with '#'.
 */
export const PRESTIGE_TASKS = PRESTIGE.map(({ id }) => id);

/** Leads guilds to the camps, and to the league. */
export const ENVOY = 196;
/**
 * The quartermaster is where both ways to the camp ground end, so he has to stand on that map: the
 * deliver table names map and person together. He takes bricks and runs the store; the spymaster
 * takes secrets.
 */
const [QUARTERMASTER, SPYMASTER] = [191, 192];

/** The court, and the rivers and lakes: guilds choose one of them, and their members do its tasks. */
export default content(() => ({
    tables: {
        zhenyingbanzhuan: Object.fromEntries(
            KINDS.map(({ key }) => [
                key,
                RUNS.filter(run => run.key === key).map(({ row, type, things: all }) => ({
                    id: row,
                    menuid: key === 4 ? 3 : 1,
                    cd: 8,
                    lqcd: COOL_DOWN,
                    limit: RUNS_A_DAY,
                    taskType: type,
                    best: `1|${BEST_PRICE.itemId}#${BEST_PRICE.count}`,
                    probability: all.map(({ item, chance }) => `${item}#${chance}`).join('|'),
                    itemtaskid: all.map(({ item, task }) => `${item}#${task}`).join('|'),
                })),
            ]),
        ),
        weiWangRank: ranks,
        task: Object.fromEntries([
            ...things.flatMap(({ type, things: all }) =>
                all.map(({ item, task, name, reward }) => [
                    task,
                    { id: task, type, name, item: `${item}#1`, goals: String(task), rewards: reward },
                ]),
            ),
            ...PRESTIGE.map(({ id, name, coins }) => [
                id,
                { id, type: id, name, goals: String(id), rewards: price([COIN, coins], [ITEM.boundGold, 20 * coins]) },
            ]),
        ]),
        goals: Object.fromEntries([
            ...things.flatMap(({ things: all }) =>
                all.map(({ item, task, name }) => [
                    task,
                    goal(task, { type: GOAL.collect, count: 1, param: String(item), caption: name, text: ' {0}/{3}' }),
                ]),
            ),
            ...PRESTIGE.map(({ id, name: _, coins: __, ...fields }) => [id, goal(id, fields)]),
        ]),
        deliver: Object.fromEntries(
            Object.values(WAY).map((id, at) => [
                id,
                {
                    id,
                    toMapId: CAMP_GROUND,
                    toNpcId: QUARTERMASTER,
                    showName: ['朝廷驻地', '江湖驻地'][at],
                    condition: '',
                },
            ]),
        ),
        buff: {
            [WEAKER]: {
                name: '同仇敌忾',
                icon: 'sword_clash',
                txt: `势弱阵营同仇敌忾：每次交付阵营任务，多得${BONUS}枚阵营币`,
            },
        },
        announce: { [CRY]: { announce: '{a}在{p}苦战，求各路豪杰相助！', channel: CALLS, sychannel: CALLS } },
        store: goodsOf(
            STORE,
            { name: '兵书', things: price([ITEM.skillBook, 1]), cost: 10, money: COIN, limit: '1#10' },
            { name: '符石', things: price([ITEM.runeStone, 1]), cost: 15, money: COIN, limit: '1#10' },
            { name: '求援令', things: price([8574, 1]), cost: 5, money: COIN, limit: '1#10' },
            { name: '军令', things: price([ITEM.militaryOrder, 1]), cost: 30, money: COIN, limit: '1#5' },
            { name: '官匣', things: price([ITEM.officerBox, 1]), cost: 60, money: COIN, limit: '1#2' },
            { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 200, money: COIN, limit: '4#1' },
        ),
        lang: {
            2786: '会长与副会长可为行会选择阵营：朝廷，或是江湖。<br>一方势力超过另一方两倍时即为饱和，不再接纳行会。<br>势弱的一方，交付阵营任务可多得阵营币。',
            2787: '阵营任务、每日威望任务与阵营乱斗都会带来阵营币。<br>阵营币可晋升官阶，每阶都增加属性，并有每日俸禄。',
            2796: '潜入太庙拆下城砖，带回驻地交给军需官。成色越好，奖励越多；红砖最为难得。',
            2797: '刺探敌营军情，带回驻地交给军师。情报越机密，奖励越多；红色情报最为难得。',
        },
    },
    global: {
        43194: String(FROM_LEVEL), // the camp's channel of the chat
        43200: things[0]?.things.map(({ item }) => item).join('|') ?? '',
        43201: things[0]?.things.map(({ reward }) => reward).join('|') ?? '',
        43202: things[1]?.things.map(({ item }) => item).join('|') ?? '',
        43203: things[1]?.things.map(({ reward }) => reward).join('|') ?? '',
        43213: PRESTIGE_TASKS.join('#'),
    },
    things: Object.fromEntries(
        things.flatMap(({ icon, things: all }) =>
            all.map(({ item, name, quality }) => [
                item,
                { name, quality, icon, typeText: '任务道具', stack: 1, description: '带回阵营驻地，可换取奖励。' },
            ]),
        ),
    ),
    opens: {
        [WINDOW]: Object.fromEntries(levels(4).map(tab => [tab, FROM_LEVEL])),
        ...Object.fromEntries([329, 330, 403, 869, 870, 871, 872].map(window => [window, { 0: FROM_LEVEL }])),
    },
    maps: { [CAMP_GROUND]: { on: 'camp', name: '阵营驻地', more: { cls: TASK_MAPS, canBuyRelive: 0 } } },
    townsfolk: [
        {
            id: ENVOY,
            title: '使者·荀彧',
            name: '荀彧',
            model: MODEL.npc.official,
            at: [TOWN, 32, 34],
            says: '天下群雄并起，行会当择一方而立：是入朝为官，还是游历江湖？',
            services: Object.fromEntries([
                ['选择阵营', `1#${WINDOW}`],
                ['太庙搬砖', `1#${TASKS}#1`],
                ['刺探军情', `1#${TASKS}#3`],
            ]),
        },
        {
            id: QUARTERMASTER,
            title: '军需官·任峻',
            name: '任峻',
            model: MODEL.npc.merchant,
            at: [CAMP_GROUND, 20, 36],
            says: '太庙年久失修，城砖正好取来加固营寨。拆得好砖，我这里自有重赏。',
            services: {
                拆除太庙: `1#${TASKS}#2`,
                交付城砖: `1#${HANDING_IN}#2`,
                阵营商店: `1#${STORE_WINDOW}`,
            },
        },
        {
            id: SPYMASTER,
            title: '军师·徐庶',
            name: '徐庶',
            model: MODEL.npc.strategist,
            at: [CAMP_GROUND, 25, 36],
            says: '知己知彼，百战不殆。敌营就在前方，取来军情者有赏。',
            services: Object.fromEntries([
                ['刺探军情', `1#${TASKS}#4`],
                ['交付军情', `1#${HANDING_IN}#4`],
            ]),
        },
    ],
}));
