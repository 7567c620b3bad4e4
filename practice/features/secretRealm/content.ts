/*
 * Holds the numbers of the treasure realm and gives them out twice: as constants that the server's
 * code reads, and as tables and global strings in the content. Since both come from one source, a
 * price or limit changed here changes for both.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

/**
 * Serves as map, duplicate, group and trial alike, and the server compares a run's id with it.
 */
export const REALM = 121322;
const KIND = 111;
/** What bears a player to somewhere in the realm. */
export const SWALLOW = 24;
/**
 * A request may ask for 1 or 10 flights, at most 60 a day, the first 5 free. Each of the 5 daily
 * purchases brings 10 swallows, and purchases derives its prices from toBuy: 20, 30, 40, 50 and 60
 * lingfu.
 */
export const FLIGHTS = { steps: [1, 10], most: 60, free: 5, toBuy: 5, pack: 10 } as const;

/**
 * An object with a single entry, ready to be spread into the table.
 */
const treasure = (id: number, item: number, count: number, isShow = 1) => ({
    [id]: { id, isShow, reward: price([item, count]) },
});
/**
 * The ids must match the keys of STOCK: the server draws an id from the stock and looks up its
 * reward here. A full realm holds 36 pieces, 20 of them the sixth treasure.
 */
export const treasures = table('binggongbaozang', {
    ...treasure(1, ITEM.militaryOrder, 3),
    ...treasure(2, ITEM.officerBox, 2),
    ...treasure(3, ITEM.runeStone, 5),
    ...treasure(4, ITEM.boundLingfu, 20),
    ...treasure(5, ITEM.skillBook, 2),
    ...treasure(6, ITEM.boundGold, 800, 0),
});
/** How many of each lie in the realm. */
export const STOCK: Readonly<Record<number, number>> = { 1: 1, 2: 2, 3: 3, 4: 4, 5: 6, 6: 20 };

/**
 * The server compares num with the day's flights for equality, so each reward falls due once a
 * day, on exactly the 5th, 20th and 50th flight.
 */
export const goals = table('binggongbaozangGoal', {
    1: { num: 5, reward: price([ITEM.boundGold, 1000]) },
    2: { num: 20, reward: price([ITEM.boundLingfu, 20]) },
    3: { num: 50, reward: price([ITEM.militaryOrder, 2]) },
});

/** Purchase of the day -> its price. */
export const purchases = table(
    'cxh',
    Object.fromEntries(
        Array.from({ length: FLIGHTS.toBuy }, (_, at) => [at + 1, { cost: price([ITEM.lingfu, 20 + 10 * at]) }]),
    ),
);

/** A realm full of treasures, to be found by flying anywhere. */
export default content(() => ({
    global: {
        43046: FLIGHTS.steps.join('#'),
        43047: String(FLIGHTS.most),
        43048: String(FLIGHTS.free),
        43049: `${SWALLOW}#1`,
        43052: String(FLIGHTS.toBuy),
        43054: String(FLIGHTS.pack),
    },
    tables: {
        binggongbaozang: treasures,
        binggongbaozangGoal: goals,
        cxh: purchases,
        duplicate: {
            [REALM]: {
                id: REALM,
                mapId: REALM,
                duplicateType: KIND,
                groupId: REALM,
                showName: '仙宫秘境',
                condition: '7',
                totalTime: 600,
            },
        },
        lang: { 2702: '在秘境中随机飞行，可能发现散落的宝藏。<br>每天有五次免费飞行，此后每次消耗一匹马踏飞燕。' },
    },
    maps: { [REALM]: { on: 'ruins', name: '仙宫秘境' } },
    trials: { [REALM]: true },
}));
