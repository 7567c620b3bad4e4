/*
 * Lays out the melee of the camps as data: where the monsters of both sides stand, what tasks and
 * places pay, and from which level and until when it is open. The same constants feed the tables
 * for clients and, through the exports, the rules on the server, so that both show and do the
 * same. Rewards are strings made by price, which the server turns into shares when it pays.
 */
import { MapClass } from '#core/registries/MapClass';
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { TOWN } from '../../../content/tables/places';
import { table } from '../../../content/tables/table';
import { COIN, COURT, LAKES } from '../camps/content';

/** Clients know the melee by its map. */
export const MELEE = 160088;
const [KIND, MAPS, EVENT] = [45, MapClass.league, 23];
/** When it is over for the day, in minutes. */
export const ENDS = 1439;
/**
 * Goes as text into mapPlay, as a number into opens, and is compared by the server when somebody
 * wants to enter.
 */
export const FROM_LEVEL = 6;
/** Calls the own camp to the player's side. */
export const HELP = 8574;
const [DRUMMER, TALK_OF_EVENTS] = [145, 10];
/**
 * Types of tasks. The server compares with PLAYERS and counts monsters for anything else, so a
 * third type would need a change there.
 */
export const [MONSTERS, PLAYERS] = [2, 3];

const { wolf, boar, bear, tiger, snake, bandit, bat, rebel, wolfKing, boarKing } = MONSTER;
/** Who stands behind a line; the others are its guards. */
export const BOSS = 2;
/**
 * Guards stand below each other at y 12, 17, 22 and 27. The boss stands six further from the
 * middle at y 20: x 12 for the court's line at 18, x 44 for the other at 38.
 */
const line = (side: number, x: number, boss: number, ...breeds: readonly number[]) => [
    ...breeds.map((breed, at) => ({ side, kind: 1, breed, at: { x, y: 12 + 5 * at }, away: 60 })),
    { side, kind: BOSS, breed: boss, at: { x: side === COURT ? x - 6 : x + 6, y: 20 }, away: 300 },
];
/**
 * No breed may stand here twice: the server knows bosses by their breed and sends health under the
 * breed as key. The order gives the points their numbers, from 1.
 */
export const LINES = [
    ...line(COURT, 18, wolfKing, wolf, boar, bear, tiger),
    ...line(LAKES, 38, boarKing, snake, bandit, bat, rebel),
];

/**
 * The points of a task are also its coins, and twenty times as many are its bound gold: task 3
 * brings 40 points, 40 coins and 800 gold.
 */
const task = (id: number, type: number, rate: number, desc: string, jifen: number) => ({
    id,
    type,
    rate,
    desc,
    jifen,
    award: price([COIN, jifen], [ITEM.boundGold, 20 * jifen]),
});
/**
 * Tasks of one type share a counter that nothing is taken from, so 30 felled monsters fulfil the
 * first three together. The keys must equal the ids, since requests look tasks up by key and mark
 * them as taken by id.
 */
export const tasks = table('zhenYingLuanDouTask', {
    1: task(1, MONSTERS, 5, '击败怪物', 10),
    2: task(2, MONSTERS, 15, '击败怪物', 20),
    3: task(3, MONSTERS, 30, '击败怪物', 40),
    4: task(4, PLAYERS, 1, '击败敌对阵营玩家', 15),
    5: task(5, PLAYERS, 5, '击败敌对阵营玩家', 40),
});
/**
 * Coins fall evenly from the first place to the tenth: with 6 they go from 6 * 10 = 60 down to 6,
 * with 8 from 80 to 8. Places after the tenth have no entry, and neither has 0, so the server
 * finds no reward for them.
 */
const placesFor = (coins: number): Record<number, { id: number; reward: string }> =>
    Object.fromEntries(
        levels(10, 1).map(id => [id, { id, reward: price([COIN, coins * (11 - id)], [ITEM.runeStone, 1]) }]),
    );
/** For those who have felled most, and for guilds. */
export const [places, guildPlaces] = [placesFor(6), placesFor(8)];
/**
 * A global row joins these as won, lost, drawn, so the order there counts.
 */
export const results = {
    won: price([COIN, 60], [ITEM.runeStone, 2]),
    lost: price([COIN, 20], [ITEM.boundGold, 800]),
    drawn: price([COIN, 40], [ITEM.boundGold, 1500]),
};

/** The camps fight: monsters hold the lines of both. */
export default content(() => ({
    tables: {
        zhenYingLuanDouPoint: Object.fromEntries(
            LINES.map(({ side, kind, breed, at }, index) => [
                index + 1,
                { monsterid: breed, type: side, type2: kind, pointx: at.x, pointy: at.y },
            ]),
        ),
        zhenYingLuanDouTask: tasks,
        zhenYingLuanDouUnion: guildPlaces,
        zhenYingLuanDouPerson: places,
        dailyActivityTime: { [EVENT]: { id: EVENT, name: '阵营乱斗', overTime: ENDS, param: String(MELEE) } },
        mapPlay: { [MELEE]: { id: MELEE, mapType: KIND, condition: String(FROM_LEVEL), sort: 13 } },
    },
    things: {
        [HELP]: {
            name: '求援令',
            quality: 'blue',
            icon: ITEM.militaryOrder,
            typeText: '道具',
            stack: 99,
            usedSingly: 1,
            hasCoolDown: 1,
            coolDownGroup: 3,
            description: '在阵营乱斗中使用，向同阵营的豪杰求援。',
        },
    },
    global: {
        43273: String(MELEE),
        43281: [results.won, results.lost, results.drawn].join('|'),
    },
    opens: {
        402: { 0: FROM_LEVEL },
        404: { 0: FROM_LEVEL, 1: FROM_LEVEL, 2: FROM_LEVEL },
        741: { 0: FROM_LEVEL },
    },
    maps: { [MELEE]: { on: 'arena', name: '阵营乱斗', more: { cls: MAPS, canBuyRelive: 4 } } },
    battles: { [MELEE]: true },
    townsfolk: [
        {
            id: DRUMMER,
            title: '鼓吏·祢衡',
            name: '祢衡',
            model: MODEL.npc.strategist,
            at: [TOWN, 32, 46],
            says: '战鼓一响，两营必有一争。可愿去凑这场热闹？',
            more: { dialog: TALK_OF_EVENTS, param: EVENT, little: '战鼓' },
        },
    ],
}));
