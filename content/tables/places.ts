import { LAIRS } from '../maps/lands';
import type { MONSTER } from './monsters';

/** Where guilds fight for their treasures: an instance, and the map of the same number. */
export const GUILD_GROUND = 160081;

type Cell = readonly [x: number, y: number];

/** The maps of the sample world. */
export const TOWN = 10010;
export const FIELD = 103;
/** The hideouts of the Yellow Turbans. The handbook has pictures for maps of these numbers. */
export const LAIR = LAIRS;

/** Where the monsters of the field live; each wanders around its own cell. */
export const HOMES: Readonly<Record<keyof typeof MONSTER, readonly [Cell, ...Cell[]]>> = {
    wolf: [
        [43, 18],
        [35, 18],
        [51, 18],
        [39, 17],
        [47, 17],
        [41, 19],
    ],
    boar: [
        [15, 24],
        [11, 23],
        [19, 24],
        [17, 23],
        [13, 25],
    ],
    snake: [
        [19, 32],
        [25, 30],
        [13, 32],
        [20, 27],
        [20, 37],
    ],
    bandit: [
        [37, 31],
        [34, 30],
        [39, 33],
        [34, 32],
    ],
    bat: [
        [20, 44],
        [17, 44],
        [21, 45],
        [14, 45],
        [22, 43],
        [12, 43],
    ],
    bear: [
        [48, 60],
        [43, 60],
    ],
    tiger: [
        [54, 52],
        [57, 53],
        [51, 53],
        [51, 47],
    ],
    corpse: [
        [35, 54],
        [35, 57],
        [38, 54],
        [34, 52],
        [39, 56],
    ],
    skeleton: [
        [35, 59],
        [40, 58],
    ],
    rebel: [
        [22, 55],
        [19, 56],
        [16, 54],
        [12, 56],
        [14, 57],
        [16, 57],
    ],
    boss: [[50, 31]],
    wolfKing: [[59, 19]],
    boarKing: [[19, 13]],
    bearKing: [[46, 56]],
    rebelGiant: [[10, 51]],
};

/** A cell that leads to another map. */
export interface Gate {
    /** The row of `sysevents` that marks it. */
    event: number;
    map: number;
    at: Cell;
    to: readonly [map: number, ...Cell];
}

const SOUTH_GATE = 1;
const CITY_GATE = 2;
const WAY_OUT = 3;

export const GATES: readonly Gate[] = [
    ...[31, 32, 33].map((x): Gate => ({ event: SOUTH_GATE, map: TOWN, at: [x, 63], to: [FIELD, 32, 14] })),
    ...[31, 32].map((x): Gate => ({ event: CITY_GATE, map: FIELD, at: [x, 10], to: [TOWN, 32, 56] })),
    ...Object.values(LAIR).flatMap(map =>
        [21, 22].map((x): Gate => ({ event: WAY_OUT, map, at: [x, 42], to: [FIELD, 32, 17] })),
    ),
];
