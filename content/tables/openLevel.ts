import { NEVER } from './conditions';
import { table } from './table';

/** Windows that the sample world has nothing to show in, by where they belong. Take one out when it gets content. */
const EMPTY = {
    'sets of special equipment': [797, 805, 806],
    workshops: [794],
    bounties: [595],
    'privileges, sponsors and platforms': [
        237, 297, 298, 299, 311, 312, 327, 345, 354, 567, 693, 695, 710, 725, 739, 895,
    ],
    'boss lists and challenges': [306, 324, 452, 528, 703, 785, 790, 890, 891],
    events: [
        209, 239, 240, 320, 336, 337, 391, 399, 410, 412, 413, 422, 429, 449, 459, 548, 550, 554, 560, 561, 572, 573,
        584, 594, 614, 632, 641, 650, 665, 708, 709, 726, 740, 753, 759, 760, 780, 789, 867,
    ],
    growth: [
