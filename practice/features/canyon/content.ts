import { MapClass } from '#core/registries/MapClass';
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { SKILL } from '../../../content/tables/skills';
import { table } from '../../../content/tables/table';
import { GOAL, goal } from '../../../content/tables/tasks';

export const CANYON = 51001;
/** Clients know the battle by its map. */
export const CANYON_MAP = 160065;
const [CANYON_MAPS, KIND] = [MapClass.canyon, 124];
const FROM_LEVEL = 7;
const FROM = String(FROM_LEVEL);
/** Ten seconds of it pass before anybody is there. */
const LASTS = 310;
export const BATTLES_A_DAY = 3;
/** In talismans. */
export const PRICE = 20;

/** What the battle is about. */
export const STRONGHOLDS = [
    { id: 1, npc: 1651, name: '上路据点', x: 28, y: 10 },
    { id: 2, npc: 1652, name: '中路据点', x: 28, y: 20 },
    { id: 3, npc: 1653, name: '下路据点', x: 28, y: 30 },
];
/** Size of the land in cells, and of the map's panel. */
const LAND = { columns: 56, rows: 40 };
const PANEL = { width: 604, height: 445 };
const onPanel = (x: number, y: number): string =>
    `${Math.round((x * PANEL.width) / LAND.columns)}#${Math.round((y * PANEL.height) / LAND.rows)}`;

/** Skills that fighters may choose for one battle. */
export const SKILLS = [SKILL.dragon, SKILL.frost, SKILL.poison, SKILL.flameBlade, SKILL.meteor, SKILL.trinity];

export const rewards = {
    won: price([ITEM.boundGold, 1500], [ITEM.runeStone, 2], [ITEM.militaryOrder, 1]),
    lost: price([ITEM.boundGold, 600], [ITEM.runeStone, 1]),
};

/** By one's place among all who fought. */
export const places = table(
    'kuafuduodianRankReward',
    Object.fromEntries(
        levels(10, 1).map(rank => [
            rank,
            { rank: String(rank), reward: price([ITEM.boundGold, 300 * (11 - rank)], [ITEM.runeStone, 1]) },
        ]),
    ),
);

const TASKS = [
    {
        id: 4411,
        name: '初入峡谷',
        picture: 'art_flag',
        count: 1,
        type: GOAL.enterMap,
        param: CANYON_MAP,
        reward: price([ITEM.boundGold, 400], [ITEM.largePotion, 3]),
    },
    {
        id: 4412,
        name: '峡谷首胜',
        picture: 'art_cup',
        count: 1,
        type: GOAL.win,
        param: CANYON,
        reward: price([ITEM.skillBook, 2], [ITEM.boundGold, 500]),
    },
    {
        id: 4413,
        name: '所向披靡',
        picture: 'art_swords',
        count: 8,
        type: GOAL.defeat,
        param: CANYON,
        reward: price([ITEM.runeStone, 2], [ITEM.boundLingfu, 10]),
    },
];
export const TASK_TYPES = TASKS.map(({ id }) => id);

/** Points that lead from each level of the achievement to the next one. */
export const achievements = table(
    'chengjiulevel5v5',
    Object.fromEntries(
        levels(10).map(level => [
            level,
            {
                level,
                point: 20 + 10 * level,
                ...(level && { trueReward: price([ITEM.boundGold, 600 * level], [ITEM.militaryOrder, level]) }),
            },
        ]),
    ),
);

/** Five against five for the strongholds of a canyon. */
export default content(() => ({
    tables: {
        duplicate: {
            [CANYON]: {
                id: CANYON,
                mapId: CANYON_MAP,
                duplicateType: KIND,
                groupId: CANYON,
                showName: '勇者峡谷',
                condition: FROM,
                totalTime: LASTS,
                limitTimes: `1#${BATTLES_A_DAY}`,
                buyTimes: `1#${PRICE}`,
            },
        },
        kuafuduodian: Object.fromEntries(
            STRONGHOLDS.map(({ id, npc, x, y }) => [id, { id, npcId: npc, position: onPanel(x, y) }]),
        ),
        kuafuduodianRankReward: places,
        buffchoose: Object.fromEntries(SKILLS.map((skill, at) => [at + 1, { skillId: `${skill}#1` }])),
        chengjiulevel5v5: achievements,
        chengjiu5v5: Object.fromEntries(
            TASKS.map(({ id, name, picture, reward }) => [id, { id, name, picture, reward }]),
        ),
        task: Object.fromEntries(
            TASKS.map(({ id, name, reward }) => [id, { id, type: id, name, goals: String(id), rewards: reward }]),
        ),
        goals: Object.fromEntries(
            TASKS.map(({ id, name, count, type, param }) => [
                id,
                goal(id, { type, count, param: String(param), link: '1#314', caption: name, text: ' {0}/{3}' }),
            ]),
        ),
    },
    global: { 26301: `${rewards.won}|${rewards.lost}`, 43249: FROM },
    opens: Object.fromEntries([405, 406, 407, 408, 409, 752].map(window => [window, { 0: FROM_LEVEL }])),
    townsfolk: STRONGHOLDS.map(({ npc, name, x, y }) => ({
        id: npc,
        title: name,
        name,
        model: MODEL.npc.guard,
        at: [CANYON_MAP, x, y] as const,
        says: '占据此处，便可为本方积累积分。',
    })),
    maps: { [CANYON_MAP]: { on: 'arena', name: '勇者峡谷', more: { cls: CANYON_MAPS } } },
}));
