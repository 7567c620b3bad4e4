import { ofFeatures } from '../features';
import { NEVER } from './conditions';
import { table } from './table';

/** Windows that the sample world has nothing to show in, by where they belong. Take one out when it gets content. */
const EMPTY = {
    'sets of special equipment': [797, 805, 806],
    workshops: [794],
    bounties: [595],
    'privileges, sponsors and platforms': [237, 297, 298, 299, 311, 312, 327, 345, 354, 567, 693, 695, 710, 725, 895],
    'boss lists and challenges': [306, 324, 452, 528, 703, 785, 790, 890, 891],
    events: [
        209, 239, 240, 320, 336, 337, 391, 399, 410, 412, 413, 422, 429, 449, 459, 548, 550, 554, 560, 561, 572, 573,
        584, 594, 614, 632, 641, 650, 665, 708, 709, 726, 753, 759, 760, 780, 789, 867,
    ],
    growth: [
        241, 245, 246, 294, 295, 313, 315, 321, 331, 332, 333, 334, 375, 377, 381, 382, 388, 394, 395, 461, 497, 498,
        499, 500, 502, 546, 568, 586, 848,
    ],
    'guilds, friends and trade': [376, 543, 591, 615, 619, 645],
    'other servers': [
        314, 318, 344, 402, 404, 405, 406, 407, 408, 409, 463, 464, 569, 580, 581, 582, 583, 587, 588, 607, 608, 613,
        723, 741, 752, 793, 869, 870, 871, 872,
    ],
    'trackers of events': [214, 235, 329, 330, 350, 403, 425, 648, 652, 766, 767],
};

/**
 * Single tabs without content, as window -> tabs: goals and the day's events in the welfare hall; growth; famous goods
 * and divine gear among the recipes; fate stones in the forge.
 */
const EMPTY_TABS: Record<number, readonly number[]> = {
    390: [1, 3],
    460: [0, 1, 3],
    518: [1, 2],
    589: [2],
};

/** Single tabs that open at a level, as window -> tab -> level. */
const LATER_TABS: Record<number, Record<number, number>> = {
    296: { 0: 4, 1: 4 },
    589: { 1: 6, 3: 2, 4: 4 },
    1416: { 0: 2 },
    // gems, and what belongs to rings, weapons and treasures
    291: { 0: 4, 1: 7, 2: 6, 3: 4, 4: 4 },
    // sets of equipment, and the tab with special rings
    501: { 3: 6 },
    624: { 0: 7 },
    625: { 0: 9 },
    626: { 0: 4 },
    635: { 0: 6 },
    701: { 0: 4 },
    802: { 0: 6 },
    // others' special rings and treasures
    609: { 2: 6, 3: 4 },
    562: { 0: 4 },
    564: { 0: 4 },
    // hosting
    526: { 3: 4 },
    // awakening and inscription of skills
    504: { 1: 2, 2: 4 },
};

/** Windows that open at a level, by the condition that tells it. */
const LATER: Record<number, string> = {
    392: '4',
    396: '4',
    398: '6',
    401: '4',
    379: '4',
    455: '4',
    383: '2',
    590: '2',
    453: '2',
    454: '2',
    518: '4',
    460: '4',
    509: '4',
    1457: '4',
    532: '4',
    244: '4',
    549: '2',
    558: '2',
    589: '2',
    678: '2',
};

const closed = { openCondition: NEVER, conceal: NEVER };

const rowsOf = (window: number) =>
    Object.fromEntries([
        ...(LATER[window] ? [[0, { openCondition: LATER[window] }] as const] : []),
        ...(EMPTY_TABS[window] ?? []).map(tab => [tab, closed] as const),
        ...Object.entries(LATER_TABS[window] ?? {}).map(([tab, level]) => [tab, { openCondition: String(level) }]),
    ]);

const ownRows: Record<string, Record<string, object>> = {
    ...Object.fromEntries(
        Object.values(EMPTY)
            .flat()
            .map(window => [window, { 0: closed }]),
    ),
    ...Object.fromEntries(
        Object.keys({ ...EMPTY_TABS, ...LATER, ...LATER_TABS }).map(window => [window, rowsOf(Number(window))]),
    ),
    // the keys of the touch screen: any condition here hides them from the mouse
    504: { ...rowsOf(504), 0: { conceal: '1' } },
};

/** What features have opened since. */
for (const [window, tabs] of ofFeatures('opens'))
    ownRows[window] = {
        ...ownRows[window],
        ...Object.fromEntries(Object.entries(tabs).map(([tab, level]) => [tab, { openCondition: String(level) }])),
    };

/** From which level on the main screen has the buttons of windows: a few more at each level, none before its window opens. */
const BUTTONS: Record<number, readonly number[]> = {
    2: [558, 589],
    3: [545],
    4: [244, 506, 518, 526],
    5: [296, 388, 460],
    6: [241, 321, 591],
    7: [723],
};

for (const [level, windows] of Object.entries(BUTTONS))
    for (const window of windows)
        ownRows[window] = { ...ownRows[window], 0: { ...ownRows[window]?.[0], displaybutton: level } };

export const openLevel = table('open_level', ownRows);
