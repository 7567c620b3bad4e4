import { between } from './between';
import type { Box, MapPlan } from './plan';

/** The town's wall, seen from outside. */
const WALL: Box = [-2, 7, 68, 1.5];

/**
 * The country before the town's gate: fields and pastures, a wooded hill, a river with two bridges. Beyond it lie old
 * graves, a dark wood and the rebels' camp; their leader sits on the rock in the east.
 */
export const field: MapPlan = {
    id: 103,
    columns: 64,
    rows: 64,
    seed: 21,
    start: [32, 15],
    covers: {
        meadow: [{ round: [44, 17, 20, 9] }, { round: [18, 31, 16, 9] }, { round: [34, 57, 16, 9] }],
        litter: [{ round: [53, 53, 22, 18] }, { round: [5, 31, 12, 8] }],
        crops: [{ box: [3, 12, 9, 4] }, { box: [14, 12.4, 7, 3] }, { box: [11, 23, 8, 2.6] }],
        earth: [
            {
                line: [
                    [32, 12],
                    [32, 17],
                    [30.4, 22],
                    [31, 30],
                    [30, 38],
                    [30, 46],
                    [25, 51],
                    [17, 53],
                ],
                width: 2.8,
            },
            {
                line: [
                    [31, 21],
                    [22, 21.6],
                    [12, 21],
                    [-1, 23],
                ],
                width: 2,
            },
            {
                line: [
                    [31, 24],
                    [40, 22.4],
                    [50, 20.4],
                    [65, 20],
                ],
                width: 2,
            },
            {
                line: [
                    [30, 46.6],
                    [38, 48],
                    [45, 46.8],
                    [48, 44.6],
                    [48, 39],
                    [48, 30],
                ],
                width: 2,
            },
            {
                line: [
                    [38, 48],
                    [41, 54],
                    [40, 60],
                    [42, 66],
                ],
                width: 1.8,
            },
            {
                area: [
                    [5, 49.4],
                    [15, 48.6],
                    [23, 50.6],
                    [23, 57.4],
                    [13, 59.4],
                    [2.8, 55.6],
                ],
            },
            {
                area: [
                    [46, 28],
                    [53, 27],
                    [60, 29],
                    [57, 33.4],
                    [48, 33],
                ],
            },
            {
                area: [
                    [15, 18],
                    [22, 17.6],
                    [29, 18.6],
                    [28, 21],
                    [16, 21],
                ],
            },
        ],
        slabs: [{ box: [24.5, 9, 15, 7] }],
    },
    reliefs: [
        { height: 62, walled: true, shapes: [{ box: WALL }] },
        {
            height: -14,
            shapes: [
                {
                    line: [
                        [-2, 41],
                        [8, 39],
                        [18, 41.6],
                        [30, 40.4],
                        [40, 42.6],
                        [50, 42],
                        [58, 40.4],
                        [66, 42],
                    ],
                    width: 3.6,
                },
            ],
        },
        {
            height: 84,
            shapes: [
                {
                    area: [
                        [42, 29],
                        [50, 25.6],
                        [62, 26],
                        [68, 30],
                        [67, 36],
                        [54, 36.4],
                        [43, 35],
                    ],
                },
                {
                    area: [
                        [-4, 26],
                        [6, 26.4],
                        [11.4, 29],
                        [8.6, 34.6],
                        [-4, 35.6],
                    ],
                },
            ],
        },
    ],
    ramps: [{ foot: [48, 39.4], head: [48, 33], width: 2.8, height: 84 }],
    props: {
        battlement: [...between([-0.6, 8.42], [67.65, 8.42], 14), ...between([-0.6, 7.15], [67.65, 7.15], 14)],
        gate: [[32, 9.9]],
        lionWest: [[27.6, 13]],
        lionEast: [[36.4, 13]],
        banner: [
            [25.4, 12.8],
            [38.6, 12.8],
        ],
        lanternPost: [
            [26, 15.8],
            [38, 15.8],
        ],
        noticeBoard: [[40.6, 15]],
        cottage: [
            [18.4, 19.8],
            [25.4, 20],
        ],
        fence: between([4.4, 16.7], [11, 16.7], 4),
        scarecrow: [
            [7, 13.8],
            [17.6, 14],
        ],
        haystack: [[14, 18.8]],
        cart: [[12.6, 19.6]],
        well: [[22, 20.2]],
        boat: [
            [16, 41.4],
            [53, 41.6],
        ],
        reeds: [
            [6, 37.8],
            [21, 39.6],
            [36, 40],
            [43.4, 40.6],
            [60, 39],
            [12, 42.4],
            [26, 43],
        ],
        lotus: [
            [9, 40.2],
            [38, 42.4],
        ],
        bridge: [
            [30.2, 40.6],
            [48, 42.2],
        ],
        willow: [
            [25.4, 37.2],
            [35.4, 37.4],
            [18.6, 38.2],
        ],
        rocks: [
            [38.4, 30],
            [27, 33.4],
            [43, 38],
            [20, 46.6],
        ],
        stump: [
            [44.6, 52.2],
            [50, 57.8],
        ],
        commandTent: [[53.6, 29.4]],
        yellowTent: [
            [5.6, 54],
            [15, 51.4],
            [20, 53],
            [9.6, 57],
            [47.4, 29.6],
        ],
        campfire: [
            [15, 55.4],
            [51, 32],
        ],
        weaponRack: [
            [18.6, 57],
            [57.4, 31],
        ],
        drum: [[57.6, 33]],
        yellowBanner: [
            [6.6, 50.4],
            [23.4, 52],
            [22.6, 57.6],
            [46, 33.6],
            [50.2, 33.6],
        ],
        watchtower: [[24.4, 56]],
        palisade: [...between([8.6, 48.8], [21.4, 48.8], 5), ...between([8, 60], [20.6, 60], 5)],
        crates: [
            [12.6, 53],
            [55.4, 32.8],
        ],
        dummy: [[18, 59]],
        grave: [
            [35.6, 52],
            [33.4, 54.6],
            [36.8, 56.4],
            [33, 58.4],
        ],
        deadTree: [
            [31.4, 55.6],
            [37.6, 59.4],
            [34, 50.4],
        ],
        totem: [[35, 60.4]],
        ruin: [[58.6, 24]],
    },
    forests: [
        { round: [53, 53, 20, 16], count: 150, kinds: ['darkTree', 'pine', 'darkTree', 'bush'], gap: 92 },
        { round: [4, 30.4, 14, 7], count: 46, kinds: ['pine', 'pine', 'rock'], gap: 74 },
        { round: [60, 15, 10, 7], count: 40, kinds: ['tree', 'tree', 'bush'], gap: 88 },
        { round: [46, 14.6, 8, 4], count: 12, kinds: ['peachTree', 'peachBush'], gap: 80 },
        { round: [3, 46, 8, 8], count: 26, kinds: ['bamboo'], gap: 50 },
        { round: [62, 29, 6, 5], count: 14, kinds: ['pine', 'rock'], gap: 74 },
        { round: [22, 31, 12, 9], count: 14, kinds: ['tree', 'autumnTree', 'bush'], gap: 130 },
        { round: [40, 29, 7, 9], count: 10, kinds: ['tree', 'bush'], gap: 120 },
        { round: [26, 62, 20, 4], count: 26, kinds: ['autumnTree', 'autumnBush', 'tree'], gap: 84 },
        { round: [32, 3.4, 70, 7], count: 130, kinds: ['tree', 'pine', 'darkTree'], gap: 70 },
    ],
    clearings: [
        { round: [15, 24, 11, 4] },
        { round: [50, 49, 7, 4] },
        { round: [55, 54, 8, 5] },
        { round: [48, 60, 7, 4] },
        { round: [22, 29, 6, 5] },
        { round: [35, 55, 7, 11] },
        {
            line: [
                [48, 44],
                [46, 49],
                [38, 50],
            ],
            width: 5,
        },
    ],
    open: [
        [31, 10, 2, 2],
        [29, 36, 2, 8],
        [47, 38, 2, 8],
    ],
    // the gate, and the hunter: new players read and sort their bags there
    safe: [
        [30, 10, 5, 4],
        [32, 43, 6, 5],
    ],
};
