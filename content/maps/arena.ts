import { between } from './between';
import { ARENA } from './lands';
import type { MapPlan } from './plan';

/** A battleground between two camps: a broad road from one to the other, a drill square in its middle, and woods to slip through. */
export const arena: MapPlan = {
    id: ARENA,
    columns: 56,
    rows: 40,
    seed: 97,
    start: [9, 20],
    covers: {
        meadow: [{ round: [28, 8, 30, 8] }, { round: [28, 33, 30, 8] }],
        earth: [
            { round: [6, 20, 13, 12] },
            { round: [50, 20, 13, 12] },
            {
                line: [
                    [6, 20],
                    [18, 20.6],
                    [28, 20],
                    [38, 19.4],
                    [50, 20],
                ],
                width: 5,
            },
            {
                line: [
                    [8, 17],
                    [18, 10.6],
                    [28, 9.4],
                    [38, 10.6],
                    [48, 17],
                ],
                width: 2.4,
            },
            {
                line: [
                    [8, 23],
                    [18, 29.6],
                    [28, 31],
                    [38, 29.6],
                    [48, 23],
                ],
                width: 2.4,
            },
        ],
        slabs: [{ round: [28, 20, 13, 10] }],
    },
    reliefs: [
        {
            height: 64,
            shapes: [
                {
                    area: [
                        [-3, -2],
                        [59, -2],
                        [59, 3.4],
                        [44, 4.4],
                        [28, 3],
                        [12, 4.6],
                        [-3, 3.6],
                    ],
                },
            ],
        },
    ],
    ramps: [],
    props: {
        commandTent: [
            [3.6, 17],
            [52.4, 17],
        ],
        yellowTent: [[51.6, 25.4]],
        banner: [
            [9.6, 15.6],
            [9.6, 25],
        ],
        yellowBanner: [
            [46.4, 15.6],
            [46.4, 25],
        ],
        watchtower: [
            [12, 14.4],
            [44, 14.4],
        ],
        drum: [
            [23.6, 15.6],
            [32.4, 15.6],
        ],
        weaponRack: [
            [4.6, 25.6],
            [24, 25.4],
            [32, 25.4],
        ],
        campfire: [
            [7, 24.4],
            [48.6, 24.6],
        ],
        palisade: [
            ...between([16, 16], [20.4, 16], 2),
            ...between([35.6, 16], [40, 16], 2),
            ...between([16, 25], [20.4, 25], 2),
            ...between([35.6, 25], [40, 25], 2),
        ],
        rocks: [
            [28, 13.6],
            [27.4, 27.2],
        ],
        crates: [[2.6, 22.6]],
    },
    forests: [
        { round: [28, 2, 60, 5], count: 100, kinds: ['pine', 'darkTree', 'pine', 'bush'], gap: 74 },
        { round: [28, 38.6, 60, 5], count: 90, kinds: ['tree', 'autumnTree', 'bush'], gap: 78 },
        { round: [21, 14, 12, 4], count: 10, kinds: ['tree', 'bush'], gap: 110 },
        { round: [36, 26.6, 12, 4], count: 10, kinds: ['tree', 'bush'], gap: 110 },
    ],
    clearings: [{ round: [28, 20, 14, 11] }, { round: [6, 20, 14, 13] }, { round: [50, 20, 14, 13] }],
    open: [],
    safe: [
        [2, 18, 9, 5],
        [45, 18, 9, 5],
    ],
};
