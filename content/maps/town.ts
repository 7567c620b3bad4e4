import { between } from './between';
import type { Box, MapPlan } from './plan';

/** The town's wall, open in the south. */
const WALL: readonly Box[] = [
    [1.2, 3.6, 61.6, 1.5],
    [1.2, 3.6, 1.2, 55.6],
    [61.6, 3.6, 1.2, 55.6],
    [1.2, 57.7, 25.2, 1.5],
    [37.6, 57.7, 25.2, 1.5],
];
const TERRACE: Box = [22.5, 8.5, 19, 9];

/** A walled county town: the governor's hall above the square, houses in the north, the market and a garden in the south. */
export const town: MapPlan = {
    id: 10010,
    columns: 64,
    rows: 64,
    seed: 31,
    start: [32, 37],
    covers: {
        meadow: [{ round: [48, 47, 20, 13] }, { round: [10, 61, 22, 5] }],
        earth: [
            {
                line: [
                    [12, 34],
                    [11.6, 27],
                    [12.2, 19],
                    [12, 13],
                ],
                width: 1.9,
            },
            {
                line: [
                    [52, 34],
                    [52.4, 27],
                    [51.8, 19],
                    [52, 13],
                ],
                width: 1.9,
            },
            {
                line: [
                    [12.2, 18.6],
                    [20, 18.8],
                ],
                width: 1.5,
            },
            {
                line: [
                    [51.8, 20.5],
                    [45, 20.6],
                ],
                width: 1.7,
            },
            {
                line: [
                    [38, 53],
                    [44, 54],
                    [52, 52.6],
                    [55.6, 46],
                    [54, 36],
                ],
                width: 1.6,
            },
            {
                line: [
                    [32, 58],
                    [32, 66],
                ],
                width: 4.4,
            },
            {
                area: [
                    [7, 41],
                    [16, 39.5],
                    [27, 41],
                    [28, 53],
                    [16, 55],
                    [7, 53],
                ],
            },
            {
                area: [
                    [13.5, 26.5],
                    [20, 26],
                    [21, 31],
                    [14, 31.5],
                ],
            },
        ],
        bricks: [
            {
                line: [
                    [5, 34],
                    [59, 34],
                ],
                width: 3.2,
            },
            {
                line: [
                    [32, 40],
                    [32, 60],
                ],
                width: 4,
            },
            {
                line: [
                    [32, 18],
                    [32, 28],
                ],
                width: 4,
            },
        ],
        slabs: [{ box: [21.5, 26.5, 21, 14.5] }],
    },
    reliefs: [
        { height: 62, walled: true, shapes: WALL.map(box => ({ box })) },
        { height: 26, walled: true, shapes: [{ box: TERRACE }] },
        {
            height: -14,
            shapes: [
                {
                    area: [
                        [43, 46.5],
                        [46, 44.4],
                        [50.5, 45],
                        [52.4, 48],
                        [50, 51],
                        [45, 50.4],
                    ],
                },
            ],
        },
        {
            height: -14,
            shapes: [
                {
                    line: [
                        [-2, 61.9],
                        [20, 62.3],
                        [30, 61.8],
                        [44, 62.3],
                        [66, 61.8],
                    ],
                    width: 2.4,
                },
            ],
        },
    ],
    ramps: [{ foot: [32, 19.9], head: [32, 17.2], width: 4.4, height: 26, step: 6.5 }],
    props: {
        battlement: [
            ...between([3.8, 5.02], [60.2, 5.02], 12),
            ...between([3.8, 3.75], [60.2, 3.75], 12),
            ...between([3.9, 59.1], [23.8, 59.1], 5),
            ...between([40.2, 59.1], [60.1, 59.1], 5),
        ],
        battlementSouthwards: [
            ...between([1.3, 6.2], [1.3, 56.6], 11),
            ...between([2.3, 7.6], [2.3, 55.2], 11),
            ...between([61.7, 7.6], [61.7, 55.2], 11),
            ...between([62.7, 6.2], [62.7, 56.6], 11),
        ],
        hall: [[32, 14.2]],
        lionWest: [[28.6, 18.9]],
        lionEast: [[35.4, 18.9]],
        banner: [
            [24, 17],
            [40, 17],
            [29, 56.4],
            [35, 56.4],
        ],
        blueHouse: [[7, 15.6]],
        greenHouse: [[17.2, 15.4]],
        house: [
            [7, 26.4],
            [17.2, 25],
        ],
        forge: [[15, 28.6]],
        weaponRack: [[19.4, 28.4]],
        inn: [[46.6, 17.2]],
        table: [
            [44.4, 20.8],
            [48.6, 21.4],
        ],
        teaShop: [[57, 16]],
        clothShop: [[47, 27.6]],
        grocer: [[57, 27.4]],
        incense: [[32, 29]],
        medallion: [[32, 34.4]],
        planter: [
            [24.4, 31.4],
            [39.6, 31.4],
            [24.4, 38.4],
            [39.6, 38.4],
        ],
        tree: [
            [24.4, 31.45, 0.8],
            [39.6, 31.45, 0.8],
            [24.4, 38.45, 0.8],
            [39.6, 38.45, 0.8],
        ],
        bench: [
            [27.6, 40],
            [36.4, 40],
        ],
        lanternPost: [
            [22.6, 28],
            [41.4, 28],
            [22.6, 40.6],
            [41.4, 40.6],
            [29.2, 46],
            [34.8, 46],
            [29.2, 52],
            [34.8, 52],
        ],
        noticeBoard: [[26.4, 28.2]],
        drum: [[37.8, 28.2]],
        well: [[9, 38]],
        stall: [
            [11, 44.4],
            [22, 50.8],
        ],
        blueStall: [
            [16.2, 43.8],
            [11.4, 51],
        ],
        greenStall: [
            [21.6, 44.4],
            [16.8, 51.4],
        ],
        crates: [
            [24.6, 44.6],
            [8.6, 45],
            [24.8, 51],
        ],
        jars: [
            [13.8, 44.4],
            [19.2, 51.2],
        ],
        cart: [
            [9, 48.4],
            [25, 47.6],
        ],
        pavilion: [[47.6, 43]],
        pagoda: [[58, 45]],
        lotus: [
            [47, 48],
            [50, 49],
        ],
        reeds: [
            [44.4, 50.4],
            [51.6, 46],
        ],
        willow: [
            [42.2, 47.8],
            [53.8, 49.6],
        ],
        rocks: [
            [52.8, 51.4],
            [43, 44.6],
        ],
        lamp: [
            [53.8, 40],
            [41, 53],
        ],
        gateTower: [
            [26.8, 59.8],
            [37.2, 59.8],
        ],
        bridge: [[32, 62]],
        laundry: [[4.8, 30]],
        bush: [
            [13.8, 14.6],
            [20.4, 15.4],
            [4, 19],
            [60, 19],
            [27.8, 63.7],
            [30, 63.8],
            [35, 63.7],
        ],
    },
    forests: [
        { round: [49, 48, 24, 15], count: 60, kinds: ['peachTree', 'peachTree', 'peachBush'], gap: 84 },
        { round: [7, 10, 10, 5], count: 12, kinds: ['tree', 'bush'] },
        { round: [57, 20.4, 8, 1.6], count: 12, kinds: ['bush', 'peachBush'], gap: 80 },
        { round: [25, 23, 6, 4], count: 9, kinds: ['autumnTree', 'autumnBush'], gap: 80 },
        { round: [39, 23, 6, 4], count: 9, kinds: ['autumnTree', 'autumnBush'], gap: 80 },
        { round: [5, 37, 5, 4], count: 6, kinds: ['tree', 'bush'] },
        { round: [5, 51, 4, 9], count: 14, kinds: ['bamboo'], gap: 46 },
        { round: [32, 1.4, 66, 2.4], count: 60, kinds: ['darkTree', 'pine', 'tree'], gap: 66 },
    ],
    clearings: [{ round: [56, 50, 5, 4] }, { round: [40, 50, 5, 4] }],
    open: [[31, 60, 3, 4]],
    safe: [[0, 0, 64, 64]],
};
