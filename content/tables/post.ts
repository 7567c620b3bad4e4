import { ITEM } from './items/ids';
import { NPC } from './npcIds';
import { FIELD, TOWN } from './places';

/** Anybody may see them. */
const ALWAYS = '1';

/** Where the post horses go, by regions; from a level on, by the condition that tells it. */
const REGIONS = {
    涿县: [
        { showName: '铁匠铺', toMapId: TOWN, toNpcId: NPC.smith },
        { showName: '药铺', toMapId: TOWN, toNpcId: NPC.physician },
        { showName: '仓库', toMapId: TOWN, toNpcId: NPC.storekeeper },
    ],
    涿水原野: [
        { showName: '斥候营地', toMapId: FIELD, toNpcId: NPC.scout },
        { showName: '猎户草屋', toMapId: FIELD, toNpcId: NPC.hunter, condition: '4' },
        { showName: '黄巾营寨', toMapId: FIELD, x: 24, y: 52, condition: '9' },
    ],
};

const FIRST = 301;
const idsOf = (region: number): number[] => [0, 1, 2].map(at => FIRST + 10 * region + at);

/** Each ride takes a flying swallow. */
export const rides = Object.fromEntries(
    Object.values(REGIONS).flatMap((places, region) =>
        places.map((place, at) => {
            const id = idsOf(region)[at] ?? 0;
            return [id, { id, ...place, showCondition: ALWAYS, cost: `${ITEM.flyingSwallow}#1` }];
        }),
    ),
);

/** "region#ride#ride&…" */
export const stages = Object.keys(REGIONS)
    .map((name, region) => [name, ...idsOf(region)].join('#'))
    .join('&');
