import { ITEM } from './items/ids';
import { TOWN } from './places';
import { table } from './table';

interface Room {
    name: string;
    at: readonly [x: number, y: number];
    /** What a stay brings from a level on. */
    experience: readonly (readonly [level: number, experience: number])[];
    /** Of what each time takes how much. */
    price: readonly [item: number, count: number] | null;
}

/** Where experience comes to whoever stays, by the number of the room. */
export const ROOMS: Readonly<Record<number, Room>> = {
    1: {
        name: '前院',
        at: [50, 7],
        experience: [
            [1, 2],
            [4, 5],
            [8, 12],
        ],
        price: null,
    },
    2: {
        name: '中庭',
        at: [55, 7],
        experience: [
            [1, 4],
            [4, 10],
            [8, 24],
        ],
        price: [ITEM.boundGold, 20],
    },
    3: {
        name: '内堂',
        at: [59, 9],
        experience: [
            [1, 6],
            [4, 15],
            [8, 36],
        ],
        price: [ITEM.lingfu, 1],
    },
};

/** What the rooms take, and its name. */
const COINS: Readonly<Record<number, string>> = { [ITEM.boundGold]: '金币', [ITEM.lingfu]: '灵符' };

const rooms = Object.entries(ROOMS).map(([id, room]) => ({ id: Number(id), ...room }));

export const trainingRooms = table(
    'liangongfang',
    Object.fromEntries(
        rooms.map(({ id, experience }) => [
            id,
            { pointXp: experience.map(([level, value]) => `${level}#0#${value}`).join('|') },
        ]),
    ),
);

const FIRST_WAY = 141;
/** The teleports that lead to them. */
export const waysToTraining = rooms.map(({ id, name, at: [x, y] }) => ({
    id: FIRST_WAY + id - 1,
    toMapId: TOWN,
    x,
    y,
    showName: name,
}));

/** As the keeper's talk wants them: "label#description&…". */
export const trainingOffers = rooms
    .map(({ name, price }) => `${name}#${price ? `每次消耗${COINS[price[0]]}${price[1]}` : '无需花费'}`)
    .join('&');
