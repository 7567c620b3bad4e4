/*
 * Builds two map plans from one shared template. The template fixes the 44 by 44 grid, the start,
 * the hills at both sides, the four forests, the clearings and the safe area, while each call
 * supplies an id, a seed, tree names, props and its own covers. Those covers are spread last, so a
 * `litter` or `earth` list given there would replace the template's list instead of adding to it;
 * `slabs` in the second plan simply joins them. The ids are also written in `LAIRS` in lands.ts,
 * and both places must change together.
 */
import { between } from './between';
import type { MapPlan } from './plan';
import type { PropName } from './props/props';

/**
 * At least one name is required, so an empty list doesn't compile. All four forests of a plan
 * share the same array, hence `readonly`: a change made for one would reach the others. Names may
 * repeat: `darkTree` fills two of the four places in the first plan, so an even draw by position
 * would give it half the trees.
 */
type Trees = readonly [PropName, ...PropName[]];

/** A robbers' hideout in a hollow: one way in from the south, a large place in the middle, woods all around. */
const lair = (id: number, seed: number, wood: Trees, own: Pick<MapPlan, 'props' | 'covers'>): MapPlan => ({
    id,
    columns: 44,
    rows: 44,
    seed,
    start: [22, 39],
    covers: {
        litter: [{ round: [22, 22, 40, 40] }],
        earth: [
            { round: [22, 19, 22, 14] },
            {
                line: [
                    [22, 45],
                    [21.4, 38],
                    [22.6, 31],
                    [22, 24],
                ],
                width: 2.8,
            },
        ],
        ...own.covers,
    },
    reliefs: [
        {
            height: 70,
            shapes: [
                {
                    area: [
                        [-3, 2],
                        [7, 5],
                        [6, 16],
                        [4, 28],
                        [-3, 30],
                    ],
                },
                {
                    area: [
                        [47, 3],
                        [38, 6],
                        [38.6, 18],
                        [41, 29],
                        [47, 31],
                    ],
                },
            ],
        },
    ],
    ramps: [],
    props: own.props,
    forests: [
        { round: [22, 3, 44, 7], count: 90, kinds: wood, gap: 70 },
        { round: [5, 36, 16, 14], count: 44, kinds: wood, gap: 86 },
        { round: [39, 36, 16, 14], count: 44, kinds: wood, gap: 86 },
        { round: [22, 22, 42, 34], count: 60, kinds: wood, gap: 130 },
    ],
    clearings: [{ round: [22, 19, 26, 18] }, { box: [18, 30, 8, 14] }],
    open: [],
    safe: [[20, 37, 5, 5]],
});

/** Where the chiefs of the Yellow Turbans hide. */
export const lairs: readonly MapPlan[] = [
    lair(160001, 41, ['darkTree', 'pine', 'darkTree', 'bush'], {
        covers: {},
        props: {
            yellowTent: [
                [13.4, 14.6],
                [30.4, 14.2],
            ],
            commandTent: [[22, 12.4]],
            campfire: [[22, 17]],
            weaponRack: [[28.6, 18.6]],
            drum: [[16, 19.4]],
            crates: [[31.4, 21.6]],
            yellowBanner: [
                [18.6, 13.6],
                [25.6, 13.6],
                [18.4, 29.6],
                [25.8, 29.6],
            ],
            palisade: [...between([8.6, 27.6], [17, 27.6], 4), ...between([27, 27.6], [35.4, 27.6], 4)],
            stump: [[12, 23.4]],
        },
    }),
    lair(160002, 67, ['autumnTree', 'pine', 'autumnTree', 'autumnBush'], {
        covers: { slabs: [{ round: [22, 17, 9, 6] }] },
        props: {
            ruin: [
                [14, 14.4],
                [30.6, 15],
            ],
            totem: [[22, 11.6]],
            incense: [[22, 15.4]],
            grave: [
                [12.4, 20],
                [32, 20.6],
                [33.4, 18],
            ],
            deadTree: [
                [15, 24.4],
                [30, 25],
            ],
            yellowBanner: [
                [17.4, 12.8],
                [26.6, 12.8],
            ],
            rocks: [
                [11, 16.4],
                [34.6, 22.6],
            ],
        },
    }),
];
